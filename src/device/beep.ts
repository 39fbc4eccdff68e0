/** Plays a short tone, if the device can. */
export function beep(): void {
  try {
    const sound = new AudioContext()
    const tone = new OscillatorNode(sound, { frequency: 1000 })
    tone.connect(new GainNode(sound, { gain: 0.2 })).connect(sound.destination)
    tone.addEventListener('ended', () => sound.close())
    tone.start()
    tone.stop(sound.currentTime + 0.15)
  } catch {}
}
