import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import { GeneralVO } from './GeneralVO';

const fightPlace = 1;

type GeneralCode = typeof CmdCode.GeneralUpdateBc | typeof CmdCode.GeneralFight | typeof CmdCode.GeneralDown;

/** Heroes and the line-up. */
export class GeneralProxy extends BaseProxy {
  static readonly NAME = 'GeneralProxy';

  private readonly generals = new Dictionary<GeneralVO>();
  /** Rows of `GeneralFightRef`. */
  private openPlaces: readonly number[] = [];

  static get re(): GeneralProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.GeneralUpdateBc, this, ({ generals }) => this.change(CmdCode.GeneralUpdateBc, generals));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.GeneralList, ({ generals, activeFights }) => {
      this.setGeneral(generals);
      this.openPlaces = activeFights;
    });
  }

  clear() {
    this.generals.clear();
    this.openPlaces = [];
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

  /** Heroes in the line-up. */
  getFightNum(): number {
    return this.getGenerals().length;
  }

  /** Places of the line-up that are open. */
  getActiveFights(): readonly number[] {
    return this.openPlaces.filter(id => GeneralRefMgr.it.getGeneralFightRef(id)?.type === fightPlace);
  }

  // ---- changes

  /** Takes what has changed of the player's heroes. The first of them sets the pace of the squad. */
  setGeneral(generals: readonly net.CmdGeneralVO[]) {
    for (const record of generals) {
      let general = this.generals.get(record.generalId);
      if (!general) this.generals.set(record.generalId, (general = new GeneralVO(record.generalId)));
      general.setDate(record);
    }
    const [first] = this.getAllGeneral();
    MapFacade.mySpeedRate = 1 + (first?.getAttrValue(EAttrType.speedRate) ?? 0) / 10_000;
  }

  /** Everybody who shows heroes hears which of them are other than before. */
  private change(code: GeneralCode, records: readonly net.CmdGeneralVO[]) {
    this.setGeneral(records);
    const changed = records.map(({ generalId }) => this.generals.get(generalId)!);
    AppFacade.it.eventAll(code, changed);
  }

  /** Puts a hero into the line-up, in another's place if one is named. */
  async sendGeneralFight(generalId: number, replaceGeneralId?: number): Promise<void> {
    const { generals } = await NetMgr.it.send(CmdCode.GeneralFight, { generalId, replaceGeneralId });
    this.change(CmdCode.GeneralFight, generals);
  }

  async sendGeneralDown(generalId: number): Promise<void> {
    const { general } = await NetMgr.it.send(CmdCode.GeneralDown, { generalId });
    this.change(CmdCode.GeneralDown, [general]);
  }
}
