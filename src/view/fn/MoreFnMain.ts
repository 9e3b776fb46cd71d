import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { removePoints } from '../main/fnCells';
import { FnCell } from './FnCell';
import { FnCellScript } from './FnCellScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MoreFnMain: undefined;
  }
}

const mostColumns = 4;
const cellSize = 100;
const growTime = 100;
/** From the right edge to what the grid grows out of. */
const tip = 47;

/** The functions that have no button of their own, in a grid that grows out of "more". */
export class MoreFnMain extends BaseMediator<mui.ui.main.MoreFnMainUI> {
  static readonly NAME = 'MoreFnMain';
  static readonly fnId = EFnId.More;

  private fns: FnVO[] = [];

  init() {
    this.toDialog(false);
    this.dialogFullScreen = true;
    this.foldPadFull = true;
    this.maskAlpha = 0;
    this.viewComponent = new mui.ui.main.MoreFnMainUI();
  }

  onInitUI() {
    const { view } = this;
    view.list.itemRender = FnCell;
    view.list.renderHandler = (cell: FnCell) => this.renderCell(cell);
    view.on('click', (event: PointerEvent) => event.target === view && this.leave(event));
    this.update();
    this.grow();
  }

  override onClose() {
    removePoints(this.fns);
  }

  /** A tap beside the grid closes it. One on another function's button is not lost. */
  private leave({ stageX, stageY, pointerId }: PointerEvent) {
    const { input } = stage;
    this.destroy();
    let below = input.nodeAt(stageX, stageY);
    while (below && !(below instanceof FnCell)) below = below.parent as Node | null;
    if (!below || below.dataSource?.fnId === EFnId.More) return;
    input.passOn(stageX, stageY, pointerId);
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.FnOpen]: fn => {
        if (fn.getRef()?.parentId === EFnId.More) this.update();
      },
    };
  }

  private update() {
    removePoints(this.fns);
    const { list, imgBg } = this.view;
    this.fns =
      FnRefMgr.it
        .getFn(EFnId.More)
        ?.getSubs()
        .filter(fn => fn.isShow()) ?? [];
    const count = this.fns.length;
    if (!count) return this.shrink();
    const columns = Math.min(mostColumns, count);
    const rows = Math.ceil(count / mostColumns);
    list.repeatX = columns;
    list.repeatY = rows;
    list.size(cellSize * columns + (columns - 1) * list.spaceX, cellSize * rows + (rows - 1) * list.spaceY);
    list.array = this.fns;
    imgBg.size(list.width + 2 * list.x, list.height + 2 * list.y);
    imgBg.pivotX = imgBg.width - tip;
    imgBg.pivotY = imgBg.height;
  }

  private renderCell(cell: FnCell) {
    const fn = cell.dataSource;
    if (!fn) return;
    UIUtil.regScriptFlush(cell, FnCellScript)?.setDefaultEvent();
    cell.setName(fn.getName());
    RPMgr.setNode(cell, RPPathMgr.prePath(fn.fnId));
  }

  private grow() {
    const { imgBg } = this.view;
    imgBg.x = placeOfButton();
    imgBg.scale.set(0);
    tween(imgBg, { scaleX: 1, scaleY: 1 }, growTime);
  }

  private shrink() {
    tween(this.view.imgBg, { scaleX: 0, scaleY: 0 }, growTime, { replace: true, done: () => this.destroy() });
  }
}

/** The middle of the button on the main screen. */
function placeOfButton(): number {
  const button = stage.findNode(`fn#${EFnId.More}`);
  if (button) return stage.toLocal({ x: button.width / 2, y: 0 }, button).x;
  const index = FnRefMgr.it.getFnsByPos(EFnPos.LeftBottom, fn => fn.isShow()).findIndex(fn => fn.fnId === EFnId.More);
  return 13 + 112 * index + 50;
}
