import { ESpriteType } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import { AppFacade } from '#frame/AppFacade';
import { ListDict } from '#frame/containers/ListDict';
import { NotifyName } from '#frame/names/NotifyName';
import type { InsType } from '../IScene';
import type { ScenePos } from './ScenePos';

interface Point {
  x: number;
  y: number;
}

/** A projectile may come from a projectile, but not for ever. */
const mostOwners = 10;

/** Flags and counters of one scene, for the rules of fights and instances. Times are server time in ms. */
export class SceneContext {
  pause = false;
  /** Null in the open world. */
  insType: InsType = null;
  /** Where the squad is to begin, and where it did. */
  initPos: Readonly<Point> | null = null;
  initMapPos: ScenePos | null = null;
  canTimeRebirth = false;
  actorScale = 1;

  readonly allBoss = new ListDict<number, ISprite>();
  npcBoss: ISprite[] = [];
  totalMonster = 0;
  totalBoss = 0;
  readonly deadMonster = new ListDict<number, number>();
  readonly deadBoss = new ListDict<number, number>();
  lastSpriteDeadTime = 0;
  /** By row of `SceneLootRef`. */
  readonly totalLoot = new ListDict<number, number>();
  readonly deadLoot = new ListDict<number, number>();

  /** Who holds the boss, and whether that is looked after. */
  atkBossPlayer = 0;
  playerFlag = false;
  /** By attacker, as the server tells it. */
  readonly damageData = new ListDict<number, number>();
  /** Monsters whose places the server wants to know. */
  syncMonsters: number[] = [];

  private start = 0;
  private end = 0;

  get isFb(): boolean {
    return this.insType !== null;
  }

  // ---- time

  get startTime(): number {
    return this.start;
  }

  set startTime(value: number) {
    this.start = value;
    AppFacade.it.eventAll(NotifyName.MapInsSetStartTime);
  }

  get endTime(): number {
    return this.end;
  }

  /** The first one holds. */
  set endTime(value: number) {
    if (this.end) return;
    this.end = value;
    AppFacade.it.eventAll(NotifyName.MapInsSetEndTime);
  }

  /** It goes on after all. What has passed since its end does not count, unless others have fought on meanwhile. */
  goOn(now: number, isShared = false) {
    if (!this.end) return;
    const pause = isShared ? 0 : Math.max(0, now - this.end);
    this.end = 0;
    if (this.start) this.startTime = this.start + pause;
  }

  /** -1 while it is not over. */
  get battleTime(): number {
    return this.start && this.end && this.end >= this.start ? this.end - this.start : -1;
  }

  // ---- counting

  setMonsterNum(total: number, bosses: number) {
    this.totalMonster = total;
    this.totalBoss = bosses;
  }

  addMonsterDeadNum(id: number, isBoss = false) {
    if (!this.isFb) return;
    this.deadMonster.set(id, id);
    if (isBoss) this.deadBoss.set(id, id);
  }

  getMonsterDeadNum(bossesOnly = false): number {
    return (bossesOnly ? this.deadBoss : this.deadMonster).size;
  }

  addLootTotalNum(refId: number, count = 1) {
    this.totalLoot.set(refId, (this.totalLoot.get(refId) ?? 0) + count);
  }

  addLootDeadNum(refId: number) {
    this.deadLoot.set(refId, (this.deadLoot.get(refId) ?? 0) + 1);
  }

  addDamage(attackerId: number, amount: number) {
    this.damageData.set(attackerId, (this.damageData.get(attackerId) ?? 0) + amount);
  }

  addSyncMonster(id: number) {
    if (!this.syncMonsters.includes(id)) this.syncMonsters.push(id);
  }

  // ---- who holds the boss

  setAtkBossPlayer(attacker: ISprite | null) {
    if (!this.playerFlag || this.atkBossPlayer) return;
    let who = attacker;
    for (let step = 0; who?.type === ESpriteType.Trajectory && step < mostOwners; step++) who = who.owner ?? null;
    if (who?.type === ESpriteType.Actor) this.atkBossPlayer = who.playerId ?? 0;
  }

  onPlayerDead(playerId: number) {
    if (this.atkBossPlayer === playerId) this.atkBossPlayer = 0;
  }
}
