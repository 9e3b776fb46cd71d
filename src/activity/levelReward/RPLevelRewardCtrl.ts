import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { LevelRewardProxy } from './LevelRewardProxy';

/** A level is reached, and its reward waits. */
export class RPLevelRewardCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPLevelRewardCtrl';
  static readonly checks: Checks<RPLevelRewardCtrl> = {
    throttle: { news: [NotifyName.PlayerUpLevel, CmdCode.LevelRewardGet, CmdCode.LevelRewardInfo] },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.LevelReward, check => {
    check.toggle(LevelRewardProxy.re.isAllRed(), check.prePath);
  });

  /** What is taken must be known first. */
  override init() {
    const activity = LevelRewardProxy.re.getActivityVO();
    if (activity?.noClose) void LevelRewardProxy.re.sendLevelRewardInfo(activity.activityId);
  }
}
