/** A way to write numbers, made when first used: to load that of a language takes as long as a page. */
export function numberFormat(
  language: string | undefined,
  options: Intl.NumberFormatOptions,
): (value: number) => string {
  let format: Intl.NumberFormat | undefined
  return (value) => {
    format ??= new Intl.NumberFormat(language, options)
    return format.format(value)
  }
}
