import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import './bodies';
import { WorldBossVO } from './WorldBossVO';

/** The kind of a boss is its function's place here, from 1. */
export const fn2bossType: readonly number[] = [
  EFnId.WorldBoss,
  EFnId.WorldBossVip,
  EFnId.WorldBossNeutrality,
  EFnId.WorldBossRemote,
  EFnId.WorldBossVipRemote,
  EFnId.WorldBossNeutralityRemote,
];
const neutral = [3, 6];

/** The bosses whom a whole server fights, or several, and the way to them. */
export class WorldBossProxy extends BaseProxy {
  static readonly NAME = 'WorldBossProxy';

  private readonly bosses = new Dictionary<WorldBossVO>();
  private servers: readonly number[] = [];
  /** Who held the neutral boss when the player came. */
  private holder: net.CmdScenePlayerDescVO | null = null;
  private killer = '';

  static get re(): WorldBossProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.WorldBossEndBc, this, push => this.sendNotification(CmdCode.WorldBossEndBc, push));
    NetMgr.it.on(CmdCode.WorldBossRankBc, this, push => this.sendNotification(CmdCode.WorldBossRankBc, push));
    NetMgr.it.on(CmdCode.WorldBossChangeBc, this, ({ info }) => this.onChange(info));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.WorldBossInfo, reply => this.setInfo(reply));
  }

  /** Servers join and part at midnight, and the window has other tabs then. */
  override async dealOClock() {
    const before = this.remoteServer;
    await this.sendWorldBossInfo().catch(() => {});
    if (this.remoteServer !== before) AppFacade.it.sendCloseByFnId(EFnId.WorldBossMain);
  }

  clear() {
    this.bosses.clear();
    this.servers = [];
    this.holder = null;
    this.killer = '';
  }

  // ---- records

  private setInfo({ serverId, infos }: net.CmdWorldBossInfoRspMsg) {
    this.servers = serverId;
    this.updateWorldBossMap(infos, true);
  }

  /** With `prune` whoever is not in the list is gone. */
  private updateWorldBossMap(infos: readonly net.CmdBossVO[], prune = false) {
    for (const info of infos) {
      const boss = this.bosses.get(info.subActivityId) ?? new WorldBossVO(info.subActivityId);
      boss.setData(info);
      this.bosses.set(info.subActivityId, boss);
    }
    if (!prune) return;
    const listed = new Set(infos.map(({ subActivityId }) => subActivityId));
    for (const id of this.bosses.keys) if (!listed.has(id)) this.bosses.remove(id);
  }

  private onChange(infos: readonly net.CmdBossVO[]) {
    const dead = new Set(infos.map(each => each.subActivityId).filter(id => this.bosses.get(id)?.isDead));
    this.updateWorldBossMap(infos);
    for (const { subActivityId } of infos) {
      const boss = this.bosses.get(subActivityId)!;
      this.sendNotification(CmdCode.WorldBossChangeBc, boss);
      if (dead.has(subActivityId) && !boss.isDead) AppFacade.it.eventAll(NotifyName.MapWorldBossRebirth, boss);
    }
  }

  /** Those of a function's kind, the weakest first. */
  getWorldBossByFnId(fnId: number): WorldBossVO[] {
    const type = fn2bossType.indexOf(fnId) + 1;
    return this.bosses.values
      .filter(({ wbSubRef }) => !!wbSubRef && wbSubRef.type === type)
      .sort((one, other) => one.wbSubRef!.lv - other.wbSubRef!.lv);
  }

  /** Who shares the bosses; none on a single server. */
  get serverIds(): readonly number[] {
    return this.servers;
  }

  get remoteServer(): boolean {
    return this.servers.length > 0;
  }

  isNeutrality(type: number): boolean {
    return neutral.includes(type);
  }

  /** Who held the boss when the player came; 0 for nobody. */
  get atkBossPlayerId(): number {
    return this.holder?.playerId ?? 0;
  }

  /** Who has felled the last of the crew in an instance; whoever reads it takes it away. */
  get killMeTarget(): string {
    const name = this.killer;
    this.killer = '';
    return name;
  }

  set killMeTarget(name: string) {
    this.killer = name;
  }

  // ---- requests

  async sendWorldBossInfo(): Promise<void> {
    this.setInfo(await NetMgr.it.send(CmdCode.WorldBossInfo, {}));
    this.sendNotification(CmdCode.WorldBossInfo);
  }

  async sendWorldBossTypeInfo(fnId: number): Promise<void> {
    const type = fn2bossType.indexOf(fnId) + 1;
    if (!type) return;
    this.updateWorldBossMap((await NetMgr.it.send(CmdCode.WorldBossTypeInfo, { type })).infos);
    this.sendNotification(CmdCode.WorldBossInfo);
  }

  async sendWorldBossEnter(subActivityId: string, generals: net.SpriteVO[]): Promise<void> {
    this.killer = '';
    const { data, desc } = await NetMgr.it.send(CmdCode.WorldBossEnter, { subActivityId, generals });
    InsProxy.re.insData = data;
    this.holder = desc ?? null;
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendWorldBossLeave(subActivityId: string): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.WorldBossLeave, { subActivityId });
    InsProxy.re.insData = null;
    this.updateWorldBossMap([info]);
    this.sendNotification(CmdCode.WorldBossLeave);
  }

  async sendWorldBossRecord(subActivityId: string): Promise<void> {
    const { records } = await NetMgr.it.send(CmdCode.WorldBossRecord, { subActivityId });
    this.sendNotification(CmdCode.WorldBossRecord, records);
  }

  // ---- the way to one

  challengeWorldBoss(boss: WorldBossVO | null) {
    if (!boss) return;
    if (!boss.canChallenge) return UIUtil.showTips('暂不可挑战');
    const { wbSubRef: ref, wbInsRef, subActivityId } = boss;
    if (!ref) return;
    if (ref.maxJoinCount > 0 && boss.innerCount >= ref.maxJoinCount) return UIUtil.showTips('达到参与人数上限');
    if (boss.getReEnterCd() > 0) return UIUtil.showTips('进入冷却中');
    if (!this.canPay(boss, ref.cost)) return;
    const launch = wbInsRef && InsArg.argInsIdLv(wbInsRef.insId, 1);
    if (!launch) return;
    Object.assign(launch, { subActivityId, worldBossVO: boss, isNeutrality: this.isNeutrality(ref.type) });
    this.sendNotification(NotifyName.MapInsOpen, launch);
  }

  /** Whoever has paid comes back for nothing, as long as the same boss lives; a neutral one costs each time. */
  private canPay({ wbSubRef, enterIds }: WorldBossVO, cost: string): boolean {
    const isFree = !this.isNeutrality(wbSubRef?.type ?? 0) && enterIds.includes(C_Player.playerId);
    return !cost || isFree || GoodsUtils.goodsCheck(ItemFactory.it.key2Item(cost));
  }
}
