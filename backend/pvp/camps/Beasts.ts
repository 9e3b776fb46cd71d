import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { sharedBoss } from '../../../content/balance/balance';
import { bossRest, campBosses } from '../../../content/balance/sharedBosses';
import { campBossId, spotOf } from '../../../content/tables/instances/camps';
import type { Context } from '../../Context';
import { monsterOf } from '../../combat/fighters';
import type { Crew } from '../../combat/shared/Crew';
import { distance, type Point } from '../../combat/shared/Point';
import type { CampBattle } from './CampBattle';
import type { Goal, Target } from './Goal';

type Plan = (typeof campBosses)[number];

/** One of them, over all his lives. */
interface Lair {
  plan: Plan;
  at: Point;
  monsterId: number;
  /** The same in all his lives. */
  uid: number;
  beast: net.SpriteVO | null;
  /** When he fell; while he has not been there yet, as if he had fallen a rest before. */
  diedAt: number;
  /** Who has drawn him on himself. What he leaves goes to that crew's camp. */
  holder: Crew | null;
}

const second = 1000;
/** Whoever goes so far lets him go; pixels. */
const leash = 700;

/** Four small bosses and a large one. Each goes for whoever struck him first, then for whoever beats that one. */
export class Beasts implements Goal {
  readonly followers = 2;
  readonly careless = 0.15;
  private readonly lairs: readonly Lair[];

  constructor(
    context: Context,
    private readonly battle: CampBattle,
  ) {
    const { startTime } = battle.fight;
    this.lairs = campBosses.map(plan => ({
      plan,
      at: spotOf(plan.at),
      monsterId: campBossId(plan),
      uid: 0,
      beast: null,
      diedAt: startTime + (plan.from - bossRest) * second,
      holder: null,
    }));
    this.beat(context, startTime);
  }

  get targets(): readonly Target[] {
    return this.lairs.flatMap(({ beast, at, holder, plan }) =>
      beast ? { at, camp: 0, worth: plan.opCamp, beast, holder } : [],
    );
  }

  beat(context: Context, now = context.now()) {
    for (const lair of this.lairs) {
      if (!lair.beast && now - lair.diedAt >= bossRest * second) this.wake(context, lair);
      const { holder, at } = lair;
      if (holder && (!holder.isStanding || distance(holder.at, at) > leash)) lair.holder = null;
    }
  }

  private wake(context: Context, lair: Lair) {
    const { plan, at, monsterId } = lair;
    const beast = monsterOf(context, monsterId, at);
    lair.uid ||= beast.uid;
    beast.uid = beast.labile.uid = lair.uid;
    const [usual, wanted] = [plan.level, this.battle.level].map(level => sharedBoss(level, 1, 1));
    const { hp } = beast.labile;
    const life = Math.max(1, Math.round(hp!.max * (wanted.hp / usual.hp)));
    Object.assign(hp!, { max: life, cur: life });
    for (const attr of beast.attrs) {
      if (attr.key === EAttrType.hp) attr.value = life;
      if (attr.key === EAttrType.attack) attr.value = Math.round(attr.value * (wanted.attack / usual.attack));
    }
    lair.beast = beast;
    lair.holder = null;
    this.battle.fight.add(beast);
  }

  private lairOf = ({ uid }: net.SpriteVO) => this.lairs.find(({ beast }) => beast?.uid === uid);

  struck(_context: Context, by: Crew, target: net.SpriteVO, damage: number) {
    const lair = this.lairOf(target);
    if (!lair) return;
    lair.holder ??= by;
    this.battle.deedsOf(by).part += (damage / target.labile.hp!.max) * lair.plan.opCamp;
  }

  felled(context: Context, target: net.SpriteVO) {
    const lair = this.lairOf(target);
    if (!lair) return;
    const camp = lair.holder?.camp ?? 0;
    Object.assign(lair, { beast: null, diedAt: context.now() });
    if (!camp) return;
    const bossName = lair.plan.name;
    this.battle.score(camp, lair.plan.opCamp);
    this.battle.fight.tell(context, each => each.push(CmdCode.VuzOzozuzBossKillBc, { campId: camp, bossName }));
  }

  beaten(_context: Context, crew: Crew, by: Crew | null) {
    for (const lair of this.lairs) if (lair.beast && lair.holder === crew) lair.holder = by?.isStanding ? by : null;
  }

  describe() {
    return {
      bossInfo: this.lairs.map(({ beast, monsterId, holder, diedAt }) => ({
        bossUid: beast?.uid ?? 0,
        bossRefId: monsterId,
        ownerId: holder?.id ?? 0,
        bossDeadTime: beast ? 0 : diedAt,
      })),
    };
  }
}
