import { addresses } from '../load/addresses';

/**
 * The picture for a part or state of a control is named after the control's skin: "ui/gg/tab.png" has
 * "ui/gg/tab-on.png". Empty when no atlas holds one.
 */
export function partSkin(skin: string, part: string): string {
  const dot = skin.lastIndexOf('.');
  if (dot < 0) return '';
  const path = `${skin.slice(0, dot)}-${part}${skin.slice(dot)}`;
  return addresses.atlasOf(path) ? path : '';
}
