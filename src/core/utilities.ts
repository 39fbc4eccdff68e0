/** Compares dotted versions: 1 when the first is later, -1 when earlier, 0 when equal, NaN when malformed. */
export function versionCompare(
  first: string,
  second: string,
  { lexicographical = false, zeroExtend = false } = {},
): number {
  const [one, other] = [first, second].map((version) => version.replace(/[^\d.]/g, '').split('.'))
  if ([...one, ...other].some((part) => part === '')) return Number.NaN
  const length = Math.max(one.length, other.length)
  for (let at = 0; at < length; at++) {
    if (!zeroExtend && at >= other.length) return 1
    if (!zeroExtend && at >= one.length) return -1
    const [a, b] = [one[at] ?? '0', other[at] ?? '0'].map((part) =>
      lexicographical ? part : Number(part),
    )
    if (a !== b) return a > b ? 1 : -1
  }
  return 0
}

/** The red, green and blue of a colour text, or nothing when it names its colour otherwise. */
export function getRGB(colour: string): number[] | undefined {
  const numbers = colour.match(/rgb\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*\)/)
  if (numbers) return numbers.slice(1).map(Number)
  const shares = colour.match(/rgb\(\s*([\d.]+)%\s*,\s*([\d.]+)%\s*,\s*([\d.]+)%\s*\)/)
  if (shares) return shares.slice(1).map((share) => Number(share) * 2.55)
  const digits =
    colour.match(/#([\da-f]{2})([\da-f]{2})([\da-f]{2})/i) ??
    colour.match(/#([\da-f])([\da-f])([\da-f])/i)
  return digits?.slice(1).map((digit) => Number.parseInt(digit.padStart(2, digit), 16))
}

export function getTimestamp(unit: 's' | 'ms'): number {
  return unit === 's' ? Math.round(Date.now() / 1000) : Date.now()
}

/** Reads a date-time text as UTC, whatever stands between its numbers. */
export function dateFromISO(text: string): Date {
  const [year, month, ...rest] = text.split(/\D/).map(Number)
  const [day = 0, hour = 0, minute = 0, second = 0, millisecond = 0] = rest
  return new Date(Date.UTC(year, (month || 1) - 1, day, hour, minute, second, millisecond))
}

/** Fills {0}, {1} ... with the values at these positions. */
export function format(text: string, ...values: unknown[]): string {
  return text.replace(/\{(\d+)\}/g, (token, at) => (at in values ? String(values[at]) : token))
}

export function b64decode(text: string): string {
  return new TextDecoder().decode(Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0)))
}

export function b64encode(text: string): string {
  return btoa(String.fromCharCode(...new TextEncoder().encode(text)))
}

/** An address without a scheme, as servers send it for photos, is one of the web. */
export function fixProtocol(url: string, scheme = 'https:'): string {
  const link = document.createElement('a')
  // Unlike a URL object, a link also takes a malformed address: its picture just fails to load.
  link.href = url.replace(/^\/\//, `${scheme}//`)
  return link.href
}
