import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EBehaviorType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { PushDmgTick } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { MiscUtil } from '#frame/util/MiscUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import type { BareName } from '#mvc/bodies';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { mayForget } from '#net/forgotten';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { BoxProxy } from '../box/BoxProxy';
import { MapFacade } from '../facade/MapFacade';
import type { Drop } from './bodies';
import { HitQueue } from './HitQueue';
import { readBehavior } from './readBehavior';
import { SceneRefMgr } from './SceneRefMgr';
import type { SceneTransferArg } from './SceneTransferArg';
import type { NpcRef, SceneEnterRef } from './sceneRefs';

/** Under which the server keeps for us when the islands' bosses fell. */
const bossesKey = 'FallenBosses';

/** More dead than this do not wait for the next round. */
const mostDead = 9;
const deadInterval = 500;

/**
 * The server's side of the map: where the squad is, who lives and who died, whom it has won over. Most requests are sent
 * and forgotten, without the sign that one waits.
 */
export class SceneProxy extends BaseProxy {
  static readonly NAME = 'SceneProxy';

  /** The journey that is asked for. */
  transfer: SceneTransferArg | null = null;
  /** How often the squad was sent home without standing anywhere. */
  timesLost = 0;

  /** When the islands' bosses fell, by scene and boss; null until somebody asks. */
  private fallenBosses: Record<string, number> | null = null;

  private readonly dead = new Dictionary<net.SpriteLabileVO>();
  private readonly hits = new HitQueue();
  private unlockedNpcs: number[] = [];
  private unlockedBosses: number[] = [];
  /** People the tutorial waits at, with how near the squad must come. */
  private readonly followed = new Dictionary<number>();
  private readonly colors = new Dictionary<string>();

  static get re(): SceneProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.SceneAoiBc, this, push => {
      InsProxy.re.updateSpritePoint(push.pos);
      this.sendNotification(CmdCode.SceneAoiBc, push);
    });
    NetMgr.it.on(CmdCode.DamageBc, this, push => AppFacade.it.eventAll(CmdCode.DamageBc, push));
    NetMgr.it.on(CmdCode.RebirthBc, this, push => this.sendNotification(CmdCode.RebirthBc, push));
    NetMgr.it.on(CmdCode.BehaviorPushBc, this, this.onBehaviors);
    NetMgr.it.on(CmdCode.SceneNpcUnlockBc, this, push => {
      this.onUnlockList(push);
      AppFacade.it.eventAll(CmdCode.SceneNpcUnlockBc);
    });
    clock.loop(deadInterval, this, this.syncDeadSprites500ms);
    clock.loop(PushDmgTick, this, this.flushHits);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.SceneNpcUnlockList, reply => this.onUnlockList(reply));
  }

  clear() {
    this.dead.clear();
    this.fallenBosses = null;
    this.unlockedNpcs = [];
    this.unlockedBosses = [];
    this.transfer = null;
    this.timesLost = 0;
    this.followed.clear();
    this.colors.clear();
  }

  // ---- where the squad is

  sendSceneEnter(refId: number): Promise<void> {
    return this.tell(NetMgr.it.send(CmdCode.SceneEnter, { refId }, true), CmdCode.SceneEnter);
  }

  sendSceneLeave(): Promise<void> {
    return this.tell(NetMgr.it.send(CmdCode.SceneLeave, undefined, true), CmdCode.SceneLeave);
  }

  sendMoveSync(centerPos: net.CmdPosVO, vos: net.SpriteLabileVO[] = []): Promise<void> {
    return this.tell(NetMgr.it.send(CmdCode.MoveSync, { centerPos, vos }, true), CmdCode.MoveSync);
  }

  sendCreateSync(generals: net.SpriteVO[] = [], monsters: net.SpriteVO[] = [], loots: net.SpriteVO[] = []) {
    return this.tell(NetMgr.it.send(CmdCode.CreateSync, { generals, monsters, loots }, true), CmdCode.CreateSync);
  }

  sendRebirthReq(): Promise<void> {
    return this.tell(NetMgr.it.send(CmdCode.Rebirth), CmdCode.Rebirth);
  }

  /** Announces the reply. Nobody need wait for it, and a refusal has been told to the player. */
  private tell(request: Promise<unknown>, code: BareName): Promise<void> {
    return mayForget(request.then(() => this.sendNotification(code)));
  }

  async sendHatredInfo(): Promise<void> {
    const { hatered } = await NetMgr.it.send(CmdCode.HatredInfo);
    if (hatered.length) this.sendNotification(CmdCode.HatredInfo, hatered);
  }

  /** Where a player enters the world. */
  get enterSceneId(): number {
    const rule = SceneRefMgr.it.enterRefs.find(ref => this.holds(ref));
    if (rule) return rule.sceneId;
    const { mainSceneId, newHandSceneId } = GlobalRefMgr.it.ref;
    return this.isNewHandComplete ? mainSceneId : newHandSceneId;
  }

  private holds({ type, unlock }: SceneEnterRef): boolean {
    if (type === 1) return this.isNpcUnlock(unlock);
    return type === 0 || (type === 2 && services.functions.isUse(unlock));
  }

  get isNewHandComplete(): boolean {
    return CommonProxy.re.getValue(CommonName.NewHandCmp) === '1';
  }

  saveNewHandComplete(): Promise<void> {
    return CommonProxy.re.sendPlayerAppendInfoSave(CommonName.NewHandCmp, '1');
  }

  // ---- deaths and hits

  /** Of a sprite that dies again before the server has heard, the last record counts. */
  appendDeadSprite(record: net.SpriteLabileVO | null, now = false) {
    if (!record) return;
    this.dead.set(record.uid, record);
    if (now || this.dead.size > mostDead) clock.callLater(this, this.syncDeadSprites500ms);
  }

  /** Resolves when the server has counted what waited. */
  async syncDeadSprites500ms(): Promise<void> {
    if (!GameSetting.isEnterGame || !this.dead.size) return;
    const vos = this.dead.values;
    this.dead.clear();
    const request = NetMgr.it.send(CmdCode.DeadSync, { vos, centerPos: MapFacade.it.actorPoint.toCmd() }, true);
    const reply = await request.catch(() => null); // the records are lost with it
    if (!reply) return;
    this.sendNotification(CmdCode.DeadSync);
    const drops = reply.ops.flatMap((item): Drop[] => {
      const who = vos.find(({ uid }) => uid === item.uid);
      return who && item.number > 0 ? [{ who, item }] : [];
    });
    if (drops.length) this.sendNotification(NotifyName.MapDropItem, drops);
    BoxProxy.re.onBoxChange(reply.bxs);
  }

  private get bosses(): Record<string, number> {
    this.fallenBosses ??= { ...CommonProxy.re.getJson<Record<string, number>>(bossesKey, {}) };
    return this.fallenBosses;
  }

  /** When a boss of the islands fell last; 0 for never. He stays dead for his time, also while the player is away. */
  bossFellAt(sceneId: number, bossId: number): number {
    return this.bosses[`${sceneId}_${bossId}`] ?? 0;
  }

  bossFell(sceneId: number, bossId: number) {
    this.bosses[`${sceneId}_${bossId}`] = TimeUtil.serverTime;
    void CommonProxy.re.sendPlayerAppendInfoSave(bossesKey, JSON.stringify(this.bosses), true);
  }

  addDmgQueue(hit: net.CmdDmgVO) {
    this.hits.add(hit);
  }

  private flushHits() {
    this.hits.flush();
  }

  // ---- what players tell each other

  sendBehaviorPush(type: EBehaviorType, jsonData: string): Promise<void> {
    return this.tell(NetMgr.it.send(CmdCode.BehaviorPush, { type, jsonData }, true), CmdCode.BehaviorPush);
  }

  sendBehaviorLockCamp(playerId: number, camp: number): Promise<void> {
    const lock = { s: services.player.playerId(), wc: playerId, c: camp };
    return this.sendBehaviorPush(EBehaviorType.LockCamp, JSON.stringify(lock));
  }

  private onBehaviors({ data }: net.CmdBehaviorPushBC) {
    for (const { type, jsonData } of data) {
      const behavior = readBehavior(type, jsonData, services.player.playerId());
      if (behavior) this.sendNotification(behavior.name, behavior.body as never);
    }
  }

  // ---- whom the player has won over

  private onUnlockList({ npcIds, bossIds }: { npcIds: number[]; bossIds: number[] }) {
    this.unlockedNpcs = [...npcIds];
    this.unlockedBosses = [...bossIds];
  }

  async sendNpcUnlock(npcId: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.SceneNpcUnlock, { npcId });
    this.unlockedNpcs.push(...reply.npcId);
    AppFacade.it.eventAll(CmdCode.SceneNpcUnlock);
  }

  async sendSceneNpcEnterIns(npcId: number, x: number, y: number): Promise<void> {
    const { ins } = await NetMgr.it.send(CmdCode.SceneNpcEnterIns, { npcId, x, y });
    this.sendNotification(CmdCode.SceneNpcEnterIns, ins);
  }

  isNpcUnlock(npcId: number): boolean {
    return this.unlockedNpcs.includes(npcId);
  }

  isNpcBossUnlock(bossId: number): boolean {
    return this.unlockedBosses.includes(bossId);
  }

  isRegionUnlock(regionId: number, sceneId: number): boolean {
    const npcId = SceneRefMgr.it.getSceneRegionRef(sceneId, regionId)?.npcId;
    return !npcId || this.isNpcUnlock(npcId);
  }

  showNpc(ref: NpcRef | null): boolean {
    return !!ref && !(ref.cmpHide && this.isNpcUnlock(ref.refId));
  }

  // ---- small things kept until the logout

  followNpc(npcId: number, distance: number, add = true) {
    if (add) this.followed.set(npcId, distance);
    else this.followed.remove(npcId);
  }

  npcGuideTrigger(npcId: number, distance: number) {
    const reach = this.followed.get(npcId) ?? 0;
    if (reach > 0 && distance <= reach) AppFacade.it.eventAll(NotifyName.GuideNearNpc, npcId);
  }

  getPlayerColor(playerId: number): string {
    let color = this.colors.get(playerId);
    if (!color) this.colors.set(playerId, (color = MiscUtil.getRandomVibrantColor()));
    return color;
  }
}
