import type { Label } from '#engine/text/Label';

const usualSize = new WeakMap<Label, number>();

/** Writes a player's name; a long one gets smaller letters, so that it ends within so many pixels. */
export function showName(label: Label, name: string, room = 284) {
  const size = usualSize.get(label) ?? label.fontSize;
  usualSize.set(label, size);
  label.fontSize = size;
  label.text = name;
  if (label.textWidth > room) label.fontSize = Math.floor((size * room) / label.textWidth);
}
