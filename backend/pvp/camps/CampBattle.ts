import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { CampMode as Mode } from '#pvp/camps/campModes';
import type { CampConfigRef, CampRef, CampSubRef } from '#pvp/camps/campRefs';
import { campGoal, merits } from '../../../content/balance/sharedBosses';
import type { Context } from '../../Context';
import type { Captain } from '../../captains/captains';
import { heroesOf } from '../../combat/fighters';
import { isGone } from '../../combat/fights';
import type { Crew } from '../../combat/shared/Crew';
import { distance, type Point } from '../../combat/shared/Point';
import { SharedFight } from '../../combat/shared/SharedFight';
import type { Player } from '../../Player';
import { BattleChat } from './BattleChat';
import { Beasts } from './Beasts';
import type { Goal } from './Goal';
import { Places } from './Places';
import { aimOf } from './tactics';

/** What somebody has done so far. */
interface Deeds {
  kill: number;
  assist: number;
  death: number;
  /** Crews beaten since he fell last. */
  streak: number;
  /** For what the camps fight for. */
  part: number;
  /** Who has struck him since he stands, and when last. */
  strikers: Map<Crew, number>;
}

export interface Member {
  /** A player comes along with these heroes. */
  player?: Player;
  heroes?: readonly number[];
  captain?: Captain;
  camp: number;
}

/** Merits are told in such portions: whoever is at work would hear of each single one. */
const portion = 5;
const second = 1000;
/** So long a blow counts as help; ms. */
const helpTime = 10 * second;
/** Twelve whole crews would hide each other on a phone. */
const heroesOfGuest = 4;
const beach = 110;
/** Squads land side by side. */
export const berth = ({ x, y }: Point, place: number): Point => ({
  x: x + ((place % 2) - 0.5) * beach,
  y: y + (Math.floor(place / 2) - 1) * beach,
});

const goalOf = { Varazizazu: Places, VuzOzozuz: Beasts } as const;

/** One battle of two camps, from the landing to the settlement. */
export class CampBattle {
  readonly fight: SharedFight;
  readonly goal: Goal;
  readonly camps: readonly [number, number];
  /** Of what lies between the camps, as strong as they are. */
  readonly level: number;
  readonly chat = new BattleChat(this);
  private readonly scores: Map<number, number>;
  private readonly deeds = new Map<Crew, Deeds>();
  private hasBegun = false;

  constructor(
    context: Context,
    readonly mode: Mode,
    readonly members: readonly Member[],
    private readonly over: (context: Context, battle: CampBattle, crew: Crew) => void,
    { isJudgedByClients = true } = {},
  ) {
    const { tables } = context.world;
    const [config] = tables[`${mode.name}Ref`] as readonly CampConfigRef[];
    const refs = tables[`${mode.name}CampRef`] as readonly CampRef[];
    this.camps = [refs[0].campId, refs[1].campId];
    this.scores = new Map(this.camps.map(camp => [camp, 0]));
    const levels = members.flatMap(({ captain }) => captain?.level ?? []);
    this.level = Math.round(levels.reduce((sum, level) => sum + level, 0) / Math.max(1, levels.length)) || 45;
    const campOf = (id: number) => members.find(({ player, captain }) => (player ?? captain)?.id === id)?.camp ?? 0;
    this.fight = new SharedFight(context, {
      insId: config.insId,
      ...{ isRivalry: true, goesOn: true, isJudgedByClients, heroesOfGuest },
      raisesAfter: config.rebirth * second,
      campOf,
      startOf: crew => this.startOf(refs, crew),
      heroesOf: (own, at, camp) => {
        const ids = members.find(({ player }) => player === own.player)?.heroes;
        return heroesOf(own, this.fight.level.sceneId, { ids, at, camp });
      },
      room: 130,
      aimOf: crew => aimOf(this, crew, context.world.now()),
      struck: (each, by, target, damage) => this.struck(each, by, target, damage),
      felled: (each, target) => this.goal.felled?.(each, target),
      beaten: (each, crew, by) => this.beaten(each, crew, by),
      beat: each => this.beat(each),
      over: (each, crew) => this.over(each, this, crew),
    });
    this.fight.startTime += config.insStart * second;
    this.goal = new goalOf[mode.name](context, this);
    const captains = members.flatMap(({ captain }) => captain ?? []);
    this.fight.invite(context, captains, (config.insStart * second) / 2);
  }

  private startOf(refs: readonly CampRef[], crew: Crew) {
    const side = refs.findIndex(({ campId }) => campId === crew.camp);
    const mates = this.members.filter(({ camp }) => camp === crew.camp);
    const place = mates.findIndex(({ player, captain }) => (player ?? captain)?.id === crew.id);
    return berth(refs[Math.max(0, side)], place);
  }

  deedsOf(crew: Crew): Deeds {
    let deeds = this.deeds.get(crew);
    if (!deeds)
      this.deeds.set(crew, (deeds = { kill: 0, assist: 0, death: 0, streak: 0, part: 0, strikers: new Map() }));
    return deeds;
  }

  score(camp: number, amount: number) {
    this.scores.set(camp, (this.scores.get(camp) ?? 0) + amount);
  }

  /** 0 for a draw. */
  get leader(): number {
    const [one, other] = this.camps;
    const lead = this.scores.get(one)! - this.scores.get(other)!;
    return lead > 0 ? one : lead < 0 ? other : 0;
  }

  // ---- the fight

  private beat(context: Context) {
    const { fight, mode } = this;
    if (context.now() < fight.startTime) return;
    if (!this.hasBegun) {
      this.hasBegun = true;
      const { uid, startTime } = fight;
      fight.tell(context, each => each.push(CmdCode.InsStartBc, { uid, startTime }));
    }
    this.sendHome(context);
    this.goal.beat(context);
    if (fight.beats % 2) return;
    const records = new Map(this.camps.map(camp => [camp, this.record(camp)]));
    fight.tell(context, (each, { camp }) =>
      each.push(CmdCode.InsSettlementBc, { type: mode.recordType, data: records.get(camp)! }),
    );
    if (Math.max(...this.scores.values()) >= campGoal) fight.end(context, true);
  }

  /** Nobody can hurt a player's crew while his client says nothing: it waits where it has landed, and holds nothing. */
  private sendHome(context: Context) {
    for (const { crew, player } of this.fight.players) {
      const home = this.fight.startOf(context, crew);
      if (isGone(player, context.world) && distance(crew.at, home)) this.fight.raise(context, crew, home);
    }
  }

  private struck(context: Context, by: Crew, target: net.SpriteVO, damage: number) {
    const victim = this.fight.crewOf(target.uid);
    if (victim && damage) this.deedsOf(victim).strikers.set(by, context.now());
    this.goal.struck?.(context, by, target, damage);
  }

  private beaten(context: Context, crew: Crew, by: Crew | null) {
    const fallen = this.deedsOf(crew);
    fallen.death++;
    fallen.streak = 0;
    for (const [helper, time] of fallen.strikers)
      if (helper !== by && context.now() - time <= helpTime) this.deedsOf(helper).assist++;
    fallen.strikers.clear();
    const killer = by && this.deedsOf(by);
    if (killer) {
      killer.kill++;
      killer.streak++;
    }
    this.goal.beaten?.(context, crew, by);
    const news = { atkDesc: (by ?? crew).who, targetDesc: crew.who, killCount: killer?.streak ?? 0 };
    this.fight.tell(context, each => each.push(this.mode.codes.KillBc, news));
  }

  // ---- what is told of it

  get campScore(): net.CmdCampScore[] {
    return [...this.scores].map(([campId, score]) => ({ campId, score }));
  }

  get playerInfos(): net.CmdPlayerSettleInfo[] {
    return [...this.fight.crews.values()].map(crew => {
      const { kill, assist, death, ...deeds } = this.deedsOf(crew);
      const part = portion * Math.floor(deeds.part / portion);
      const score = part + merits.kill * kill + merits.assist * assist;
      const { playerId, campId, name, serverId = 0 } = crew.who;
      return {
        ...{ playerId, campId, playerName: name, serverId, score },
        ...{ kda: { kill, assist, death }, occupyScore: part },
      };
    });
  }

  /** As clients of a camp read it. */
  record(camp: number): Uint8Array {
    const { campScore, playerInfos, mode } = this;
    const common = { campScore, playerInfos, ...this.goal.describe(camp) };
    return mode.name === 'Varazizazu'
      ? net.CmdSettlementVarazizazu.encode({ posState: [], ...common }).finish()
      : net.CmdSettlementVuzOzozuz.encode({ bossInfo: [], ...common }).finish();
  }

  /** Among the captains of both camps, from 1. */
  placeOf({ id }: Crew): number {
    const infos = this.playerInfos.sort((one, other) => other.score - one.score);
    return infos.findIndex(({ playerId }) => playerId === id) + 1;
  }

  prizeOf({ world }: Context, crew: Crew): { status: number; rewards: string; rank: number; rankReward: string } {
    const { leader, mode } = this;
    const [prizes] = world.tables[`${mode.name}SubRef`] as readonly CampSubRef[];
    const status = leader ? (leader === crew.camp ? 1 : 2) : 0;
    const rank = this.placeOf(crew);
    const row = world.tables[`${mode.name}RankRef`]?.find(({ min, max }) => min <= rank && (max < 0 || rank <= max));
    const rewards = [prizes.deuceReward, prizes.winReward, prizes.loseReward][status];
    return { status, rewards, rank, rankReward: row?.showReward ?? '' };
  }
}
