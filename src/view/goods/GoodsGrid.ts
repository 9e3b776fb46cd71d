import type { Image } from '#engine/controls/Image';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import type { Script, ScriptClass } from '#engine/Script';
import type { Label } from '#engine/text/Label';
import { EQualityAni } from '#frame/enums/client';
import { EQuality } from '#frame/enums/shared';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { PathUtil } from '#frame/tables/PathUtil';
import { Lang } from '#frame/texts/Lang';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { StrUtil } from '#frame/util/StrUtil';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { fitText } from '../common/fitText';
import { GoodsEffects } from './GoodsEffects';

const perishable = 'imgMask imgAdd imgLock imgLock1 prog imgWear boxEquip imgRandom imgDebris'.split(' ');

/**
 * The cell of every item, everywhere. Scripts draw it by its record: see `GoodsUtils.regCtrlScript`. What few cells show
 * is built when it is first asked for, and goes when the cell is emptied. Pooled.
 */
export class GoodsGrid extends mui.ui.goods.GoodsGridUI {
  static readonly extUIName = 'ui/goods/GoodsGridExt';
  readonly extUIName = GoodsGrid.extUIName;
  /** A click also reaches what the cell stands on. */
  propagation = true;
  /** The usual click tells about the goods. */
  isOpenGoods = true;
  /** Left by a red point that hangs on the cell. */
  destroyRPIcon: (() => void) | null = null;

  private showsName = false;
  private readonly motion = new GoodsEffects(this.boxAni, this.boxAni1);

  static createFromObjPool(): GoodsGrid {
    return ObjPool.it.getUIObj(GoodsGrid);
  }

  override get dataSource(): ItemVO | null {
    return (super.dataSource as ItemVO | undefined) ?? null;
  }

  /** The record also names the cell, for the records of clicks, unless the screen has done so. */
  override set dataSource(item: ItemVO | null) {
    super.dataSource = item;
    if (item?.refId && (!this.varName || this.varName.includes('goods'))) this.varName = `goods#${item.refId}`;
  }

  regScript<T extends Script>(type: ScriptClass<T>): T {
    return UIUtil.regScript(this, type)!;
  }

  setScale(scale: number): this {
    this.scale.set(scale);
    return this;
  }

  // ---- picture and frame

  setIcon(skin: string): this {
    this.imgItem.skin = skin;
    this.showAdd(false);
    return this;
  }

  get isIconGray(): boolean {
    return this.imgItem.gray;
  }

  setIconGray(on: boolean): this {
    this.imgItem.gray = on;
    return this;
  }

  setQuality(quality: number): this {
    return this.setQualitySkin(AssetsRefMgr.it.getGoodsQuality(quality));
  }

  setQualitySkin(skin: string): this {
    this.imgQuality.skin = skin;
    return this;
  }

  /** A picture over the whole frame. */
  setColor(skin: string): this {
    this.imgColor.skin = skin;
    this.imgColor.visible = !!skin;
    return this;
  }

  get isSelected(): boolean {
    return this.imgSelect.visible;
  }

  setSelected(on: boolean): this {
    this.imgSelect.visible = on;
    return this;
  }

  // ---- words

  get enableName(): boolean {
    return this.showsName;
  }

  set enableName(on: boolean) {
    this.showsName = on;
    this.lblName.visible = on;
  }

  setName(text: string, max = 7): this {
    if (!this.showsName) return this;
    return this.setLblText(this.lblName, text.length > max ? `${text.slice(0, max)}...` : text);
  }

  setNameStyle(size = 22, color = '#ffffff', bottom = 0): this {
    this.lblName.width = Number.NaN;
    this.lblName.color = color;
    return this.setNameSize(size).setNameBottom(bottom);
  }

  setNameSize(size = 22): this {
    this.lblName.fontSize = size;
    return this;
  }

  setNameBottom(bottom: number): this {
    this.lblName.bottom = bottom;
    return this;
  }

  setCount(text: string, color = '#ffffff'): this {
    this.lblCount.color = color;
    return this.setLblText(this.lblCount, text);
  }

  /** Nothing for 0. */
  setNum(count: number, color?: string): this {
    return this.setCount(count > 0 ? StrUtil.brief(count, 2) : '', color);
  }

  setLblText(label: Label, text: string, font?: string): this {
    label.text = text;
    label.visible = !!text;
    if (font) label.font = font;
    return this;
  }

  // ---- what few cells show

  /** What was never made need not be hidden. */
  private overlay<T extends Node>(name: string, visible: boolean): T | null {
    if (!visible && !(this as unknown as Record<string, Node | null>)[name]) return null;
    const part = UIUtil.dynamicCreateUI(this, name, this.box) as T | null;
    if (part) part.visible = visible;
    return part;
  }

  showMask(visible: boolean) {
    this.overlay('imgMask', visible);
  }

  showLock1(visible: boolean) {
    this.overlay('imgLock1', visible);
  }

  showWear(visible: boolean) {
    this.overlay('imgWear', visible);
  }

  showSelect(visible: boolean) {
    this.overlay('imgMaskSelect', visible);
  }

  showAdd(visible: boolean, skin?: string) {
    const add = this.overlay<Image>('imgAdd', visible);
    if (add && skin) add.skin = skin;
  }

  showLock(visible: boolean, skin?: string) {
    const lock = this.overlay('imgLock', visible);
    if (lock && skin) (lock.nodes[0] as Image).skin = skin;
  }

  showProg(visible: boolean, have: number, need: number) {
    const bar = this.overlay<ProgressBar>('prog', visible);
    if (!bar || need <= 0) return;
    fitText(bar.findNode('lblProg') as Label, `${StrUtil.brief(have)}/${StrUtil.brief(need)}`, bar.width);
    bar.skin = have >= need ? 'ui/gg/jdt_03_02.png' : 'ui/gg/jdt_03_01.png';
    bar.value = have / need;
  }

  showEquip(item: ItemVO | null, show = true) {
    const gear = show && item ? EquipRefMgr.it.getEquipRef(item.refId) : null;
    const part = this.overlay('boxEquip', !!gear);
    if (!part || !gear) return;
    (part.findNode('imgType') as Image).skin = PathUtil.getGeneralType(gear.generalType);
    (part.findNode('lblStage') as Label).text = StrUtil.format(Lang.x18, gear.steps);
  }

  showRandom(on: boolean) {
    if (on) this.overlay('imgRandom', true);
    else UIUtil.destroyUI(this, 'imgRandom');
  }

  showDebris(on: boolean) {
    if (on) this.overlay('imgDebris', true);
    else UIUtil.destroyUI(this, 'imgDebris');
  }

  // ---- effects

  setQualityAni(quality: number, kind = EQualityAni.Common): this {
    this.motion.setQuality(quality, kind);
    return this;
  }

  firstSaoguang() {
    this.motion.sweepFirst();
  }

  setTweenSaoguang() {
    this.motion.playSweep();
  }

  setTweenBao() {
    this.motion.playBurst();
  }

  setSKReward(on: boolean) {
    this.motion.setGlow(on);
  }

  removeTween() {
    this.motion.hideSweep();
  }

  recycletQualityAni() {
    this.motion.clear();
  }

  // ---- used again

  /** For a list that shows something else in it. */
  init() {
    this.removeRedPoint();
    ResetUIUtil.offEvents(this);
    this.setEmpty();
  }

  private removeRedPoint() {
    this.destroyRPIcon?.();
    this.destroyRPIcon = null;
  }

  setEmpty() {
    for (const name of perishable) UIUtil.destroyUI(this, name);
    this.motion.reset();
    this.removeRedPoint();
    this.setQuality(EQuality.White).setIcon('').setSelected(false).setNameStyle().setCount('').setIconGray(false);
    this.setColor('');
    this.showSelect(false);
    this.anchorX = 0;
    this.anchorY = 0;
    this.size(140, 160);
    this.lblName.text = '';
    this.enableName = false;
  }

  onRecycle() {
    this.removeRedPoint();
    ResetUIUtil.offEvents(this).reset(this);
    this.setEmpty();
    this.dataSource = null;
    this.mouseEnabled = true;
    this.propagation = true;
    this.isOpenGoods = true;
  }

  override destroy() {
    UIUtil.destroyAllComponent(this);
    ObjPool.it.recycleUIObj(this);
  }
}
