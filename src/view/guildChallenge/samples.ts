import type { WindowSamples } from '#gallery/windows';
import { EGuildIconType } from '#guild/guild/enums';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { ofGuilds, ofMembers } from './ranks';

const refId = 1;
const guilds = ['橘帆船团', '八爪鱼号', '鲸落湾', '红日骑浪', '鹦鹉学舌', '半夜起锚', '三叉戟'];
const members = ['罗莎', '小金', '铁锚老张', '小豆子'];

function rank(rankType: net.CmdCenterRankType, names: readonly string[]) {
  const [cloths, badges] = [EGuildIconType.BaseMap, EGuildIconType.Badge].map(type =>
    GuildRefMgr.it.getGuildBadgeRefs(type),
  );
  const rankInfos = names.map((name, index) => ({
    ...{ name, serverId: 1, playerScore: 26_800_000 - index * 3_200_000 },
    ...{ baseMapRefId: cloths[index % cloths.length].refId, badgeRefId: badges[index % badges.length].refId },
  }));
  const myRank = { myRank: 4, myScore: rankInfos[3].playerScore };
  NetMgr.it.event(CmdCode.GuildChallengeRankInfoBc, { refId, rankType, rankInfos, myRank });
}

/** The day's challenge goes on, and several guilds are there. */
function siege(): undefined {
  NetMgr.it.event(CmdCode.GuildChallengeStatusBc, { info: { refId } as net.CmdGuildChallengeInfo });
  rank(ofGuilds, guilds);
  rank(ofMembers, members);
  const buffInfos = members.map((name, playerId) => ({ name, playerId, buy: playerId < 3 }));
  NetMgr.it.event(CmdCode.GuildChallengeBuffInfoBc, { buffInfos });
}

export const samples: WindowSamples = {
  BattleRank: siege,
  ChallengeRank: siege,
  GuildChallengeBuff: siege,
  GuildChallengeEnd() {
    siege();
    return { isFb: true };
  },
};
