import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { TimeUtil } from '#frame/util/TimeUtil';
import { C_Player } from '#player/player/PlayerVO';

const carnivalDays = 7;

export const carnivalFeature: Feature = {
  openRules: [[() => TimeUtil.getStartDay(C_Player.createTime) <= carnivalDays, EFnId.Carnival]],
};
