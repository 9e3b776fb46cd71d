import { OnHookProxy } from '#activity/onHook/OnHookProxy';
import { clock } from '#engine/clock';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { HtmlText } from '#engine/text/HtmlText';
import type { Label } from '#engine/text/Label';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { FontMgr } from '#frame/fonts/FontMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { swell } from '../common/swell';

interface Counter extends Node {
  dataSource: ItemVO | null;
  imgBg?: Image;
  imgIcon?: Image;
  imgProg: Image;
  lblNum: HtmlText;
  imgAdd: Node;
  boxCD: Node & { lblCD?: Label };
}

const grounds: Record<number, { skin: string; slice: string }> = {
  1: { skin: 'ui/jgg/jgg_01.png', slice: '4,4,4,4' },
  2: { skin: 'ui/moduleActivity/sjhd_05.png', slice: '6,6,6,6' },
};

/** What the picture and the plus take of a purse with its number in the middle, in pixels. */
const ends = 2 * 38;

const limited: readonly number[] = [EItemRefId.Meat, EItemRefId.Wood, EItemRefId.Gold];

/** How much the player holds of something: with a bar up to what his level can hold, and the time until more grows. */
export class GoodsAddScript extends SMediator<Counter> {
  static override NAME = '#GoodsAddScript';
  /** A name of `EItemRefId`, for a node without a record. */
  itemName = '';
  limitNum?: number;
  showLimit = false;
  /** A tap asks for more instead of telling about the goods. */
  enableAdd = false;
  enableCD = false;
  /** Minutes and seconds alone, within the last hour. */
  miniCD = false;
  enableRefresh = true;
  bgStyle = 1;
  numColor = '#ffffff';
  htmlY = 18;
  htmlCenter = false;
  fixTopCD = true;
  /** What was shown last, and of which goods. */
  private shown = { refId: 0, count: 0 };

  protected override reactions(): Reactions {
    return {
      [NotifyName.ItemRefresh]: ({ refId }) => {
        if (this.enableRefresh && refId === this.item?.refId) this.flush();
      },
      [CmdCode.OnHookBc]: () => this.enableRefresh && this.flush(),
    };
  }

  override onRegister() {
    const { view } = this;
    if (this.fixTopCD) view.boxCD.y = -48;
    view.boxCD.visible = this.enableCD;
    view.on('click', this.onClick, this);
    this.enableAddEvent(this.enableAdd);
    if (view.imgBg) Object.assign(view.imgBg, grounds[this.bgStyle]);
    this.flush();
  }

  override onRemove() {
    this.view.imgAdd.off('click', this.askForMore, this);
    this.stopCD();
    this.htmlCenter = false;
    this.fixTopCD = true;
  }

  private get item(): ItemVO | null {
    return this.view.dataSource ?? null;
  }

  private get held(): number {
    const { item } = this;
    return item ? Math.max(0, item.getBagCount() - (OnHookProxy.re?.getOffered(item.refId) ?? 0)) : 0;
  }

  removeData() {
    this.view.dataSource = null;
  }

  flush() {
    const { view, itemName } = this;
    if (!this.item && itemName)
      view.dataSource = ItemFactory.it.refId2Item(EItemRefId[itemName as keyof typeof EItemRefId]);
    view.visible = !!this.item;
    if (!this.item) return;
    if (view.imgIcon) view.imgIcon.skin = this.item.getIcon();
    this.showBar(this.item);
    this.showAmount(this.item);
    if (!this.enableCD) return;
    this.stopCD();
    clock.loop(1000, this, this.tick);
    this.tick();
  }

  private showBar(item: ItemVO) {
    const { imgProg, imgBg } = this.view;
    imgProg.visible = this.showLimit || limited.includes(item.refId);
    if (!imgProg.visible) return;
    const [held, limit] = [this.held, this.getLimit()];
    const share = held < limit ? held / limit : held > 0 ? 1 : 0;
    imgProg.skin = share < 1 ? 'ui/jgg/jgg_01_01.png' : 'ui/jgg/jgg_01_03.png';
    imgProg.width = (imgBg?.width ?? 0) * share;
  }

  private showAmount(item: ItemVO) {
    const { lblNum } = this.view;
    const unset = Number.NaN;
    const look = { fontSize: 24, color: this.numColor, font: FontMgr.font, stroke: 4, strokeColor: '#000000' };
    Object.assign(lblNum, { wordWrap: false, width: unset, centerX: unset, centerY: unset, y: this.htmlY, ...look });
    const { refId } = item;
    const count = this.held;
    lblNum.innerHTML = `<span style="letter-spacing:0.8px">${StrUtil.brief(count)}</span>`;
    if (this.htmlCenter) this.centre(lblNum);
    if (refId === this.shown.refId && count > this.shown.count) swell(lblNum);
    this.shown = { refId, count };
  }

  /** In the middle, and between picture and plus however long it is. */
  private centre(lblNum: HtmlText) {
    const { width } = this.view;
    const { fontSize, y } = lblNum;
    const room = width - ends;
    if (lblNum.width > room) {
      lblNum.fontSize = Math.floor((fontSize * room) / lblNum.width);
      lblNum.y = y + (fontSize - lblNum.fontSize) / 2;
    }
    lblNum.x = (width - lblNum.width) / 2;
  }

  /** What the player's level can hold, for what has a limit. */
  getLimit(): number {
    if (this.limitNum !== undefined) return this.limitNum;
    const row = PersonalityRefMgr.it.getPlayerLevelRef(C_Player.level);
    const limits = {
      [EItemRefId.Meat]: row?.meatNum,
      [EItemRefId.Wood]: row?.woodNum,
      [EItemRefId.Gold]: row?.blueDiamondNum,
    };
    return limits[(this.item?.refId ?? 0) as keyof typeof limits] ?? 0;
  }

  // ---- the time until more grows

  private tick() {
    const { boxCD } = this.view;
    const held = this.item && ItemProxy.re.getItem(this.item.refId);
    if (!held) return;
    const left = held.attrs.restoreTime - TimeUtil.serverTime;
    boxCD.visible = left > 0 && held.count < this.getLimit();
    if (!boxCD.visible) return this.stopCD();
    const label = boxCD.lblCD ?? (boxCD.findNode('lblCD') as Label);
    label.text = TimeUtil.leftTime(left, this.miniCD && left < TimeUtil.oneHourMs ? 'mm:ss' : undefined);
  }

  stopCD() {
    clock.clear(this, this.tick);
  }

  // ---- taps

  enableAddEvent(on: boolean) {
    const { imgAdd } = this.view;
    this.enableAdd = on;
    imgAdd.visible = on;
    imgAdd.off('click', this.askForMore, this);
    if (on) imgAdd.on('click', this.askForMore, this);
  }

  private askForMore(event: PointerEvent) {
    event.stopPropagation();
    this.sendNotification(NotifyName.GoodsAddScriptClick, this.item);
  }

  private onClick(event: PointerEvent) {
    if (this.enableAdd) this.askForMore(event);
    else showGoodsTip(this.item);
  }
}
