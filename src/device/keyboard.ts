import { Capacitor } from '@capacitor/core'
import { Keyboard, type KeyboardInfo } from '@capacitor/keyboard'
import { emit } from './events'

export function listenToKeyboard(): void {
  if (!Capacitor.isNativePlatform()) return
  const onIos = Capacitor.getPlatform() === 'ios'
  // With a connected keyboard, an iPad reports a height of 0.
  const shown = ({ keyboardHeight }: KeyboardInfo) => emit('keyboard', keyboardHeight > 0)
  const hidden = () => emit('keyboard', false)
  if (!onIos) {
    Keyboard.addListener('keyboardDidShow', shown)
    Keyboard.addListener('keyboardDidHide', hidden)
    return
  }
  Keyboard.addListener('keyboardWillShow', shown)
  Keyboard.addListener('keyboardWillHide', hidden)
  Keyboard.setAccessoryBarVisible({ isVisible: true })
}
