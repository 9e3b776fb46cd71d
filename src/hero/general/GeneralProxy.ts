import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import { EquipProxy } from '../equip/EquipProxy';
import './bodies';
import { fetchFirstPictures } from './firstPictures';
import { GeneralVO } from './GeneralVO';

const fightPlace = 1;

type Records = readonly net.CmdGeneralVO[];
type Change = typeof CmdCode.GeneralUpdateBc | typeof CmdCode.GeneralFight | typeof CmdCode.GeneralDown;

/** The player's heroes, his line-up and its places, and the fruits that they may wear. */
export class GeneralProxy extends BaseProxy {
  static readonly NAME = 'GeneralProxy';

  /** Whom the window of heroes shows. */
  curSelect: number | null = null;
  private readonly generals = new Dictionary<GeneralVO>();
  /** Rows of `GeneralFightRef`. */
  private openPlaces: readonly number[] = [];
  private fruits: readonly number[] = [];

  static get re(): GeneralProxy {
    return proxyOf(this);
  }

  override onRegister() {
    fetchFirstPictures(this);
    NetMgr.it.on(CmdCode.GeneralUpdateBc, this, ({ generals }) => this.change(CmdCode.GeneralUpdateBc, generals));
    NetMgr.it.on(CmdCode.GeneralActiveBc, this, this.onJoined);
    // The reply also comes unasked, when testers open places.
    NetMgr.it.on(CmdCode.GeneralActiveFight, this, ({ activeFights }) => this.openFights(activeFights));
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      initData(CmdCode.GeneralList, ({ generals, activeFights }) => {
        this.setGeneral(generals);
        this.openPlaces = activeFights;
      }),
      initData(CmdCode.GeneralDevilFruitList, ({ refIds }) => void (this.fruits = refIds)),
    ];
  }

  clear() {
    for (const general of this.generals.values) general.clear();
    this.generals.clear();
    this.openPlaces = [];
    this.fruits = [];
    this.curSelect = null;
  }

  // ---- what the player has

  /** In ascending order of their ids. */
  getAllGeneral(): GeneralVO[] {
    return this.generals.values.sort((one, other) => one.generalId - other.generalId);
  }

  /** With `create` a blank record stands in for one whom the player does not have. */
  getGeneral(id: number, create = false): GeneralVO | null {
    return this.generals.get(id) ?? (create ? new GeneralVO(id) : null);
  }

  /** The line-up, or all others. */
  getGenerals(selected = true): GeneralVO[] {
    return this.getAllGeneral().filter(({ isSelect }) => isSelect === selected);
  }

  /** The records of those whom the server has named. */
  getChangeGenerals(records: Records): GeneralVO[] {
    return records.map(({ generalId }) => this.generals.get(generalId)).filter(general => general !== null);
  }

  isHave(id: number): boolean {
    return this.generals.has(id);
  }

  /** Heroes in the line-up. */
  getFightNum(): number {
    return this.getGenerals().length;
  }

  /** The strongest of the line-up, if anybody has power at all. */
  getStrongest(): GeneralVO | undefined {
    let strongest: GeneralVO | undefined;
    for (const general of this.getGenerals())
      if (general.getPower() > (strongest?.getPower() ?? 0)) strongest = general;
    return strongest;
  }

  // ---- places and fruits

  /** Places of the line-up that are open. */
  getActiveFights(): readonly number[] {
    return this.openPlaces.filter(id => GeneralRefMgr.it.getGeneralFightRef(id)?.type === fightPlace);
  }

  /** Of the line-up or of the halo. */
  isUnlockFight(refId: number): boolean {
    return this.openPlaces.includes(refId);
  }

  isFightMax(): boolean {
    return this.getFightNum() >= this.getActiveFights().length;
  }

  /** Whether the player's heroes may wear that fruit. */
  isDevilFruit(refId: number): boolean {
    return this.fruits.includes(refId);
  }

  getGeneralByDevilFruit(refId: number): GeneralVO | undefined {
    return this.generals.find(({ devilFruit }) => devilFruit === refId);
  }

  // ---- changes

  /** Takes what has changed of the player's heroes. The first of them sets the pace of the squad. */
  setGeneral(generals: Records) {
    for (const record of generals) {
      let general = this.generals.get(record.generalId);
      if (!general) this.generals.set(record.generalId, (general = new GeneralVO(record.generalId)));
      general.setDate(record);
    }
    const [first] = this.getAllGeneral();
    MapFacade.mySpeedRate = 1 + (first?.getAttrValue(EAttrType.speedRate) ?? 0) / 10_000;
  }

  /** Everybody who shows heroes hears which of them are other than before. */
  private change(code: Change, records: Records) {
    this.setGeneral(records);
    AppFacade.it.eventAll(code, this.getChangeGenerals(records));
  }

  private onJoined({ generals, isLottery }: net.CmdGeneralActiveBC) {
    const ids = generals.map(({ generalId }) => generalId);
    if (!isLottery) for (const id of ids) this.sendNotification(NotifyName.LotteryGetPlayerDebris, id);
    this.setGeneral(generals);
    this.sendNotification(CmdCode.GeneralActiveBc, ids);
    AppFacade.it.eventAll(CmdCode.GeneralUpdateBc, this.getChangeGenerals(generals));
  }

  // ---- requests: records change with the reply

  async sendGeneralList(): Promise<void> {
    const { generals, activeFights } = await NetMgr.it.send(CmdCode.GeneralList);
    this.setGeneral(generals);
    this.openPlaces = activeFights;
    this.sendNotification(CmdCode.GeneralList);
  }

  async sendGeneralUpgradeLevel(generalId: number): Promise<void> {
    const { general } = await NetMgr.it.send(CmdCode.GeneralUpgradeLevel, { generalId });
    this.setGeneral([general]);
    this.sendNotification(CmdCode.GeneralUpgradeLevel);
  }

  async sendGeneralStar(generalId: number): Promise<void> {
    const { general } = await NetMgr.it.send(CmdCode.GeneralStar, { generalId });
    this.setGeneral([general]);
    this.sendNotification(CmdCode.GeneralStar);
  }

  /** Puts a hero into the line-up, in another's place if one is named. */
  async sendGeneralFight(generalId: number, replaceGeneralId?: number): Promise<void> {
    const { generals, equips } = await NetMgr.it.send(CmdCode.GeneralFight, { generalId, replaceGeneralId });
    EquipProxy.re?.setEquip(equips);
    this.change(CmdCode.GeneralFight, generals);
  }

  async sendGeneralDown(generalId: number): Promise<void> {
    const { general, equips } = await NetMgr.it.send(CmdCode.GeneralDown, { generalId });
    EquipProxy.re?.setEquip(equips);
    this.change(CmdCode.GeneralDown, [general]);
  }

  /** Opens a place of the line-up or of the halo. */
  async sendGeneralActiveFight(refId: number): Promise<void> {
    const { activeFights } = await NetMgr.it.send(CmdCode.GeneralActiveFight, { refId });
    this.openFights(activeFights);
  }

  private openFights(places: readonly number[]) {
    this.openPlaces = places;
    this.sendNotification(CmdCode.GeneralActiveFight);
  }

  async sendGeneralDevilFruitList(): Promise<void> {
    const { refIds } = await NetMgr.it.send(CmdCode.GeneralDevilFruitList, {});
    this.fruits = refIds;
    this.sendNotification(CmdCode.GeneralDevilFruitList);
  }

  async sendGeneralDevilFruitUnlock(refId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.GeneralDevilFruitUnlock, { refId });
    this.fruits = [...this.fruits, refId];
    this.sendNotification(CmdCode.GeneralDevilFruitUnlock);
  }

  async sendGeneralDevilFruitDress(generalId: number, devilFruit: number): Promise<void> {
    const { generals } = await NetMgr.it.send(CmdCode.GeneralDevilFruitDress, { generalId, devilFruit });
    this.setGeneral(generals);
    this.sendNotification(CmdCode.GeneralDevilFruitDress);
  }

  async sendGeneralDevilFruitUndress(generalId: number): Promise<void> {
    const { general } = await NetMgr.it.send(CmdCode.GeneralDevilFruitUndress, { generalId });
    this.setGeneral([general]);
    this.sendNotification(CmdCode.GeneralDevilFruitUndress);
  }

  async sendGeneralSwitchEquipType(generalId: number, equipType: net.CmdEquipType): Promise<void> {
    const { general } = await NetMgr.it.send(CmdCode.GeneralSwitchEquipType, { generalId, equipType });
    this.setGeneral([general]);
    this.sendNotification(CmdCode.GeneralSwitchEquipType);
  }
}
