import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ArenaProxy } from './ArenaProxy';
import { ArenaRefMgr } from './ArenaRefMgr';

/** A match can be fought, or a stage's reward taken. */
class PreSeason extends RPBaseFn {
  protected onCheck(): boolean {
    const { arenaVO } = ArenaProxy.re;
    const canFight = !!arenaVO && !arenaVO.preEnd && ItemProxy.re.getCount(EItemRefId.ArenaNum) > 0;
    const isDue = ArenaRefMgr.it.stageRefs.some(
      ({ lv, reward }) => !!reward && arenaVO?.stageRewardState(lv) === net.TaskState.Achieved,
    );
    this.toggle(canFight, RPPathMgr.p2(this.prePath, RPPathMgr.ComBtn));
    this.toggle(isDue, RPPathMgr.p2(this.prePath, 'Reward'));
    return true;
  }
}

/** The red points of the arena. */
export class RPArenaCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPArenaCtrl';
  static readonly checks: Checks<RPArenaCtrl> = {
    throttle: {
      news: [CmdCode.ArenaInfo, CmdCode.ArenaLeave, CmdCode.ArenaStageReward, CmdCode.ArenaStatueBc],
      items: [EItemRefId.ArenaNum],
    },
  };
  readonly arenaPreFn = new PreSeason(this, EFnId.Arena1);
}
