import { Skeleton } from '#engine/animation/Skeleton';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { EItemFnType, EQuality } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { PetAtrVO } from '#hero/pet/PetAtrVO';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetVO } from '#hero/pet/PetVO';
import type { PetRef, PetStageRef } from '#hero/pet/petRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { celebrate, prepare } from '../common/celebrate';
import { countUp } from '../common/countUp';
import { pay } from '../common/pay';
import type { GoodsGrid } from '../goods/GoodsGrid';
import { PetShowAtrItem } from './PetShowAtrItem';

const { pet_debris } = net.CmdItemType;
/** From the first knock to the hole in the shell; ms. */
const hatchTime = 460;
/** The middle of the stage, above the place of the figures. */
const perch = 55;

/** What a quality tab shows; the first one shows all. */
const qualityOf = (tab: number): EQuality => EQuality.Red - tab + 1;

/** All pets: how to wake them, how they grow, and which of them walks with the squad. */
export class PetShowView extends SubMediator<mui.ui.pet.show.PetShowViewUI> {
  static readonly NAME = 'PetShowView';
  /** In the list as it is shown. */
  private selected = 0;
  private items: ItemVO[] = [];
  private skeleton: Skeleton | null = null;
  /** Whom the page showed last, and whether the player had him then. */
  private seen = { refId: 0, isOwned: false };

  init() {
    this.viewComponent = new mui.ui.pet.show.PetShowViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.PetStageUp]: () => {
        const isNew = !this.seen.isOwned;
        this.showList();
        this.showTabRed();
        this.celebrate(isNew);
      },
      [CmdCode.PetSetAppear]: () => this.showList(),
      [NotifyName.ItemRefresh]: (item: ItemVO) => {
        if (!item.isType(pet_debris) && item.ref?.fnType !== EItemFnType.Pet) return;
        this.showTabRed();
        this.view.listPet.refresh();
        this.showCost(); // more of them may have been bought in a window above this one
      },
    };
  }

  onInitUI() {
    const { view } = this;
    prepare(PetShowView.NAME, 'hatch', 'level');
    view.listPet.enableHScroll(view.btnRight, view.btnLeft);
    view.listPet.renderHandler = (cell: GoodsGrid, index) => this.showPet(cell, index);
    view.listPet.mouseHandler = ({ type }, index) => type === 'click' && this.choose(index);
    view.listAtr.itemRender = PetShowAtrItem;
    view.listAtr.renderHandler = (row: PetShowAtrItem, index) => row.setData(view.listAtr.getItem(index));
    for (const button of [view.btnAct, view.btnStage]) button.on('click', () => this.raise(button));
    view.btnXd.on('click', () => this.follow(this.item.refId));
    view.btnQx.on('click', () => this.follow(0));
    view.uiSkill.on('click', () => this.tellSkill());
    view.boxPlayer.on('click', () => this.skeleton?.play('move', false, () => this.skeleton?.play('idle')));
    view.tab1.selectHandler = () => this.chooseQuality();
    view.tab1.selectedIndex = 0;
    this.showTabRed();
  }

  override byTabChanged() {
    this.updateCurSelectPet();
  }

  // ---- whom the page shows

  private get item(): ItemVO {
    return this.items[this.selected];
  }

  private get ref(): PetRef {
    return PetRefMgr.it.getPetRef(this.item.refId)!;
  }

  /** Null for one that the player does not have. */
  private get pet(): PetVO | null {
    return PetProxy.re.getPetInfoVO().getPetVO(this.item.refId);
  }

  /** The next stage, or the last one. */
  private get row(): PetStageRef | null {
    return this.pet ? this.pet.getCurStageRef() : PetRefMgr.it.getPetStageRef(this.item.refId, 1);
  }

  // ---- the list

  /** Whoever can be woken comes first. */
  private chooseQuality() {
    const { selectedIndex } = this.view.tab1;
    const all = PetRefMgr.it.getPetItemVOs();
    this.items = selectedIndex > 0 ? all.filter(item => item.getQuality() === qualityOf(selectedIndex)) : all;
    const info = PetProxy.re.getPetInfoVO();
    this.selected = Math.max(
      0,
      this.items.findIndex(item => !info.getPetVO(item.refId) && item.getBagCount() > 0),
    );
    this.showList();
    this.view.listPet.scrollTo(Math.max(0, this.selected - 1));
  }

  private choose(index: number) {
    this.selected = index;
    this.showList();
  }

  private showList() {
    this.view.listPet.array = this.items;
    this.updateCurSelectPet();
  }

  private showPet(cell: GoodsGrid, index: number) {
    const item = this.items[index];
    const isOwned = !!PetProxy.re.getPetInfoVO().getPetVO(item.refId);
    cell.enableName = true;
    GoodsUtils.regVOCtrlScript(cell, item);
    cell.setSelected(index === this.selected);
    cell.setIconGray(!isOwned);
    cell.showLock1(!isOwned);
    RPMgr.setIcon(PetProxy.re.getAllRed(item), cell);
  }

  private showTabRed() {
    const callers = PetRefMgr.it.getPetItemVOs().filter(item => PetProxy.re.getAllRed(item));
    this.view.tab1.items.forEach((tab, index) => {
      RPMgr.setIcon(
        callers.some(item => !index || item.getQuality() === qualityOf(index)),
        tab,
      );
    });
  }

  // ---- the chosen pet

  private updateCurSelectPet() {
    const { view, pet, ref, row } = this;
    const info = PetProxy.re.getPetInfoVO();
    view.lbName.text = ref.name;
    view.btnAct.visible = !pet;
    view.btnStage.visible = !!pet;
    view.btnQx.visible = !!pet && info.getAppearId() === ref.refId;
    view.btnXd.visible = !!pet && !view.btnQx.visible;
    view.uiSkill.setData(PetRefMgr.it.getPetSkillStageRefs(ref.skillRefId)[0]);
    const power = pet ? AttrUtil.getPropPower(AttrUtil.getPropByStr(pet.getPetStageRef()?.attrs)) : 0;
    countUp(view.uiPower.lbFight, power, this.seen.refId === ref.refId);
    this.seen = { refId: ref.refId, isOwned: !!pet };
    view.listAtr.array = PetAtrVO.listOf(pet?.getPetStageRef()?.attrs, row?.attrs, !!pet && !pet.getNextPetStageRef());
    this.showCost();
    this.showSkeleton(ref.spineId);
  }

  private showCost() {
    const { view, pet, item, row } = this;
    GoodsUtils.regVOCtrlScript(view.uiCurPet, item, true);
    const cost = ItemFactory.it.key2Item(row?.cost);
    const isEnough = !!cost && cost.getBagCount() >= cost.count;
    view.uiCurPet.setCount(cost ? `${cost.getBagCount()}/${cost.count}` : '', isEnough ? '#3fdd20' : '#ff4747');
    RPMgr.setIcon(!!pet?.getNextPetStageRef() && isEnough, view.btnStage);
    RPMgr.setIcon(!pet && item.getBagCount() > 0, view.btnAct);
  }

  private showSkeleton(spineId: number) {
    const style = SpineStyleRefMgr.it.getRef(spineId);
    if (!style) return;
    if (!this.skeleton) this.view.boxPlayer.addChild((this.skeleton = new Skeleton()));
    const { skeleton } = this;
    const [scale, x, y] = StrUtil.split2Float(style.transform3, '_');
    skeleton.scale.set(scale * style.scale);
    skeleton.position.set(x, y);
    AniMgr.it.changeSpine(skeleton, getAsset(style.name), PetShowView.NAME, () => skeleton.play('idle'));
  }

  /** One that is new breaks out of the shell: until it bursts, there is only the egg. */
  private celebrate(isNew: boolean) {
    const { skeleton } = this;
    if (!skeleton) return;
    const { x, y, scaleX, scaleY } = skeleton;
    celebrate(this.view.boxPlayer, isNew ? 'hatch' : 'level', x, y - perch);
    if (!isNew) return;
    skeleton.scale.set(0);
    tween(skeleton, { scaleX, scaleY }, 260, { ease: backOut, delay: hatchTime, replace: true });
  }

  // ---- what can be done

  private raise(button: unknown) {
    const { pet, item, row } = this;
    if (pet && !pet.getNextPetStageRef()) return UIUtil.showTips(Lang.x88);
    void pay(button, row?.cost, () => PetProxy.re.sendPetStageUp(item.refId));
  }

  private follow(refId: number) {
    void spend([this.view.btnXd, this.view.btnQx], () => PetProxy.re.sendPetSetAppear(refId));
  }

  private tellSkill() {
    const { x, y } = this.view.uiSkill.getImgStagePos();
    this.sendNotification(NotifyName.PetTips, [this.ref, x, y, () => {}]);
  }
}
