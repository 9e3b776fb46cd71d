import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { FnCell } from '../../fn/FnCell';
import { FnCellScript } from '../../fn/FnCellScript';
import { removePoints } from '../fnCells';

const foldTime = 200;
/** Of the dark ground around the list, and of the handle below it. */
const [margin, handle] = [12, 36];
const ownPath = () => RPPathMgr.prePath(EFnId.MainCombine);

/** Functions at the right edge. Folded away, their handle bears their red points. */
export class MainCombine extends SMediator<mui.ui.main.widgets.MainCombineUI> {
  static override readonly NAME = 'MainCombine';

  private _vos: FnVO[] = [];
  private _show = true;
  private _h = 0;

  override onRegister() {
    const { view } = this;
    view.list.itemRender = FnCell;
    view.list.renderHandler = (cell: FnCell) => this.renderCell(cell);
    view.img.on('click', this.fold, this);
    view.boxRP.on('click', this.fold, this);
    view.btnOnHook.on('click', () => openWindow('OnHookPreviewDialog'));
    RPMgr.setNode(view.boxRP, ownPath());
    this.build();
  }

  private build() {
    removePoints(this._vos);
    this._vos = FnRefMgr.it.getFnsByPos(EFnPos.RightBottom, fn => fn.isShow());
    const { view, _vos: fns } = this;
    view.visible = fns.length > 0;
    if (!fns.length) return;
    const { list, imgList, panel, boxRP } = view;
    list.array = fns;
    const cell = list.cells[0] as FnCell;
    list.height = fns.length * (cell.height + list.spaceY) - list.spaceY;
    imgList.height = panel.height = list.height + margin;
    this._h = imgList.height + handle;
    view.height = this._h;
    boxRP.alpha = this._show ? 0 : 1;
  }

  private renderCell(cell: FnCell) {
    const fn = cell.dataSource;
    if (!fn) return;
    UIUtil.regScriptFlush(cell, FnCellScript)?.setDefaultEvent();
    cell.setName(fn.getName(), 4);
    RPMgr.setNode(cell, RPPathMgr.prePath(fn.fnId), undefined, {
      callback: icon => void Object.assign(icon, { y: 20, right: 10 }),
    });
  }

  private fold() {
    this._show = !this._show;
    const { view, _show: isOpen, _h: height } = this;
    const { panel, img, boxRP } = view;
    // It grows and shrinks at its upper edge, so the handle stays where the thumb is.
    view.height = isOpen ? height : handle;
    tween(panel, { height: Math.max(0.1, view.height - handle) }, foldTime, { replace: true });
    tween(img, { angle: isOpen ? 0 : 180 }, foldTime, { replace: true });
    boxRP.alpha = isOpen ? 0 : 1;
  }

  override onRemove() {
    removePoints(this._vos);
    RPMgr.removeNode(ownPath());
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.FnOpen]: fn => {
        if (fn.getPos() !== EFnPos.RightBottom) return;
        this._show = true;
        this.view.img.angle = 0;
        this.build();
      },
    };
  }
}
