import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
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

const slideTime = 200;
/** So many columns of signs leave the middle to the crew; where there are more, all are smaller. */
const roomyColumns = 2;

/** Functions at the upper edges: rows that grow from the right, and columns that grow from the left. */
export class MainUpperRTScript extends SMediator {
  static override readonly NAME: string = 'MainUpperRTScript';

  protected _vos: FnVO[] = [];
  protected _leftVOs: FnVO[] = [];
  private isBuilt = false;
  /** Cells of a row and of a column. */
  private readonly _maxCount = 6;
  private readonly _maxCountLeft = 4;

  protected get rightBox(): Node {
    return this.view.getNodeByName('boxRightUpper')!;
  }

  protected get leftBox(): Node {
    return this.view.getNodeByName('boxLeftUpper')!;
  }

  override onRegister() {
    this.reset();
    this.isBuilt = true;
    this.dropIn();
  }

  override onRemove() {
    this.removeRPPath();
  }

  reset() {
    this.removeRPPath();
    const shown = (position: EFnPos) => FnRefMgr.it.getFnsByPos(position, fn => fn.isShow());
    const before = [...this._vos, ...this._leftVOs];
    this._vos = shown(EFnPos.RightTop);
    this._leftVOs = shown(EFnPos.LeftTop);
    if (this.isBuilt) NewSigns.it.expect(before, [...this._vos, ...this._leftVOs]);
    FnProxy.re.addAniFnIds();
    this.fillRows();
    this.fillColumns();
  }

  private fillRows() {
    const { rightBox, _maxCount } = this;
    clearCells(rightBox);
    this._vos.forEach((fn, index) => {
      const cell = addFnCell(rightBox, fn);
      cell.setRight((index % _maxCount) * cell.width).setY(Math.floor(index / _maxCount) * cell.height);
      cell.setName(fn.getName());
      NewSigns.it.welcome(cell);
    });
    this.slideIn();
  }

  private slideIn() {
    this.rightBox.right = -stage.width;
    tween(this.rightBox, { right: 0 }, slideTime, { replace: true });
  }

  private fillColumns() {
    const { leftBox, _maxCountLeft } = this;
    clearCells(leftBox);
    const isCrowded = this._leftVOs.length > roomyColumns * _maxCountLeft;
    this._leftVOs.forEach((fn, index) => {
      const cell = addFnCell(leftBox, fn);
      if (isCrowded) cell.setSmall();
      cell.setLeft(Math.floor(index / _maxCountLeft) * cell.width).setY((index % _maxCountLeft) * cell.height);
      cell.setName(fn.getName());
      cell.setColor();
      if (fn.fnId === EFnId.GuildGroupBuy)
        Object.assign(cell.createComExt1(), { isOnGoing: true, endDelete: true, fnId: fn.fnId });
      RPMgr.setNode(cell, RPPathMgr.prePath(fn.fnId));
      NewSigns.it.welcome(cell);
    });
  }

  /** The columns fall into their places from the upper edge. */
  private dropIn() {
    const cells = this.leftBox.nodes as FnCell[];
    const time = 100 * (cells.length - 1);
    for (const cell of cells) {
      Object.assign(cell, { visible: true, alpha: time ? 0 : 1, y: time ? 0 : cell.lastTop });
      if (time) tween(cell, { alpha: 1, y: cell.lastTop }, time, { replace: true });
    }
  }

  protected removeRPPath() {
    removePoints([...this._vos, ...this._leftVOs]);
  }

  protected override reactions(): Reactions {
    const reset = () => clock.callLater(this, this.reset); // many may open at once
    const resetSoon = () => clock.once(1000, this, this.reset);
    return {
      [NotifyName.FnOpen]: fn => this.isHere(fn) && reset(),
      [CmdCode.RewardFirstCharge]: reset,
      [NotifyName.FnCellRefresh]: reset,
      [NotifyName.ActivityEnd]: reset,
      [NotifyName.ActivityStartCD]: reset,
      [NotifyName.DActivityUpdate]: resetSoon,
      [NotifyName.DActivityClose]: resetSoon,
      [NotifyName.MainCitySceneRefresh]: () => {
        this.slideIn();
        this.dropIn();
      },
    };
  }

  private isHere(fn: FnVO): boolean {
    return [EFnPos.RightTop, EFnPos.LeftTop].includes(fn.getPos());
  }
}
