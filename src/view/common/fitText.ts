import type { Label } from '#engine/text/Label';

const usualSize = new WeakMap<Label, number>();

/**
 * A long text, such as a player's name, gets smaller letters, so that it ends within so many pixels, on its one line. With
 * a smallest size, what is longer still loses its end.
 */
export function fitText(label: Label, text: string, room: number, smallest = 0) {
  const size = usualSize.get(label) ?? label.fontSize;
  usualSize.set(label, size);
  label.fontSize = size;
  label.wordWrap = false;
  label.text = text;
  if (label.textWidth > room) label.fontSize = Math.max(smallest, Math.floor((size * room) / label.textWidth));
  for (let kept = text.length - 1; smallest && kept > 0 && label.textWidth > room; kept--)
    label.text = `${text.slice(0, kept)}…`;
}
