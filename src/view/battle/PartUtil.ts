import type { Place } from '#combat/displays';
import type { Node } from '#engine/Node';
import { Part } from './Part';

type Ani = string | number | null | undefined;
type Target = { buffCom: Node | null };

/** Hangs effects on the bodies of actors. */
export class PartUtil {
  static addToTarget(target: Target, at: Place, ani: Ani): Part | null {
    return partOn(target, at, ani)?.loopPlay() ?? null;
  }

  static addToTargetOnce(target: Target, at: Place, ani: Ani): Part | null {
    return partOn(target, at, ani)?.oncePlay() ?? null;
  }
}

function partOn({ buffCom }: Target, [x, y]: Place, ani: Ani): Part | null {
  if (!ani || !buffCom || buffCom.destroyed) return null;
  return Part.create().setAni(ani).setXY(x, y).addTo(buffCom);
}
