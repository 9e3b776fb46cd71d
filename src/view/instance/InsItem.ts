import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import type { InsLvRef, InsRef } from '#instance/ins/insRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showRewards } from '../common/showRewards';

const [enough, lacking] = ['#0d6b01', '#b00101'];
/** Where the way in lies: lower while one may sweep. */
const enterPlaces = { alone: 160, below: 178 };

/** One instance of the entrance. */
export class InsItem extends mui.ui.ins.InsItemUI {
  private ref: InsRef | null = null;
  private level: InsLvRef | null = null;

  constructor() {
    super();
    this.btnPlus.on('click', () => this.step(1));
    this.btnSub.on('click', () => this.step(-1));
    this.btnSweep.on('click', this.sweep, this);
    this.btnEnter.on('click', this.enter, this);
  }

  /** Another instance begins at the player's level; the same one stays at the level that he has chosen. */
  update() {
    const ref = this.dataSource as InsRef | undefined;
    if (!ref) return;
    this.setData(ref, this.ref === ref ? this.level : null);
  }

  private levelRow(lv: number): InsLvRef | null {
    return InsRefMgr.it.getInsLvRef(this.ref!.refId, lv);
  }

  setData(ref: InsRef, level: InsLvRef | null = null) {
    this.ref = ref;
    const own = InsProxy.re.getInsLevel(ref.refId);
    this.level = level ?? this.levelRow(own);
    this.img.skin = getAsset(ref.img);
    this.imgName.skin = ref.imgName ? getAsset(ref.imgName) : '';
    this.lblName.text = ref.imgName ? '' : ref.name;
    this.lblLv.text = `Lv.${this.level?.lv ?? 1}`;
    let reason = '';
    const isOpen = ref.fnId <= 0 || FnMgr.it.isOpen(ref.fnId, false, ({ text }) => void (reason = text));
    this.img.gray = !isOpen;
    for (const part of [this.imgLock, this.lblLock]) part.visible = !isOpen;
    for (const part of [this.boxUnlock, this.lblLv, this.boxLevel]) part.visible = isOpen;
    this.lblLock.text = reason;
    if (isOpen && this.level) this.showLevel(this.level, own);
  }

  private showLevel({ lv, preReward }: InsLvRef, own: number) {
    const { cost } = this;
    this.lblCount.visible = this.imgTicket.visible = !!cost;
    const canEnter = !!cost?.isEnough();
    if (cost) {
      this.imgTicket.skin = cost.getIcon();
      this.lblCount.text = `${cost.getBagCount()}/${cost.count}`;
      this.lblCount.color = canEnter ? enough : lacking;
    }
    this.btnSweep.visible = lv > 1 && lv === own;
    this.btnEnter.top = this.btnSweep.visible ? enterPlaces.below : enterPlaces.alone;
    RPMgr.setIcon(canEnter, this.btnEnter);
    const { can } = InsProxy.re.sweepVipInfo;
    this.btnSweep.gray = !can; // a tap tells from when on
    RPMgr.setIcon(canEnter && can, this.btnSweep);
    showRewards(this.listItem, preReward);
    this.btnPlus.visible = lv < own && !!this.levelRow(lv + 1);
    this.btnSub.visible = !!this.levelRow(lv - 1);
  }

  private get cost() {
    return this.ref?.cost ? ItemFactory.it.key2Item(this.ref.cost) : null;
  }

  private step(by: number) {
    const next = this.level && this.levelRow(this.level.lv + by);
    if (next) this.setData(this.ref!, next);
  }

  /** The player is told what he lacks. */
  private get isPayable(): boolean {
    const { cost } = this;
    return !cost || GoodsUtils.goodsCheck(cost);
  }

  private sweep() {
    const { can, vip } = InsProxy.re.sweepVipInfo;
    if (!can) UIUtil.showTips(StrUtil.format('VIP{0}解锁', vip));
    else if (this.isPayable) void spend(this.btnSweep, () => InsProxy.re.sendInsSwitch(this.ref!.refId));
  }

  private enter() {
    const launch = this.level && InsArg.argInsIdLv(this.level.insId, this.level.lv);
    if (!launch || !this.isPayable) return;
    AppFacade.it.sendNotification(NotifyName.MapInsOpen, launch);
    ViewMgr.it.popByName('InsEntranceDialog');
  }
}
