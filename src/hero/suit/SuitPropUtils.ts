import { AttrUtil } from '../attr/AttrUtil';
import type { Attributes } from '../attr/attributes';
import { SuitProxy } from './SuitProxy';
import { SuitRefMgr } from './SuitRefMgr';

export class SuitPropUtils {
  /** What a suit gives now: each part by itself, and together those that stand at exactly the same stage. */
  static getSuitTypeAttrs(type: number): Attributes {
    const refs = SuitRefMgr.it;
    const counts = new Map<number, number>();
    const attrs: (string | undefined)[] = [];
    for (const { part, stage } of SuitProxy.re.getSuits(type)) {
      if (stage <= 0) continue;
      counts.set(stage, (counts.get(stage) ?? 0) + 1);
      attrs.push(refs.getStageRef(type, part, stage)?.attrs);
    }
    for (const [stage, count] of counts)
      for (const bonus of refs.getNumRefs(type, stage)) if (bonus.num <= count) attrs.push(bonus.attrs);
    return attrs.reduce(
      (sum, each) => AttrUtil.getPropMerge(sum, AttrUtil.getPropByStr(each)),
      AttrUtil.getPropByStr(''),
    );
  }
}
