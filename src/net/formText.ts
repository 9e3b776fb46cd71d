/** Half an emoji, as an input's limit leaves it, which nobody can encode. */
const halfSigns = /\p{Surrogate}/gu;
const encode = (text: string) => encodeURIComponent(text.replace(halfSigns, '\uFFFD'));

/** The fields of a record as form text, in their order. Each key and value stays whole, whatever signs it holds. */
export function formText(fields: unknown): string {
  if (typeof fields !== 'object' || fields === null) return '';
  return Object.entries(fields)
    .map(([key, value]) => `${encode(key)}=${encode(String(value))}`)
    .join('&');
}
