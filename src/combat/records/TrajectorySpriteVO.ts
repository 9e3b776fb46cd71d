import { ESpriteType } from '../enums';
import { SkillRefMgr } from '../skill/SkillRefMgr';
import type { TrajectoryRef } from '../skill/skillRefs';
import { SpineSpriteVO } from './SpineSpriteVO';

/** Its display takes its files from the row. */
export class TrajectorySpriteVO extends SpineSpriteVO<TrajectoryRef> {
  readonly type = ESpriteType.Trajectory;

  getRef() {
    return SkillRefMgr.it.getTrajectoryRef(this.refId);
  }
}
