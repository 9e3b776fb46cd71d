import type { IDisplay } from '#combat/displays';
import { StrUtil } from '#frame/util/StrUtil';

/** How much larger an effect must be on somebody than on the figure of the size ("width#height") it was drawn for. */
export function calcScale({ cfgWidth, cfgHeight }: IDisplay, size: string): number {
  const [width, height] = size ? StrUtil.split2Int(size) : [];
  return width && height && cfgWidth ? Math.max(cfgWidth / width, cfgHeight / height) : 1;
}
