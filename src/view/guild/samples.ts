import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import type { WindowSamples } from '#gallery/windows';
import { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';

const buyRecords = ['罗莎', '小金', '铁锚老张', '小豆子', '浪花朵朵'].map(playerName => ({ playerName }));

function offer() {
  const guildInfo = { open: true, refId: 1, buyNum: buyRecords.length, buyRecords };
  NetMgr.it.event(CmdCode.GuildGroupBuyOpenBc, { guildInfo });
}

const personality = { avatarRefId: 8000004, avatarFrameRefId: 8000023, title: 0 };
const applies = ['小鱼干', '独眼阿宽', '甜酱船长'].map((playerName, playerId) => ({
  ...{ playerName, playerId, personality, serverId: 1 },
  ...{ level: 24 + playerId * 3, power: 41_000 + playerId * 9000 },
}));

function apply(): undefined {
  Object.assign(GuildProxy.re, { applies });
  AppFacade.it.sendNotification(CmdCode.GuildApplyList);
}

const logs = ['罗莎', '小金', '小豆子'].map((nickName, index) => ({
  nickName,
  refId: index + 1,
  time: Date.UTC(2026, 0, 7, 3, 50 - index),
}));

function build() {
  Object.assign(GuildProxy.re.getGuildBuildInfo() ?? {}, { logs });
  AppFacade.it.sendNotification(CmdCode.GuildConstructInfo);
}

// What is told after half a second follows the server's own answer.
export const samples: WindowSamples = {
  GuildApplyDialog: () => void clock.once(500, applies, apply),
  GuildBuildMain: () => void clock.once(500, logs, build),
  GuildInfoMain: apply,
  GuildModifyDialig: () => EModifyType.Declaration,
  /** There is an offer on some days only. */
  GuildGroupPurchase() {
    offer();
    clock.once(500, buyRecords, offer);
  },
};
