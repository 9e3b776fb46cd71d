import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { TimeUtil } from '#frame/util/TimeUtil';
import { C_Player } from '#player/player/PlayerVO';
import { CarnivalCmd } from './CarnivalCmd';
import { CarnivalProxy, carnivalDays } from './CarnivalProxy';

export const carnivalFeature: Feature = {
  proxies: [CarnivalProxy],
  commands: [CarnivalCmd],
  openRules: [[() => TimeUtil.getStartDay(C_Player.createTime) <= carnivalDays, EFnId.Carnival]],
  views: async () => (await import('#view/carnival/views')).default,
};
