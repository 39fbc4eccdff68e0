import { Capacitor } from '@capacitor/core'
import { Keyboard, type KeyboardInfo } from '@capacitor/keyboard'
import { emit } from './events'

export function listenToKeyboard(): void {
  if (!Capacitor.isNativePlatform()) return
  // With a connected keyboard, an iPad reports a height of 0.
  const shown = ({ keyboardHeight }: KeyboardInfo) => emit('keyboard', keyboardHeight > 0)
  const hidden = () => emit('keyboard', false)
  // The page makes room while an iPhone's keyboard slides in, and on Android once the keyboard is open.
  if (Capacitor.getPlatform() === 'ios') {
    Keyboard.addListener('keyboardWillShow', shown)
    Keyboard.addListener('keyboardWillHide', hidden)
    // The bar above the keyboard has "Done" and the buttons for the next field.
    Keyboard.setAccessoryBarVisible({ isVisible: true })
  } else {
    Keyboard.addListener('keyboardDidShow', shown)
    Keyboard.addListener('keyboardDidHide', hidden)
  }
}
