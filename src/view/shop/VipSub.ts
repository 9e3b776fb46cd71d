import { stage } from '#engine/Stage';
import { HtmlText } from '#engine/text/HtmlText';
import { tween } from '#engine/tween/Tween';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { BtnText } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { VipProxy } from '#shop/vip/VipProxy';
import { type VipDescRef, VipRefMgr } from '#shop/vip/VipRefMgr';
import { showRewards } from '../common/showRewards';
import { htmlLook, VipDescItem } from './VipDescItem';

/** The player's VIP level, and what each level brings and sells, one at a time. */
export class VipSub extends SubMediator<mui.ui.shop.vip.VipSubUI> {
  static readonly NAME = 'VipSubUI';
  private chosen = 0;

  init() {
    this.viewComponent = new mui.ui.shop.vip.VipSubUI();
  }

  onInitUI() {
    const { listVipDesc, btnLeft, btnRight, btnPur } = this.view;
    listVipDesc.itemRender = VipDescItem;
    listVipDesc.itemSize = heightOf;
    listVipDesc.renderHandler = (cell: VipDescItem, index) => cell.setData(listVipDesc.getItem(index), index);
    btnLeft.on('click', () => this.choose(this.chosen - 1));
    btnRight.on('click', () => this.choose(this.chosen + 1));
    btnPur.on('click', () => this.buy());
    this.updateLevel();
    this.choose(C_Player.vipLevel);
  }

  protected override reactions(): Reactions {
    const update = () => {
      this.updateLevel();
      this.choose(this.chosen);
    };
    return {
      [CmdCode.VipChallengeCountInfo]: update,
      [CmdCode.VipReward]: update,
      [CmdCode.PlayerInfoBc]: update,
      [CmdCode.PaySuccessBc]: update,
    };
  }

  override byTabChanged() {
    const { imgbg1, imgbg2 } = this.view;
    imgbg1.x = imgbg2.x = stage.width;
    const middle = (this.view.width - imgbg1.width) / 2;
    tween(imgbg1, { x: middle }, 150, { replace: true });
    tween(imgbg2, { x: middle }, 150, { replace: true, delay: 20 });
  }

  private updateLevel() {
    const { lbVip, proVip, lbVipNum, lbNext } = this.view;
    const { vipLevel } = C_Player;
    const held = ItemProxy.re.getCount(EItemRefId.VipExp);
    const need = VipRefMgr.it.getVipNextLevelRef(vipLevel)?.vipScore ?? 0;
    const isHighest = vipLevel >= VipRefMgr.it.getMaxLevel();
    lbVip.text = vipLevel;
    proVip.value = need ? Math.min(1, held / need) : 1;
    lbVipNum.text = `${held}/${need}`;
    lbNext.text = isHighest
      ? StrUtil.format('已是最高VIP等级')
      : StrUtil.format('再得{0}点VIP经验升到VIP{1}', Math.max(0, need - held), vipLevel + 1);
  }

  private choose(level: number) {
    const highest = VipRefMgr.it.getMaxLevel();
    this.chosen = Math.max(0, Math.min(highest, level));
    const { chosen, view } = this;
    view.lbVipTq.text = StrUtil.format('VIP{0}专属特权', chosen);
    view.lbVipGift.text = StrUtil.format('VIP{0}专属礼包', chosen);
    view.btnLeft.visible = chosen > 0;
    view.btnRight.visible = chosen < highest;
    view.listVipDesc.array = VipRefMgr.it.getVipDescRefArray(chosen);
    this.showGift();
  }

  private get cost() {
    return ItemFactory.it.key2Items(VipRefMgr.it.getVipLevelRef(this.chosen)?.cost)[0] ?? null;
  }

  private showGift() {
    const { listItem, imgVipItem, lbVipPurNum, btnPur, imgPur, lbNotLock } = this.view;
    const { chosen, cost } = this;
    const isReached = C_Player.vipLevel >= chosen;
    const isTaken = VipProxy.re.rewardVipRefIds.includes(chosen);
    showRewards(listItem, VipRefMgr.it.getVipLevelRef(chosen)?.vipGift ?? '');
    imgVipItem.visible = !!cost;
    if (cost) imgVipItem.skin = cost.getIcon();
    lbVipPurNum.text = cost ? cost.count : StrUtil.format('免费');
    btnPur.visible = isReached && !isTaken;
    btnPur.label = cost ? '购买' : BtnText.Receive;
    RPMgr.setIcon(VipProxy.re.getCanReceiveIds().includes(chosen), btnPur);
    imgPur.visible = isReached && isTaken;
    lbNotLock.visible = !isReached;
  }

  /** A level without a cost gives its gift away. */
  private buy() {
    const { chosen, cost } = this;
    if (chosen > C_Player.vipLevel || (cost && !GoodsUtils.goodsCheck(cost))) return;
    void spend(this.view.btnPur, () => VipProxy.re.sendVipReward(chosen));
  }
}

let measure: HtmlText | null = null;

/** Rows are as high as their text. */
function heightOf({ desc }: VipDescRef): number {
  measure ??= Object.assign(new HtmlText(), htmlLook);
  measure.innerHTML = desc;
  return Math.max(56, measure.height + 22);
}
