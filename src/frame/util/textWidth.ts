/** How wide a text shows: Latin letters count 1, all others 2. */
export function textWidth(text: string): number {
  let width = 0;
  for (let index = 0; index < text.length; index++) width += text.charCodeAt(index) <= 128 ? 1 : 2;
  return width;
}
