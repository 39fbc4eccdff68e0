/** The bytes as text, as a device's plugins take files. */
export async function inBase64(content: Blob): Promise<string> {
  const reader = new FileReader()
  const isRead = new Promise((resolve) => reader.addEventListener('load', resolve))
  reader.readAsDataURL(content)
  await isRead
  return String(reader.result).split(',')[1] ?? ''
}
