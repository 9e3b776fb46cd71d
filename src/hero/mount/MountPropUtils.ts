import { AttrUtil } from '../attr/AttrUtil';
import type { Attributes } from '../attr/attributes';
import { MountProxy } from './MountProxy';
import type { MountVO } from './MountVO';

/** What a mount is worth by its level and its stars; skills and reins count elsewhere. */
export class MountPropUtils {
  /** Null for one that the player does not have, unless its record is given. */
  static getMountTotalAttrs(
    refId: number,
    mount: MountVO | null = MountProxy.re?.getMountVO(refId) ?? null,
  ): Attributes | null {
    if (!mount) return null;
    const [level, star] = [mount.getLevelRef(), mount.getStarRef()].map(row => AttrUtil.getPropByStr(row?.attrs));
    return AttrUtil.getPropMerge(level, star);
  }

  /** Only one hero rides, so it counts once. */
  static getMountPower(refId: number, mount?: MountVO | null): number | undefined {
    const attributes = MountPropUtils.getMountTotalAttrs(refId, mount ?? undefined);
    return attributes ? AttrUtil.getPropPower(attributes, false) : undefined;
  }
}
