import type { Node } from '#engine/Node';
import { rankImgBg, rankImgBg1 } from '#frame/enums/maps';
import { StrUtil } from '#frame/util/StrUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { ServersVO } from '#login/account/ServersVO';
import type { mui } from '#mui';
import { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { fitText } from '../common/fitText';

// What all lists of the challenge share.

export const { rank_guild_challenge_guild: ofGuilds, rank_guild_challenge_player: ofMembers } = net.CmdCenterRankType;

/** So many have steps of their own; the list begins below them. */
export const onSteps = 3;
const nameColours = ['#ffe14a', '#bde6fe', '#fecab0'];
const unranked = '未上榜';

export const rankText = (place: number): string => (place > 100 ? '100+' : String(place));

/** The own place of a kind; null for none. */
export function ownRank(type: number): net.CmdMyRankDataVO | null {
  const own = GuildChallengeProxy.re.getVO()?.getMyRank(type);
  return own && own.myRank > 0 ? own : null;
}

/** As a label tells it. */
export const placeText = (type: number): string => {
  const own = ownRank(type);
  return own ? rankText(own.myRank) : unranked;
};

export const ranksOf = (type: number): readonly net.CmdCenterRankDataVO[] =>
  GuildChallengeProxy.re.getVO()?.getRankInfos(type) ?? [];

type Step = Node & Omit<mui.ui.guildChallenge.ChallengeRankTopItemUI, keyof Node>;

/** One of the first three, or a place that nobody has taken. */
export function showStep(step: Step, index: number, entry: net.CmdCenterRankDataVO | undefined) {
  const { imgBg, imgBg1, guildIcon, boxVirtual, labVirtual, lbName, lblServer, lbCountOne1 } = step;
  imgBg.skin = rankImgBg1[index];
  imgBg1.skin = rankImgBg[index];
  imgBg1.visible = guildIcon.visible = boxVirtual.visible = !!entry;
  labVirtual.visible = !entry;
  if (!entry) return;
  fitText(lbName, entry.name, 190);
  lbName.color = nameColours[index];
  lblServer.text = ServersVO.getServerName2(entry.serverId);
  lbCountOne1.text = StrUtil.format('总伤害:{0}', StrUtil.brief(entry.playerScore));
  guildIcon.show(entry);
}

type Row = Node & Omit<mui.ui.guildChallenge.ChallengeRankSubItemUI, keyof Node>;

/** A guild with its place. */
export function showRow(row: Row, place: string, entry: net.CmdCenterRankDataVO, score: string) {
  row.lblRank.text = place;
  fitText(row.lblName, entry.name, 190);
  row.lblServer.text = ServersVO.getServerName2(entry.serverId);
  row.lblScore.text = score;
  row.guildIcon.show(entry);
}

/** The player's own guild, as lists describe one; null as long as it has no place. */
export function ownEntry(): (net.CmdCenterRankDataVO & { place: string }) | null {
  const own = ownRank(ofGuilds);
  const guild = GuildProxy.re.getGuildInfoVO();
  if (!own || !guild) return null;
  const { name, baseMapRefId, badgeRefId } = guild;
  const serverId = ServersVO.curServer?.getId() ?? 0;
  return { name, baseMapRefId, badgeRefId, serverId, playerScore: own.myScore, place: rankText(own.myRank) };
}
