import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';

export interface LimitOptions {
  /** Before the numbers, such as "本日限购:". */
  caption?: string;
  /** Stands in the button's place when nothing is left. */
  soldOut?: Node;
  button?: Node;
  /** In place of the numbers when there is no limit. */
  unlimited?: string;
  /** While there is some left, and when there is none. */
  colors?: readonly [some: string, none: string];
}

/** How many can still be bought: "3/5". A total of 0 is no limit. Tells whether there is any left. */
export function showLimit(label: Label, left: number, total: number, options: LimitOptions = {}): boolean {
  const { caption = '', soldOut, button, unlimited = Lang.w25, colors = ['#2c8a1c', '#d3271b'] } = options;
  const isLeft = total <= 0 || left > 0;
  label.text = StrUtil.format(caption) + (total > 0 ? `${Math.max(0, left)}/${total}` : StrUtil.format(unlimited));
  label.color = colors[isLeft ? 0 : 1];
  if (soldOut) soldOut.visible = !isLeft;
  if (button) button.visible = isLeft;
  return isLeft;
}
