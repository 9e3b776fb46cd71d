import { EInsType } from '#combat/enums';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import type { WindowSamples } from '#gallery/windows';
import { CmdCode } from '#net/CmdCode';

const personality = { avatarRefId: 8000004, avatarFrameRefId: 8000023, title: 0 };
const rivals = ['独眼阿宽', '甜酱船长', '大胡子老葛', '罗莎'].map((name, playerId) => ({
  player: { name, playerId, campId: 0, serverId: 1, personality },
  beKillCount: 18 - playerId * 3,
}));

export const samples: WindowSamples = {
  WbCrb() {
    // After the server's own answer.
    clock.once(500, rivals, () => AppFacade.it.sendNotification(CmdCode.HatredInfo, rivals));
  },
  WbPrize: () => 1,
  WbPrizeLog: () => 'world-boss-101',
  VipSetting: () => EInsType.WorldBoss,
};
