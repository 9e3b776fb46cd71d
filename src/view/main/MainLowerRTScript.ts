import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import type { FnCell } from '../fn/FnCell';
import { addFnCell, clearCells, removePoints } from './fnCells';
import { NewSigns } from './NewSigns';
import { VoyageFnCellScript } from './VoyageFnCellScript';

const gap = 12;
/** What tutorial steps call the crew's button. */
const crewTarget = '8';

/** The functions on the wooden bar. */
export class MainLowerRTScript extends SMediator {
  static override readonly NAME = 'MainLowerRTScript';

  private _leftLowerVOs: FnVO[] = [];
  private isBuilt = false;

  private get box(): Node {
    return this.view.getNodeByName('boxLeftLower')!;
  }

  override onRegister() {
    this.reset();
    this.isBuilt = true;
  }

  override onRemove() {
    this.removeRPPath();
    services.guide.remove(crewTarget);
  }

  reset() {
    this.removeRPPath();
    const before = this._leftLowerVOs;
    this._leftLowerVOs = FnRefMgr.it.getFnsByPos(EFnPos.LeftBottom, fn => fn.isShow());
    if (this.isBuilt) NewSigns.it.expect(before, this._leftLowerVOs);
    FnProxy.re.addAniFnIds();
    const { box } = this;
    clearCells(box);
    this._leftLowerVOs.forEach((fn, index) => {
      const cell = addFnCell(box, fn);
      cell.setX(index * (cell.width + gap));
      if (fn.fnId === EFnId.Voyage) cell.showFlagship(fn.getName());
      else cell.setName(fn.getName());
      this.addBadges(cell, fn);
      RPMgr.setNode(cell, RPPathMgr.prePath(fn.fnId));
      NewSigns.it.welcome(cell);
    });
    box.width = box.nodes.reduce((reach, cell) => Math.max(reach, cell.x + cell.width), 0);
  }

  private addBadges(cell: FnCell, fn: FnVO) {
    if (fn.fnId === EFnId.GeneralMain) {
      this.showCrew(cell.showImgNum());
      services.guide.set(crewTarget, cell);
    }
    if (fn.fnId === EFnId.Voyage) UIUtil.regScriptFlush(cell.showImgVoyage(), VoyageFnCellScript);
    if (fn.isActivity() && FnProxy.re.getActivity(fn.fnId))
      Object.assign(cell.createComExt1(), { isOnGoing: true, fnId: fn.fnId });
  }

  /** How many heroes are in the line-up, of how many that could be. */
  private showCrew(part: Node | null) {
    const [count, places] = [GeneralProxy.re.getFightNum(), GeneralProxy.re.getActiveFights().length];
    const [own, all] = ['lbNum1', 'lbNum2'].map(name => part?.findNode(name) as Label | null);
    if (own) Object.assign(own, { text: String(count), color: count >= places ? '#000000' : '#ff4040' });
    if (all) all.text = `/${places}`;
  }

  removeRPPath() {
    removePoints(this._leftLowerVOs);
  }

  protected override reactions(): Reactions {
    const reset = () => clock.callLater(this, this.reset); // many may open at once
    return {
      [NotifyName.FnOpen]: fn => this.isHere(fn) && reset(),
      [CmdCode.RewardFirstCharge]: reset,
      [NotifyName.FnCellRefresh]: reset,
      [NotifyName.ActivityEnd]: reset,
      [NotifyName.ActivityStartCD]: reset,
      [CmdCode.GeneralFight]: reset,
      [CmdCode.GeneralDown]: reset,
      [CmdCode.GeneralActiveBc]: reset,
      [CmdCode.GeneralActiveFight]: reset,
    };
  }

  /** Or behind the button for more of them, which may come with its first one. */
  private isHere(fn: FnVO): boolean {
    return fn.getPos() === EFnPos.LeftBottom || fn.getRef()?.parentId === EFnId.More;
  }
}
