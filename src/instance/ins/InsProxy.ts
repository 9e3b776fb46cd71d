/*
 * Keeps the player's record of each instance and the server's data on the fight under way, and
 * announces changes to both. Entering empties the present instance, asks the server and stores the
 * answer; pushes then update that data until settling replaces or drops it. Player descriptions
 * may arrive before the answer, so they are set aside and merged when it is stored. Camp battle
 * data is kept apart, by type, and decoded when first read.
 */
import type { EInsType } from '#combat/enums';
import { rulesIn } from '#combat/FightRules';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { VipRefMgr } from '#shop/vip/VipRefMgr';
import { whereabouts } from '#world/scene/whereabouts';
import './bodies';
import { InsVO } from './InsVO';
import { isOpenDay } from './openDays';

/**
 * Constants, because they serve both as computed keys of the interface below and as values at run
 * time.
 */
const { TYPE_VARAZIZAZU, TYPE_VUZOZOZUZ } = net.CmdInsSettlementType;

/** What the server tells while a camp battle goes on. */
interface Settlements {
  [TYPE_VARAZIZAZU]: net.CmdSettlementVarazizazu;
  [TYPE_VUZOZOZUZ]: net.CmdSettlementVuzOzozuz;
}

/** The instance that follows when the present one closes. */
export interface NextIns {
  type: EInsType;
  ext: { insId: number; refId: number };
}

/** How far the player has come in each instance, and all that is known of the one in which he fights now. */
export class InsProxy extends BaseProxy {
  static readonly NAME = 'InsProxy';

  insJumpIns: NextIns | null = null;
  /** The function that the player wants to see when he is back; 0 for where he came from. */
  fnAfterwards = 0;
  private readonly records = new Dictionary<InsVO>();
  private present: net.CmdInsData | null = null;
  /** They may be described before the instance itself. */
  private earlyPlayers: net.CmdScenePlayerDescVO[] = [];
  /** As they came, until somebody reads them. */
  private readonly battles = new Map<number, object>();
  /** The player whom our heroes attack. */
  private target: number | null = null;

  static get re(): InsProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.InsDataBc, this, this.onData);
    // A start that belongs to another fight than the present one is ignored; the uid tells them
    // apart.
    NetMgr.it.on(CmdCode.InsStartBc, this, ({ uid, startTime }) => {
      if (!this.present || this.present.uid !== uid) return;
      this.present.startTime = startTime;
      this.sendNotification(CmdCode.InsStartBc);
    });
    // Without a present instance the players are set aside for the insData setter, each push
    // replacing the one before. With one they go straight into it, and nothing is left over for
    // the next instance.
    NetMgr.it.on(CmdCode.InsPlayerDescBc, this, ({ players }) => {
      this.earlyPlayers = this.present ? [] : players;
      if (!this.present) return;
      this.present.players = players;
      this.sendNotification(CmdCode.InsPlayerDescBc);
    });
    NetMgr.it.on(CmdCode.InsSettlementBc, this, ({ type, data }) => {
      this.setBattleData(type, data);
      this.sendNotification(CmdCode.InsSettlementBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.InsInfo, ({ infos }) => this.updateInsMap(infos));
  }

  /**
   * The answer is not awaited; updateInsMap announces the records once it is there.
   */
  override dealOClock() {
    void this.sendInsInfo();
  }

  /**
   * The target is emptied directly rather than through setIAtkTarget, so no MapActorSelect goes
   * out here.
   */
  clear() {
    this.records.clear();
    this.present = null;
    this.earlyPlayers = [];
    this.battles.clear();
    this.target = null;
    this.insJumpIns = null;
    this.fnAfterwards = 0;
  }

  // ---- records

  updateInsMap(infos: readonly net.CmdInsVO[]) {
    for (const info of infos) this.getInsVO(info.refId)?.setData(info);
    this.sendNotification(CmdCode.InsInfo);
  }

  /**
   * Creates the record on first request, so a number other than 0 gives an object that starts at
   * level 1 and is later updated in place by setData.
   */
  getInsVO(insId: number): InsVO | null {
    if (!insId) return null;
    const known = this.records.get(insId) ?? new InsVO(insId);
    this.records.set(insId, known);
    return known;
  }

  getCurInsVO(): InsVO | null {
    return this.present && this.getInsVO(this.present.refId);
  }

  /**
   * Reads without creating a record; an instance not yet known counts as level 1.
   */
  getInsLevel(insId: number): number {
    return this.records.get(insId)?.lv ?? 1;
  }

  /** Whether an instance is open on a day; today, if nothing else is said. */
  insOpen(rule: string, weekday = today().weekday, dayOfMonth = today().dayOfMonth): boolean {
    return isOpenDay(rule, weekday, dayOfMonth);
  }

  /** Which VIP level may sweep, and whether the player has it. */
  get sweepVipInfo(): { can: boolean; vip: number } {
    // The first row with insSwitch set decides, so the order of the table matters. Without such a
    // row vip is the largest safe integer, which no real VIP level reaches, and can is false.
    const row = VipRefMgr.it.getVipLevelRefs().find(each => each?.insSwitch);
    const vip = row?.refId ?? Number.MAX_SAFE_INTEGER;
    return { can: C_Player.vipLevel >= vip, vip };
  }

  // ---- the present instance

  get insData(): net.CmdInsData | null {
    return this.present;
  }

  /**
   * A new instance starts without a target. The early players are taken out before the value is
   * stored, so they serve once at most, and they win only when they are more: 3 early against 1 in
   * the answer gives the 3, while equal numbers keep the answer's own.
   */
  set insData(value: net.CmdInsData | null) {
    this.setIAtkTarget(null);
    const early = this.earlyPlayers;
    this.earlyPlayers = [];
    this.present = value;
    if (value && early.length > value.players.length) value.players = early;
  }

  private onData({ infos, data, success }: net.CmdInsDataBC) {
    const push = { infos, data, success };
    if (infos) this.updateInsMap([infos]);
    // A lost fight has success false and is over too; only undefined or null means that it goes
    // on. A plain truth test would miss defeats.
    const isOver = success !== undefined && success !== null;
    const isOnIslands = rulesIn(whereabouts.curSceneObj).isOnIslands;
    // This comes before the check for a present instance, so a boss fight on the islands is
    // reported even when there is none.
    if (isOver && isOnIslands) AppFacade.it.eventAll(NotifyName.MapNpcBossSettle, push);
    if (!this.present) return;
    // Only sprites and rewards are taken over; uid, startTime and players of the present instance
    // stay.
    if (data) Object.assign(this.present, { sprites: data.sprites, rewards: data.rewards });
    this.sendNotification(CmdCode.InsDataBc);
    if (isOver) this.sendNotification(CmdCode.InsSettlement, success);
  }

  getPlayerDesc(playerId: number): net.CmdScenePlayerDescVO | undefined {
    return this.present?.players.find(player => player.playerId === playerId);
  }

  /** Where the squads of the others are: their heroes gather there. */
  updateSpritePoint(points: readonly net.CmdPlayerPosVO[]) {
    const record = this.getCurInsVO();
    if (record) for (const { uid, pos } of points) record.setPoint(uid, pos);
  }

  /**
   * The number 0 is never a target, nor does it match the null that stands for nobody.
   */
  isIAtkTarget(playerId: number): boolean {
    return !!playerId && this.target === playerId;
  }

  setIAtkTarget(playerId: number | null) {
    this.target = playerId;
    AppFacade.it.eventAll(NotifyName.MapActorSelect);
  }

  // ---- camp battles

  setBattleData(type: number, data: object) {
    this.battles.set(type, data);
  }

  /**
   * A push may hold raw bytes. They are decoded on the first read and the result replaces them in
   * the map, so later reads return the same object until the next push of that type. Anything
   * other than bytes is returned as it is.
   */
  getBattleData<T extends keyof Settlements>(type: T): Settlements[T] | undefined {
    const known = this.battles.get(type);
    if (!(known instanceof Uint8Array)) return known as Settlements[T] | undefined;
    const message = type === TYPE_VARAZIZAZU ? net.CmdSettlementVarazizazu : net.CmdSettlementVuzOzozuz;
    const record = message.decode(known) as Settlements[T];
    this.battles.set(type, record);
    return record;
  }

  getBattleDataByFn(fnId: number) {
    if (fnId === EFnId.Varazizazu) return this.varazizazuData;
    return fnId === EFnId.VuzOzozuz ? this.vuzOzozuzData : undefined;
  }

  get varazizazuData() {
    return this.getBattleData(TYPE_VARAZIZAZU);
  }

  get vuzOzozuzData() {
    return this.getBattleData(TYPE_VUZOZOZUZ);
  }

  // ---- requests

  async sendInsInfo(): Promise<void> {
    this.updateInsMap((await NetMgr.it.send(CmdCode.InsInfo)).infos);
  }

  /**
   * Emptying insData first makes descriptions that arrive during the wait go to earlyPlayers
   * instead of the old instance; assigning the answer then merges them. If the request fails, no
   * instance is present and MapInsEnter is not sent.
   */
  async sendInsEnter(refId: number, generals: number[], lv = 1): Promise<void> {
    this.insData = null;
    const { data } = await NetMgr.it.send(CmdCode.InsEnter, { refId, generals, lv });
    this.insData = data;
    this.sendNotification(NotifyName.MapInsEnter);
  }

  /** `active`: the player leaves before the end. */
  async sendInsSettle(uid: number, active = false): Promise<void> {
    const { infos, data, success } = await NetMgr.it.send(CmdCode.InsSettlement, { uid, active });
    this.updateInsMap([infos]);
    // Written directly, not through the setter: early players are discarded rather than merged,
    // and the target is left alone.
    this.earlyPlayers = [];
    this.present = data ?? null;
    this.sendNotification(CmdCode.InsSettlement, success);
  }

  async sendInsStart(uid: number): Promise<void> {
    await NetMgr.it.send(CmdCode.InsStart, { uid });
    this.sendNotification(CmdCode.InsStart);
  }

  /** Takes at once what a fight would bring. */
  async sendInsSwitch(refId: number, count = 1): Promise<void> {
    const { rewards } = await NetMgr.it.send(CmdCode.InsSwitch, { refId, count });
    UIUtil.showRewards(ItemFactory.it.data2Items(rewards));
    this.sendNotification(CmdCode.InsSwitch);
  }

  async sendInsSetLv(refId: number, lv: number): Promise<void> {
    this.updateInsMap([(await NetMgr.it.send(CmdCode.InsSetLv, { refId, lv })).infos]);
    UIUtil.showTips('OK');
  }
}

/** By the server's calendar. */
function today() {
  // A day of 0 becomes 7 for the opening rules.
  const { day, date } = TimeUtil.serverZoneDate;
  return { weekday: day || 7, dayOfMonth: date };
}
