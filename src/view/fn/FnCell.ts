import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { EFnPos } from '#frame/enums/shared';
import { tran } from '#frame/texts/translate';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { FnExtCountDownScript } from '../common/FnExtCountDownScript';

/** Parts of "ui/fn/FnCellExt". */
const parts = ['comExt1', 'imgTips', 'imgSell', 'imgNum', 'imgVoyage', 'flagship'] as const;

/** A sign, a smaller one where many hang together, and the medal that takes its place on the wooden bar. */
const looks = {
  sign: { width: 100, height: 104, skin: 'ui/main/sign.png', size: 80, icon: 54, text: 21 },
  smallSign: { width: 82, height: 86, skin: 'ui/main/sign.png', size: 64, icon: 43, text: 19 },
  medal: { width: 120, height: 146, skin: 'ui/main/medal.png', size: 108, icon: 74, text: 27 },
};

/** A function on the screen: its picture, its name, and what it bears at times. Pooled. */
export class FnCell extends mui.ui.fn.FnCellUI {
  readonly extUIName = 'ui/fn/FnCellExt';
  /** Where it was put last, whatever has moved it since. */
  lastTop = 0;
  lastRight = Number.NaN;
  /** Set by those who have put a red point on it. */
  destroyRPIcon: (() => void) | null = null;
  private fn: FnVO | null = null;
  private look = looks.sign;

  /** The scene's own picture is only a sample: it would be seen until the right one has come. */
  constructor() {
    super();
    this.setEmpty();
  }

  static createFromObjPool(): FnCell {
    return ObjPool.it.getUIObj(FnCell);
  }

  override get dataSource(): FnVO | null {
    return this.fn;
  }

  override set dataSource(fn: FnVO | null) {
    this.fn = fn;
    this.name = fn ? `fn#${fn.fnId}` : '';
    this.dress(fn?.getPos() === EFnPos.LeftBottom ? looks.medal : looks.sign);
  }

  private dress(look: typeof looks.sign) {
    const { width, height, skin, size, text } = look;
    const { imgBg, lblName } = this;
    this.look = look;
    this.size(width, height);
    imgBg.skin = skin;
    imgBg.size(size, size).x = (width - size) / 2;
    lblName.fontSize = text;
    this.placeIcon();
  }

  /** The first of two lines stands on the sign's foot: the picture makes room for it. */
  private placeIcon() {
    const { width, size, icon } = this.look;
    const isLong = this.lblName.text.includes('\n');
    const side = isLong ? icon * 0.8 : icon;
    this.imgIcon.size(side, side).position.set((width - side) / 2, (size - side) / 2 - (isLong ? size / 10 : 0));
  }

  // ---- place and looks

  setX(x: number): this {
    this.x = x;
    return this;
  }

  setY(y: number): this {
    this.y = this.lastTop = y;
    return this;
  }

  setLeft(left: number): this {
    this.left = left;
    return this;
  }

  setRight(right: number): this {
    this.right = this.lastRight = right;
    return this;
  }

  setIcon(skin: string): this {
    this.imgIcon.skin = skin;
    return this;
  }

  setBg(skin: string): this {
    this.imgBg.skin = skin;
    return this;
  }

  setScale(scale: number): this {
    this.scale.set(scale);
    return this;
  }

  setBgScale(scale: number): this {
    this.imgBg.scale.set(scale);
    this.imgIcon.scale.set(scale);
    return this;
  }

  setEmpty(): this {
    this.setIcon('');
    this.lblName.text = '';
    return this;
  }

  /** One of many: they leave the crew in sight. */
  setSmall(): this {
    this.dress(looks.smallSign);
    return this;
  }

  mainFnStyle(): this {
    return this;
  }

  /** Short names are spread, long ones take two lines. */
  setName(text: string, bottom = 0, maxLength = 5): this {
    this.lblName.text = laidOut(tran(text), maxLength);
    this.lblName.bottom = bottom;
    this.placeIcon();
    return this;
  }

  setColor(): this {
    this.lblName.color = this.fn?.fnId === EFnId.FirstCharge ? '#ffe931' : '#ffffff';
    return this;
  }

  // ---- what it bears at times

  /** A countdown; the caller says of what. */
  createComExt1(): FnExtCountDownScript {
    return UIUtil.regScript(UIUtil.dynamicCreateUI(this, 'comExt1'), FnExtCountDownScript)!;
  }

  showImgNum(): Node | null {
    return UIUtil.dynamicCreateUI(this, 'imgNum');
  }

  showImgVoyage(): Node | null {
    return UIUtil.dynamicCreateUI(this, 'imgVoyage');
  }

  /** In the place of its picture and name; it stands above the bar. */
  showFlagship(name: string) {
    const flagship = UIUtil.dynamicCreateUI(this, 'flagship', this, 0);
    if (!flagship) return;
    this.setEmpty();
    this.imgBg.visible = this.imgIcon.visible = false;
    (flagship.findNode('lblName') as Label).text = name;
    flagship.position.set((this.width - flagship.width) / 2, -48);
  }

  destroyDynamicUI() {
    this.destroyRPIcon?.();
    this.destroyRPIcon = null;
    RPMgr.removeRPIcon(this);
    for (const part of parts) UIUtil.destroyUI(this, part);
  }

  onRecycle() {
    this.imgBg.visible = this.imgIcon.visible = true;
    this.setBgScale(1);
    this.destroyDynamicUI();
    ResetUIUtil.offEvents(this).reset(this);
    this.lblName.color = '#ffffff';
    this.mouseEnabled = true;
    this.dataSource = null;
    this.setEmpty();
  }

  override destroy() {
    this.removeScripts();
    ObjPool.it.recycleUIObj(this);
  }
}

function laidOut(text: string, maxLength: number): string {
  const { length } = text;
  if (length === 2) return `${text[0]} ${text[1]}`;
  const first = length === maxLength ? 2 : 3;
  return length < maxLength ? text : `${text.slice(0, first)}\n${text.slice(first)}`;
}
