import type { PointerEvent } from '#engine/Pointer';
import { Script } from '#engine/Script';
import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { ViewMgr } from '#frame/window/ViewMgr';
import { FnNewOpenMgr } from '#player/fn/FnNewOpenMgr';
import { FnUtils } from '#player/fn/FnUtils';
import type { FnVO } from '#player/fn/FnVO';
import type { FnCell } from './FnCell';

/** Like that of all buttons, in pixels. */
const depth = 4;

/** Fills a function's cell by its data, and opens the function at a tap. */
export class FnCellScript extends Script {
  private event: ((event: PointerEvent) => void) | null = null;
  /** How far the cell has sunk under a finger. */
  private sunk = 0;

  protected override onEnable() {
    const { node } = this;
    node.on('mousedown', this.press, this).on('mouseout', this.release, this).on('mouseup', this.release, this);
  }

  protected override onDisable() {
    const { node } = this;
    node.off('mousedown', this.press, this).off('mouseout', this.release, this).off('mouseup', this.release, this);
    this.release();
  }

  private press() {
    if (this.event) this.sink(depth);
  }

  private release() {
    this.sink(0);
  }

  /** By its parts: its own place belongs to whoever lays the cells out. */
  private sink(distance: number) {
    const { imgBg, imgIcon, lblName } = this.cell;
    for (const part of [imgBg, imgIcon, lblName]) if (!part.destroyed) part.position.y += distance - this.sunk;
    this.sunk = distance;
  }

  private get cell(): FnCell {
    return this.node as FnCell;
  }

  private get fn(): FnVO | null {
    return this.cell.dataSource;
  }

  flush() {
    const { cell, fn } = this;
    cell.gray = !!fn && !fn.isUse();
    if (fn) this.setIcon();
    else cell.lblName.text = '';
  }

  setIcon() {
    this.cell.setIcon(this.fn?.getIcon() ?? '');
  }

  setObtainIcon() {
    this.cell.setIcon(this.fn?.getObtainIcon() ?? '');
    Object.assign(this.cell.imgIcon, { anchorX: Number.NaN, anchorY: Number.NaN });
  }

  setBg(skin: string) {
    this.cell.setBg(skin);
  }

  setFontBg(visible: boolean) {
    this.cell.imgBg.visible = visible;
  }

  setSelected(selected: boolean) {
    this.cell.imgIcon.visible = !selected;
    this.cell.imgBg.visible = selected;
  }

  // ---- taps

  setDefaultEvent() {
    this.setEvent(event => this.onClickCell(event));
  }

  setEvent(event: (event: PointerEvent) => void) {
    this.removeEvent();
    this.event = event;
    this.cell.on('click', event);
  }

  removeEvent() {
    if (this.event) this.cell.off('click', this.event);
    this.event = null;
  }

  protected override onDestroy() {
    this.removeEvent();
  }

  private onClickCell(event: PointerEvent) {
    event.stopPropagation();
    const { fn } = this;
    if (!fn) return;
    if (fn.getPos() === EFnPos.Bottom && fn.isUse()) {
      if (ViewMgr.it.getTop()?.fnId === fn.fnId) return;
      changePlace(fn.fnId);
    }
    FnUtils.markFnId(fn);
    FnNewOpenMgr.it.clickRPNewFn(fn.fnId);
    AppFacade.it.sendJumpByFnId(fn.fnId);
  }
}

/** The functions of the bottom bar take each other's place. */
function changePlace(fnId: number) {
  ViewMgr.it.popAllWithoutMainUI();
  if (fnId === EFnId.MainCity) AppFacade.it.eventAll(NotifyName.MainCitySceneRefresh);
  ResMgr.it.gc();
}
