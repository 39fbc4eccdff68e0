import { Capacitor } from '@capacitor/core'
import { Keyboard, type KeyboardInfo, KeyboardResize } from '@capacitor/keyboard'
import { emit } from './events'

export function listenToKeyboard(): void {
  if (!Capacitor.isNativePlatform()) return
  const onIos = Capacitor.getPlatform() === 'ios'
  const shown = ({ keyboardHeight }: KeyboardInfo) => emit('keyboard', keyboardHeight)
  const hidden = () => emit('keyboard', 0)
  if (!onIos) {
    Keyboard.addListener('keyboardDidShow', shown)
    Keyboard.addListener('keyboardDidHide', hidden)
    return
  }
  Keyboard.addListener('keyboardWillShow', shown)
  Keyboard.addListener('keyboardWillHide', hidden)
  Keyboard.setAccessoryBarVisible({ isVisible: true })
  Keyboard.setResizeMode({ mode: KeyboardResize.Native })
}
