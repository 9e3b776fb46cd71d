import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { Second } from '#frame/settings/ClientConst';
import { monsterHead } from '#frame/tables/monsterHead';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { BossLife } from './BossLife';
import { type WorldBossInsRef, WorldBossRefMgr, type WorldBossSubRef } from './WorldBossRefMgr';

/** When players have left bosses last, by player and boss; kept on the device, by its clock. */
const exitsKey = 'wbTime';
type Exits = Record<string, Record<string, number>>;

function readExits(): Exits {
  try {
    return JSON.parse(host.storage.get(exitsKey) || '{}') ?? {};
  } catch {
    return {};
  }
}

/** A boss whom a whole server fights. The record stays the same, whatever becomes of him: screens may keep it. */
export class WorldBossVO extends BossLife {
  /** Server time; 0 for none. */
  nextRefreshTime = 0;
  innerCount = 0;
  /** Who has paid for this time already. */
  enterIds: readonly number[] = [];
  /** Who holds a neutral one, as far as the server says it; 0 for nobody. */
  holder: number | undefined;

  constructor(readonly subActivityId: string) {
    super();
  }

  setData({ nextRefreshTime = 0, hpRate = 0, innerCount = 0, enterIds = [], holder }: Partial<net.CmdBossVO>) {
    Object.assign(this, { nextRefreshTime, hpRate, innerCount, enterIds, holder });
  }

  // ---- of the tables

  get wbSubRef(): WorldBossSubRef | null {
    return WorldBossRefMgr.it.getSubRef(this.subActivityId);
  }

  get wbInsRef(): WorldBossInsRef | null {
    const day = TimeUtil.openServerDay;
    const rows = WorldBossRefMgr.it.getWbIns(this.wbSubRef?.insGroup ?? 0);
    return rows.find(({ startDay, endDay }) => startDay <= day && (endDay === -1 || day <= endDay)) ?? null;
  }

  get bossName(): string {
    return this.wbSubRef?.name ?? '';
  }

  get bossHead(): string {
    return monsterHead(this.wbInsRef?.bossMonster);
  }

  get bossOrder(): number {
    return this.wbInsRef?.bossOrder ?? 0;
  }

  get rewardGroup(): number {
    return this.wbInsRef?.rewardConfig ?? 0;
  }

  // ---- life

  get isLock(): boolean {
    const { lv = 0, vip = 0 } = this.wbSubRef ?? {};
    return C_Player.level < lv || C_Player.vipLevel < vip;
  }

  get isDead(): boolean {
    return this.hpRateSafe <= 0 || (!!this.nextRefreshTime && this.nextRefreshTime > TimeUtil.serverTime);
  }

  get canChallenge(): boolean {
    return !this.isLock && !this.isDead;
  }

  // ---- whom the player wants to be told of

  get follow(): boolean {
    return followed().includes(this.subActivityId);
  }

  set follow(wanted: boolean) {
    const before = followed();
    if (wanted === before.includes(this.subActivityId)) return;
    const after = wanted ? [...before, this.subActivityId] : before.filter(id => id !== this.subActivityId);
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.WbFollow, JSON.stringify(after));
  }

  // ---- rest after a fight

  lastExitTime(): number {
    return readExits()[C_Player.playerId]?.[this.subActivityId] ?? 0;
  }

  exitWorldBossIns() {
    const exits = readExits();
    exits[C_Player.playerId] = { ...exits[C_Player.playerId], [this.subActivityId]: clock.date() };
    host.storage.set(exitsKey, JSON.stringify(exits));
  }

  /** How long the player must still wait; above 0 while he must. A device whose clock was set back asks for no more. */
  getReEnterCd(coolDown = (this.wbSubRef?.enterCD ?? 0) * Second): number {
    return Math.min(coolDown, coolDown - (clock.date() - this.lastExitTime()));
  }
}

const followed = (): string[] => CommonProxy.re.getJson<string[]>(CommonName.WbFollow, []);
