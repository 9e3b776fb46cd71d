import type { Label } from '#engine/text/Label';

const usualSize = new WeakMap<Label, number>();

/** A long text, such as a player's name, gets smaller letters, so that it ends within so many pixels. */
export function fitText(label: Label, text: string, room: number) {
  const size = usualSize.get(label) ?? label.fontSize;
  usualSize.set(label, size);
  label.fontSize = size;
  label.text = text;
  if (label.textWidth > room) label.fontSize = Math.floor((size * room) / label.textWidth);
}
