/** Returns a file in base64, as plugins take it; rejects if the file can't be read. */
export async function inBase64(content: Blob): Promise<string> {
  const reader = new FileReader()
  const hasEnded = new Promise((resolve) => reader.addEventListener('loadend', resolve))
  reader.readAsDataURL(content)
  await hasEnded
  if (reader.error) throw reader.error
  return String(reader.result).split(',')[1] ?? ''
}
