import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { arenaScore, sources, worth } from '../../content/balance/balance';
import type { Context } from '../Context';
import { type Captain, captainsOf } from '../captains/captains';
import { heroesOf } from '../combat/fighters';
import { leaveFight, openFight } from '../combat/fights';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { crewOf, fitting, teamOf } from '../hero/crew';
import { readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { openFunctions } from '../player/functions';
import { profile } from '../player/player';
import { progress } from '../progress';
import { arenaRank } from '../shop/shops';
import { sendLetter } from '../social/letters';
import { placeOf, ranksBy } from '../social/rankings';
import type { World } from '../World';
import { defeat, scoreOf, seasonNumbered, seasonOf, victory } from './arenaSeason';

/** The arena's season: matches against captains of about the same score. `arenaFinals` has its last evening. */
export const arenaFeature = new Feature('arena');

const { rank_arena } = net.CmdRankType;

const data = arenaFeature.data({
  season: -1,
  score: 0,
  win: 0,
  lose: 0,
  /** Empty as long as he fights with his line-up. */
  team: [] as number[],
  stages: [] as number[],
  hasRankReward: false,
  /** Whom he has met last. */
  met: [] as number[],
  /** With what he has ended the one before. */
  last: { season: -1, score: 0 },
});

/** What captains have won or lost against players, by season. Whoever comes back after weeks is ranked by it. */
const worldData = arenaFeature.worldData({ moved: {} as Record<number, Record<number, number>> });
const keptSeasons = 9;

/** A season begins where one's level belongs, which may rise until the first match. */
function ownSeason(context: Context) {
  const { world, player } = context;
  const own = data(player);
  const { number } = seasonOf(world);
  if (own.season !== number) {
    const last = { season: own.season, score: own.score };
    const untaken = whatIsLeft(context);
    Object.assign(own, { season: number, score: 0, win: 0, lose: 0, stages: [], hasRankReward: false, met: [], last });
    if (untaken) sendLetter(context, untaken);
  }
  if (!own.win && !own.lose) own.score = Math.max(1, own.score, arenaScore(profile(player).level));
  return own;
}

arenaFeature.on('daily', (_, context) => void ownSeason(context));

const isIn = (player: Player) => openFunctions(player).includes(EFnId.Arena);

function movesOf(world: World, season: number): Record<number, number> {
  const { moved } = worldData(world);
  for (const number of Object.keys(moved)) if (Number(number) < season - keptSeasons) delete moved[Number(number)];
  moved[season] ??= {};
  return moved[season];
}

const scoreOfCaptain = (captain: Captain, world: World, season = seasonOf(world)): number => {
  const score = scoreOf(captain, world, season);
  return score && Math.max(1, score + (movesOf(world, season.number)[captain.id] ?? 0));
};

function scoreOfPlayer(player: Player, season: number): number {
  const own = data(player);
  const { score = 0 } = [own, own.last].find(each => each.season === season) ?? {};
  return isIn(player) ? score : 0;
}

ranksBy(rank_arena, {
  ofPlayer: (player, world) => scoreOfPlayer(player, seasonOf(world).number),
  ofCaptain: (captain, world) => scoreOfCaptain(captain, world),
});
arenaRank.of = context => placeOf(context, rank_arena);

/** The rewards of the player's last season that he has not taken. */
function whatIsLeft(context: Context) {
  const { world, player } = context;
  const { season, score, stages, hasRankReward } = data(player);
  const own = scoreOfPlayer(player, season);
  if (season < 0 || !own) return null;
  const { serverId } = profile(player);
  const powerOf = (each: Player) => profile(each).attrs[EAttrType.power];
  const rivals = world.everybody().filter(each => profile(each).serverId === serverId);
  const before = seasonNumbered(world, season);
  const scores = [
    ...rivals.map(each => [scoreOfPlayer(each, season), powerOf(each)]),
    ...captainsOf(world)
      .at(before.endRankTime)
      .filter(captain => captain.serverId === serverId)
      .map(captain => [scoreOfCaptain(captain, world, before), captain.power]),
  ];
  // As the list had it: of equal scores the stronger crew comes first.
  const place =
    1 + scores.filter(([score, strength]) => score > own || (score === own && strength > powerOf(player))).length;
  const reached = world.tables.ArenaStageRef?.filter(({ lv, min }) => score >= min && !stages.includes(lv)) ?? [];
  const rewards = [hasRankReward ? '' : rewardOfPlace(context, 1, place), ...reached.map(({ reward }) => reward)];
  const goods = readGoods(rewards.filter(Boolean).join('#'));
  const attachment = goods.map(({ refId, count }) => `1_${refId}_${count}`).join('#');
  return attachment ? { refId: 14, text: [place], attachment } : null;
}

// ---- the line-up

export const arenaTeam = (context: Context): number[] => teamOf(context, data(context.player).team);

arenaFeature.handle(CmdCode.ArenaSet, (player, { generals }, context) => {
  const team = fitting(context, generals);
  if (!team.length) return context.refuse('至少上阵一个船员');
  data(player).team = team;
  return { generals: team };
});

arenaFeature.handle(CmdCode.ArenaInfo, (_player, _request, context) => {
  const { score, win, lose, stages, hasRankReward } = ownSeason(context);
  const { number: _, ...statue } = seasonOf(context.world);
  return {
    infos: {
      score,
      rank: placeOf(context, rank_arena) || -1,
      win,
      lose,
      generals: arenaTeam(context),
      rewardStages: stages,
      rankReward: hasRankReward,
    },
    statue,
  };
});

// ---- matches

const configOf = ({ world }: Context) => world.tables.ArenaConfigRef?.[0] ?? { rankIns: 0, finalIns: 0 };

/** Those next to a score, without whom he has just met. */
const choices = 6;
/** Nobody of them who is so many times as strong as the player, as long as there is another. */
const tooStrong = 1.25;
/** As long as he has not won more than he has lost: so about every second match is his, however strong the others are. */
const beatable = 0.8;

/** Of the player's line-up for the arena. */
function ownPower(context: Context): number {
  const { heroes } = crewOf(context);
  return arenaTeam(context).reduce((sum, id) => sum + (heroes[id].attrs[EAttrType.power] ?? 0), 0);
}

function findOpponent(context: Context): Captain {
  const { world } = context;
  const { score, met, win, lose } = ownSeason(context);
  const distance = (captain: Captain) => Math.abs(scoreOfCaptain(captain, world) - score);
  const all = captainsOf(world)
    .all.filter(({ id }) => !met.includes(id))
    .sort((one, other) => distance(one) - distance(other) || other.power - one.power);
  const isAhead = win > lose;
  const ring = isAhead ? all.slice(0, choices) : all.filter(captain => scoreOfCaptain(captain, world));
  const limit = (isAhead ? tooStrong : beatable) * ownPower(context);
  const fair = [ring, all].map(some => some.filter(({ power }) => power < limit).slice(0, choices));
  // Whoever comes with a weak crew meets the weakest there are.
  const weakest = [...all].sort((one, other) => one.power - other.power).slice(0, choices / 2);
  const rivals = fair.find(some => some.length) ?? weakest;
  return rivals[Math.floor(context.random() * rivals.length)];
}

/** In pixels of the map: the player below, his opponent above. */
export const [own, other] = [
  { x: 768, y: 1150 },
  { x: 768, y: 760 },
];

arenaFeature.handle(CmdCode.ArenaMatch, (player, _request, context) => {
  const { rankIns } = configOf(context);
  const season = ownSeason(context);
  if (context.now() > seasonOf(context.world).endRankTime) return context.refuse('预赛已结束');
  const ids = arenaTeam(context);
  if (!ids.length) return context.refuse('请先调整阵容');
  context.pay(context.row('InsRef', rankIns).cost);
  const captain = findOpponent(context);
  season.met = [captain.id, ...season.met].slice(0, choices);
  const { sceneId } =
    context.world.tables.InsLvRef?.find(({ insId }) => insId === rankIns) ?? context.fail(ErrorCode.NotFound);
  const fight = openFight(context, {
    insId: rankIns,
    lv: 1,
    heroes: heroesOf(context, sceneId, { ids, at: own, camp: player.id }),
    foes: heroesOf(context, sceneId, { player: captain, at: other, camp: captain.id }),
    players: [captain].map(({ id, nickname, personality, serverId }) => ({
      playerId: id,
      name: nickname,
      campId: id,
      personality,
      serverId,
    })),
    isSilent: true,
  });
  opponents(player).captain = captain;
  progress(context, ConditionType.ArenaFight);
  const { nickname, personality } = profile(player);
  return {
    data: fight.describe(),
    self: { nickname, power: ownPower(context), score: season.score, ...faceOf(personality) },
    target: {
      nickname: captain.nickname,
      power: captain.power,
      score: scoreOfCaptain(captain, context.world),
      ...faceOf(captain.personality),
    },
  };
});

const faceOf = ({ avatarRefId, avatarFrameRefId }: net.CmdPersonalityVO) => ({ avatarRefId, avatarFrameRefId });

const opponents = arenaFeature.memory(() => ({ captain: null as Captain | null }));

/** What a match is worth in the arena's shop. */
const marks = { won: 30, lost: 10 };

/** Whoever leaves before the end has lost. A match that has outlasted its season counts for nothing. */
arenaFeature.handle(CmdCode.ArenaLeave, (player, _request, context) => {
  const fight = leaveFight(context);
  if (fight?.ins.refId !== configOf(context).rankIns) return context.fail(ErrorCode.NotFound);
  const season = ownSeason(context);
  const win = fight.won === true;
  const oldScore = season.score;
  if (context.now() > seasonOf(context.world).endRankTime) return { win, oldScore, curScore: oldScore, reward: [] };
  season.score = Math.max(1, season.score + (win ? victory : defeat));
  season[win ? 'win' : 'lose']++;
  const { captain } = opponents(player);
  if (captain) {
    const moved = movesOf(context.world, seasonOf(context.world).number);
    moved[captain.id] = (moved[captain.id] ?? 0) + (win ? defeat : victory);
  }
  const spoils = win
    ? [
        ...readGoods(fight.level.reward),
        { refId: EItemRefId.Gold, count: worth('gold', sources.arenaWin, profile(player).level) },
      ]
    : [];
  const reward = context.earn([...spoils, { refId: EItemRefId.ArenaScore, count: win ? marks.won : marks.lost }]);
  context.push(CmdCode.RankChangeBc, { rankType: rank_arena, newRank: placeOf(context, rank_arena) || -1 });
  return { win, oldScore, curScore: season.score, reward };
});

// ---- rewards

arenaFeature.handle(CmdCode.ArenaStageReward, (_, { stageId }, context) => {
  const { score, stages } = ownSeason(context);
  const stage = context.world.tables.ArenaStageRef?.find(({ lv }) => lv === stageId);
  if (!stage?.reward) return context.fail(ErrorCode.NotFound);
  if (score < stage.min) return context.refuse(`积分达到${stage.min}后可领取`);
  if (stages.includes(stageId)) return context.fail(ErrorCode.AlreadyTaken);
  stages.push(stageId);
  return { rewardStages: stages, reward: context.give(stage.reward) };
});

/** For a place before the finals (1) or in them (2); nothing when it is worth nothing. */
export const rewardOfPlace = ({ world }: Context, type: number, place: number): string =>
  world.tables.ArenaRankRewardRef?.find(row => row.type === type && row.min <= place && place <= row.max)?.reward ?? '';

arenaFeature.handle(CmdCode.ArenaRankReward, (_player, _request, context) => {
  const season = ownSeason(context);
  if (context.now() <= seasonOf(context.world).endRankTime) return context.refuse('预赛结束后才能领取');
  const reward = rewardOfPlace(context, 1, placeOf(context, rank_arena));
  if (!reward) return context.refuse('奖励不可领取');
  if (season.hasRankReward) return context.refuse('奖励已经领取');
  season.hasRankReward = true;
  return { reward: context.give(reward) };
});

/** For testers: the season's score. */
arenaFeature.command('arena', (_, argument, context) => {
  ownSeason(context).score = Math.max(1, Number(argument) || 0);
  context.push(CmdCode.RankChangeBc, { rankType: rank_arena, newRank: placeOf(context, rank_arena) || -1 });
});
