import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { races } from '../../content/balance/occasions';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { doneOf } from '../progress';
import { listRace, pageOf, type Race, sendPrize } from '../social/rankings';
import { activityOf, followActivity, planActivity, tablesOf } from './activities';

/** Races among those who set sail on the same day: by power, by draws in the tavern, by floors of the tower. */
export const busterRankFeature = new Feature('busterRank');

const { Rank_Power, Rank_Lottery, Rank_Tower } = net.CmdActivityRankType;
const type = net.CmdEnumActivityType.BusterRank;

const kinds = [
  { fn: 'BusterRankPower', rank: Rank_Power, picture: 'power', desc: '开服头几天，比比谁的船最硬' },
  { fn: 'BusterRankLottery', rank: Rank_Lottery, picture: 'recruit', desc: '酒馆里谁喊的人最多' },
  { fn: 'BusterRankTower', rank: Rank_Tower, picture: 'tower', desc: '谁离云最近' },
] as const;

for (const [order, { fn, rank, picture, desc }] of kinds.entries())
  planActivity({
    id: fn,
    type,
    order,
    ...planOf(fn),
    tables: {
      busterRankConfigRef: [
        {
          refId: 1,
          fnId: EFnId[fn],
          type: rank,
          bg: `single/busterRank/${picture}.jpg`,
          title: `ui/busterRank/${picture}.png`,
          desc,
          maxDisplayRank: 50,
        },
      ],
      busterRankRewardRef: races[fn].map(({ reward: gifts, ...places }, index) => ({
        refId: index + 1,
        ...places,
        reward: reward(...gifts),
      })),
    },
  });

const data = busterRankFeature.data({
  /** How often the player had recruited when his race began. */
  recruitedBefore: 0,
  /** How far he had come when a race ended. */
  ended: {} as Record<string, number>,
});
const recruited = (player: Player) => doneOf(player, `${ConditionType.Recruit}_1`);

const scores: Readonly<Record<number, Race>> = {
  [Rank_Power]: {
    ofPlayer: player => profile(player).attrs[EAttrType.power] ?? 0,
    ofCaptain: ({ power }) => power,
  },
  [Rank_Lottery]: {
    ofPlayer: player => recruited(player) - data(player).recruitedBefore,
    ofCaptain: (_, { minutes, days }) => 15 * (minutes / 25) ** 0.15 * days,
  },
  [Rank_Tower]: {
    ofPlayer: player => doneOf(player, `${ConditionType.Floor}_1_${EInsType.Tower}`),
    ofCaptain: ({ level }) => Math.max(0, 1.2 * (level - 26)),
  },
};

const raceOf = (rank: number) => kinds.find(each => each.rank === rank);

busterRankFeature.handle(CmdCode.BusterRankInfo, (player, { activityId, rankType, index }, context) => {
  const { info, rowsOf } = activityOf(context, activityId, type);
  const [config] = rowsOf('busterRankConfigRef');
  if (config?.type !== rankType || !raceOf(rankType)) return context.fail(ErrorCode.BadRequest);
  return { type: rankType, ...pageOf(player, listRace(context, info, scores[rankType]), index ?? 1) };
});

followActivity(type, {
  begins({ player }, { activityId }) {
    if (activityId.startsWith('BusterRankLottery')) data(player).recruitedBefore = recruited(player);
  },
  ends(context, info) {
    const rowsOf = tablesOf(info);
    const [{ type: rank }] = rowsOf('busterRankConfigRef');
    const prizes = rowsOf('busterRankRewardRef');
    // Whoever is back first has everybody's score noted: he plays on before the others come for their prizes.
    const ofPlayer = (player: Player) =>
      (data(player).ended[info.activityId] ??= scores[rank].ofPlayer(player, context.world));
    sendPrize(context, info, listRace(context, info, { ...scores[rank], ofPlayer }), place =>
      prizes.find(({ minRank, maxRank }) => minRank <= place && place <= maxRank),
    );
  },
});
