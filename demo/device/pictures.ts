const samples = {
  CheckFront: ['Harbour Bank', 'Pay to the order of: Harbour Walk', '$ 25.00', '000123 45678 90'],
  CheckBack: ['Endorse here', 'For mobile deposit only'],
  AR: ['A scene in augmented reality'],
}

/** Draws a sample picture with a few lines of text; returns its JPEG as base64. */
export function drawSample(subject: keyof typeof samples): string {
  const canvas = Object.assign(document.createElement('canvas'), { width: 900, height: 400 })
  const drawing = canvas.getContext('2d')!
  drawing.fillStyle = '#eaf3ee'
  drawing.fillRect(0, 0, canvas.width, canvas.height)
  drawing.strokeRect(20, 20, canvas.width - 40, canvas.height - 40)
  drawing.fillStyle = '#333'
  drawing.font = '32px sans-serif'
  samples[subject].forEach((line, row) => {
    drawing.fillText(line, 60, 90 + row * 80)
  })
  return canvas.toDataURL('image/jpeg').split(',')[1]
}
