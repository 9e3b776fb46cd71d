import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { MountPropUtils } from '#hero/mount/MountPropUtils';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { MountVO } from '#hero/mount/MountVO';
import type { MountRef } from '#hero/mount/mountRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { celebrate, prepare, type Step } from '../common/celebrate';
import { countUp } from '../common/countUp';
import { pay } from '../common/pay';
import { showAttributes } from '../common/showAttributes';
import { showCost } from '../common/showCost';
import { MountModelScript } from './MountModelScript';
import { MountSkillItem } from './MountSkillItem';

type Shown = [refId: number, rows: readonly MountRef[]];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** A mount, and those that the arrows lead to. */
    MountInfo: Shown;
  }
}

/** The figure's place is twice as large as others. */
const lightSize = 0.6;

enum Tab {
  Level,
  Star,
}

/** One mount: who rides it, what it can do, and how it grows. One that the player lacks is shown in full growth. */
export class MountInfo extends BaseMediator<mui.ui.mount.MountInfoUI, Shown> {
  static readonly NAME = 'MountInfo';
  override readonly tellsPower = true;
  private mount = new MountVO();

  init() {
    this.viewComponent = new mui.ui.mount.MountInfoUI();
  }

  protected override reactions(): Reactions {
    const grown = (step: Step) => () => {
      this.showTab();
      this.showSkills();
      this.showPower(true);
      this.celebrate(step);
    };
    const saddled = () => {
      this.showRider();
      this.showModel();
    };
    return {
      [CmdCode.MountUse]: () => this.showRide(),
      [CmdCode.MountLevelUp]: grown('level'),
      [CmdCode.MountStarUp]: grown('star'),
      [CmdCode.MountActive]: () => this.begin(),
      [CmdCode.MountUp]: saddled,
      [CmdCode.MountDown]: saddled,
    };
  }

  onInitUI() {
    const { view } = this;
    prepare(this.mediatorName, 'level', 'star', 'saddle');
    view.imgLeft.on('click', () => this.turn(-1));
    view.imgRight.on('click', () => this.turn(1));
    view.uiGeneral.on('click', () => openWindow('MountSelectGeneral', this.mount));
    view.btnRide.on('click', () => this.ride());
    view.btnAction.on('click', () => this.wake());
    view.btnLevel.on('click', () => this.rise(view.btnLevel, this.mount.getNextLevelRef(), 'sendMountLevelUp'));
    view.btnStar.on('click', () => this.rise(view.btnStar, this.mount.getNextStarRef(), 'sendMountStarUp'));
    view.listSkill.itemRender = MountSkillItem;
    view.listSkill.renderHandler = (cell: MountSkillItem) => cell.update(this.mount);
    view.tab1.selectHandler = index => {
      if (index >= 0) this.showTab();
    };
    this.rebuild();
    this.bindPoints();
  }

  private get refId(): number {
    return this._args[0];
  }

  private get isOwned(): boolean {
    return !!MountProxy.re.getMountVO(this.refId);
  }

  /** Everything, beginning with the levels. */
  private rebuild(isNew = false) {
    this.mount = MountProxy.re.getMountVO(this.refId) ?? fullyGrown(this.refId);
    this.view.tab1.selectedIndex = -1;
    this.showHead();
    this.showModel();
    this.showPower(isNew);
    this.showRider();
    this.showRide();
    this.showWake();
    this.showSkills();
    this.view.tab1.selectedIndex = Tab.Level;
  }

  private turn(step: 1 | -1) {
    const [refId, rows] = this._args;
    const index = rows.findIndex(ref => ref.refId === refId);
    this.releasePoints();
    this._args = [rows[(index + step + rows.length) % rows.length].refId, rows];
    this.rebuild();
    this.bindPoints();
  }

  // ---- who it is

  private showHead() {
    const ref = MountRefMgr.it.getMountRef(this.refId);
    this.view.lblName.text = ref?.name ?? '';
    this.view.imgQuality.skin = `ui/general/js_05_0${(ref?.order ?? 3) - 1}.png`;
  }

  private showModel() {
    UIUtil.regScript(this.view.imgSK, MountModelScript)!.flush(this.refId, this.mount.generalId);
  }

  private showPower(grown = false) {
    countUp(this.view.uiPower.lbFight, MountPropUtils.getMountPower(this.refId, this.mount) ?? 0, grown);
  }

  /** What it could become has been seen; now it begins, and its power with it. */
  private begin() {
    countUp(this.view.uiPower.lbFight, 0, false);
    this.rebuild(true);
    this.celebrate('saddle');
  }

  private celebrate(step: Step) {
    celebrate(this.view.imgSK, step, 0, 0, lightSize);
  }

  private showSkills() {
    this.view.listSkill.array = (this.mount.getRef()?.skills ?? '').split('#').filter(Boolean).map(Number);
  }

  // ---- the rider

  private showRider() {
    const { uiGeneral } = this.view;
    const { generalId } = this.mount;
    uiGeneral.visible = this.isOwned;
    GoodsUtils.regVOCtrlScript(uiGeneral, generalId ? ItemFactory.it.refId2Item(generalId) : null);
    if (generalId) return;
    uiGeneral.setQualitySkin('ui/itemBox/djk_zhanwei.png').showAdd(true);
  }

  private showRide() {
    const { btnRide } = this.view;
    const { generalId, use } = this.mount;
    btnRide.visible = this.isOwned && generalId > 0;
    btnRide.label = use ? '卸下' : '骑乘';
    btnRide.skin = `ui/gg/button-${use ? 'blue' : 'gold'}-small.png`;
  }

  private ride() {
    const { generalId } = this.mount;
    if (generalId) void spend(this.view.btnRide, () => MountProxy.re.sendMountUse(generalId));
  }

  // ---- growth

  private showWake() {
    const { boxAction, btnAction, boxSeek, wakeCost } = this.view;
    const cost = this.isOwned ? undefined : this.mount.getRef()?.cost;
    const canWake = !!ItemFactory.it.key2Item(cost)?.isEnough();
    boxAction.visible = canWake;
    boxSeek.visible = !!cost && !canWake;
    showCost(wakeCost, cost ?? null);
    RPMgr.setIcon(canWake, btnAction);
  }

  private wake() {
    const { refId } = this;
    void pay(this.view.btnAction, this.mount.getRef()?.cost, () => MountProxy.re.sendMountActive(refId));
  }

  private rise(button: object, next: { cost: string } | undefined, request: 'sendMountLevelUp' | 'sendMountStarUp') {
    const { refId } = this;
    if (next) void pay(button, next.cost, () => MountProxy.re[request](refId));
  }

  private showTab() {
    const { view, mount } = this;
    const isLevel = view.tab1.selectedIndex !== Tab.Star;
    const now = isLevel ? mount.getLevelRef() : mount.getStarRef();
    const next = this.isOwned ? (isLevel ? mount.getNextLevelRef() : mount.getNextStarRef()) : undefined;
    const rowsOf = (row?: { attrs: string }) => AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(row?.attrs));
    view.lblPreview.visible = !this.isOwned;
    view.lblLevel.text = StrUtil.format('{0}级', mount.level);
    UIUtil.showStar(view.uiStar, mount.star);
    showAttributes(view.listCur, rowsOf(now));
    showAttributes(view.listNext, rowsOf(next));
    view.listNext.visible = view.imgArrow.visible = !!next;
    // Without a next step there is room for two columns.
    const { width } = view.listNext;
    view.listCur.repeatX = next ? 1 : 2;
    view.listCur.width = next ? width : 2 * width + view.listCur.spaceX;
    view.listCur.centerX = next ? Number.NaN : 0;
    view.listCur.y = next ? 80 : 120;
    if (next) view.listCur.x = 26;
    view.boxLevel.visible = isLevel && !!next;
    view.boxStar.visible = !isLevel && !!next;
    showCost(view.levelCost, isLevel ? next?.cost : null, view.btnLevel);
    showCost(view.starCost, isLevel ? null : next?.cost, view.btnStar);
  }

  // ---- red points

  private get points() {
    const { tab1, uiGeneral } = this.view;
    const path = RPPathMgr.p2(RPPathMgr.prePath(EFnId.MountList), this.refId);
    const parts = { Level: tab1.items[Tab.Level], Star: tab1.items[Tab.Star], General: uiGeneral };
    return Object.entries(parts).map(([part, node]) => ({ node, path: RPPathMgr.p2(path, part) }));
  }

  private bindPoints() {
    for (const { node, path } of this.points) RPMgr.setNode(node, path);
  }

  private releasePoints() {
    for (const { node, path } of this.points) RPMgr.removeNode(path, false, node);
  }

  override onClose() {
    this.releasePoints();
    this.sendNotification(NotifyName.MountListRefresh);
  }
}

function fullyGrown(refId: number): MountVO {
  const mount = new MountVO();
  mount.refId = refId;
  mount.setMaxLevel();
  mount.setMaxStar();
  return mount;
}
