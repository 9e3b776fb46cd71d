import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { EFnPos } from '#frame/enums/shared';
import { GameSetting } from '#frame/settings/GameSetting';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { LayerMgr } from '#frame/window/LayerMgr';
import { mui } from '#mui';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { FnVO } from '#player/fn/FnVO';
import { Surprises } from '#player/popup/Surprises';
import { FnCell } from './FnCell';
import { FnCellScript } from './FnCellScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FnTipOpen: number;
  }
}

const showTime = 2500;
const flightTime = 1000;

/** Announces a new function, whose cell then flies to its corner of the main screen. Its argument is the function's id. */
export class FnTipOpen extends BaseMediator<mui.ui.fn.FnTipOpenUI, number> {
  static readonly NAME = 'FnTipOpen';

  private fn: FnVO | null = null;

  init() {
    Surprises.it.begin('function');
    this.toDialog();
    this.maskAlpha = 0.01; // nothing is darkened, but a tap beside the dialog must be caught
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.fn.FnTipOpenUI();
  }

  onInitUI() {
    this.fn = FnRefMgr.it.getFn(this._args);
    if (this.fn) fill(this.view.fn, this.fn);
    this.flash();
    SoundMgr.it.playSound('unlock');
    clock.once(showTime, this, this.destroy);
  }

  private flash() {
    const { img1 } = this.view;
    img1.scale.set(0);
    tween(img1, { scaleX: 1, scaleY: 1 }, 300, {
      done: () => tween(img1, { scaleX: 1.5, scaleY: 1.5, alpha: 0 }, 150),
    });
  }

  override onClose() {
    Surprises.it.end('function');
    clock.clear(this, this.destroy);
    FnProxy.re.tipSeen(this._args);
    if (this.fn && !GameSetting.inLogout) fly(this.fn);
  }
}

function fill(cell: FnCell, fn: FnVO) {
  cell.dataSource = fn;
  UIUtil.regScriptFlush(cell, FnCellScript);
  cell.setName(fn.getName());
}

function fly(fn: FnVO) {
  const cell = FnCell.createFromObjPool();
  fill(cell, fn);
  Object.assign(cell, { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  cell.position.set(stage.width / 2, stage.height / 2);
  LayerMgr.it.topLayer.addChild(cell);
  const [x, y] = cornerOf(fn.getPos());
  tween(cell, { x, y }, flightTime, { done: () => cell.destroy() });
}

function cornerOf(position: EFnPos): [x: number, y: number] {
  const { width, height } = stage;
  if (position === EFnPos.LeftTop) return [100, 350];
  if (position === EFnPos.LeftBottom) return [200, height - 150];
  return position === EFnPos.RightBottom ? [width - 50, height - 400] : [0, 0];
}
