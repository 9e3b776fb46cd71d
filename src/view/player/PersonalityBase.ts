import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { EPersonalityType } from '#frame/enums/shared';
import { type PersonalityRef, PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { isHeld } from '#items/item/isHeld';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { looksOf } from '#player/player/RPPersonalityCtrl';
import { wornIn } from '#player/player/wornIn';
import { RPMgr } from '#player/redpoint/RPMgr';
import { countDown } from '../common/countDown';

type PageView = mui.ui.player.PersonalityHeadUI | mui.ui.player.PersonalityTitleUI;

/** A look in the list. */
export interface LookCell extends Node {
  imgSelect: Node;
  imgLock: Node;
  imgWorn: Node;
}

const isOwned = ({ refId }: PersonalityRef) => !!PlayerProxy.re.getPersonalityInfo(refId);
const canOpen = (ref: PersonalityRef) => !isOwned(ref) && isHeld(ref.cost);

/** What can be opened now comes first, then what he has, then the rest. */
const place = (ref: PersonalityRef) => (canOpen(ref) ? 0 : isOwned(ref) ? 1 : 2);

/** One kind of looks: the chosen one large, with what it gives; all others below, and what can be done with it. */
export abstract class PersonalityBase<V extends PageView, C extends LookCell> extends SubMediator<V> {
  protected abstract readonly kind: EPersonalityType;
  private chosen: PersonalityRef | null = null;
  private bound: string[] = [];

  protected abstract showPreview(ref: PersonalityRef): void;
  /** Grey unless it can be worn now. */
  protected abstract showCell(cell: C, ref: PersonalityRef, isActive: boolean): void;

  protected override reactions(): Reactions {
    const redraw = () => {
      this.list.refresh();
      this.showChosen();
    };
    const refill = () => this.fill();
    return {
      [CmdCode.PersonalityUse]: redraw,
      [CmdCode.PersonalityActive]: redraw,
      [CmdCode.PersonalityChangeBc]: refill,
      [CmdCode.PersonalityActiveBc]: refill,
    };
  }

  private get list(): List {
    return this.view.list;
  }

  private get wornId(): number {
    const field = wornIn[this.kind];
    return (field && C_Player.personality?.[field]) ?? 0;
  }

  onInitUI() {
    const { btnActivity, btnGoto } = this.view;
    this.list.renderHandler = (cell, index) => this.drawCell(cell as C, this.list.getItem(index));
    this.list.selectEnable = true;
    this.list.selectHandler = index => this.choose(this.list.getItem(index));
    this.list.visible = false;
    btnActivity.on('click', () => this.act());
    btnGoto.on('click', () => this.tellGoods());
    this.fill();
  }

  private fill() {
    const refs = PersonalityRefMgr.it.getRefsByType(this.kind);
    refs.sort((one, other) => place(one) - place(other) || one.refId - other.refId);
    this.list.array = refs;
    const index = Math.max(
      0,
      refs.findIndex(({ refId }) => refId === this.wornId),
    );
    clock.frameOnce(3, this, () => void (this.list.visible = true));
    this.list.selectedIndex = -1;
    this.list.selectedIndex = index;
  }

  private drawCell(cell: C, ref: PersonalityRef) {
    const path = looksOf(this.kind, ref.refId);
    if (!this.bound.includes(path)) this.bound.push(path);
    RPMgr.removeLastRP(cell, false);
    RPMgr.setNode(cell, path);
    cell.imgLock.visible = !isOwned(ref);
    cell.imgWorn.visible = ref.refId === this.wornId;
    this.showCell(cell, ref, PlayerProxy.re.isAction(ref.refId));
  }

  private choose(ref: PersonalityRef | undefined) {
    if (!ref) return;
    this.chosen = ref;
    this.showChosen();
    PlayerProxy.re.seePersonality(ref.refId);
  }

  private showChosen() {
    if (!this.chosen) return;
    this.showTop(this.chosen);
    this.showFoot(this.chosen);
  }

  private showTop(ref: PersonalityRef) {
    const { labPeriodTime, labGet, lblName, lblAttr } = this.view;
    const info = PlayerProxy.re.getPersonalityInfo(ref.refId);
    const isCounting = !!info && ref.effectSecond > 0;
    countDown(labPeriodTime, isCounting ? info.endTime : null, { ended: '' });
    if (!isCounting) labPeriodTime.text = ref.effectSecond ? TimeUtil.leftDay(ref.effectSecond * 1000, 'D天') : '永久';
    labGet.visible = !!info;
    lblName.text = ref.name;
    const gains = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs));
    lblAttr.text = gains.map(([name, value]) => `${name} ${value}`).join('\n') || '无';
    this.showPreview(ref);
  }

  private showFoot(ref: PersonalityRef) {
    const { btnActivity, btnGoto, lblLock, imgWear } = this.view;
    const isOwn = isOwned(ref);
    const isWorn = ref.refId === this.wornId;
    const isReady = canOpen(ref);
    imgWear.visible = isOwn && isWorn;
    btnActivity.visible = isOwn ? !isWorn : isReady;
    btnActivity.label = isOwn ? '穿戴' : '激活';
    RPMgr.setIcon(isReady, btnActivity);
    lblLock.text = ref.desc;
    lblLock.visible = !isOwn && !isReady;
    btnGoto.visible = lblLock.visible && !!ref.cost;
  }

  private act() {
    const { chosen, view } = this;
    if (!chosen) return;
    const { refId } = chosen;
    if (isOwned(chosen)) void spend(view.btnActivity, () => PlayerProxy.re.sendPersonalityUse(this.kind, refId));
    else if (canOpen(chosen)) void spend(view.btnActivity, () => PlayerProxy.re.sendPersonalityActive(refId));
    else this.tellGoods();
  }

  private tellGoods() {
    showGoodsTip(ItemFactory.it.key2Item(this.chosen?.cost));
  }

  override onClose() {
    for (const path of this.bound) RPMgr.removeNode(path);
  }
}
