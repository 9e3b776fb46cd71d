import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { pay } from '../common/pay';
import type { SelectList } from '../common/SelectList';
import { showAttributes } from '../common/showAttributes';
import { GoodsGrid } from '../goods/GoodsGrid';

const mostStars = 10;

/** The reins that all mounts share: what is fed to them strengthens everybody who fights. */
export class MountRein extends SubMediator<mui.ui.mount.MountReinUI> {
  static readonly NAME = 'MountRein';
  protected override _isEventSwitch = true;
  /** One piece of what is chosen. */
  private chosen: ItemVO | null = null;

  init() {
    this.viewComponent = new mui.ui.mount.MountReinUI();
  }

  protected override reactions(): Reactions {
    const grown = () => {
      this.showStage();
      this.updateCost();
    };
    return {
      [CmdCode.MountStageUp]: grown,
      [CmdCode.MountStageBc]: grown,
      [NotifyName.ItemRefresh]: ({ refId }) => {
        if (refId === EItemRefId.MountReinExp) grown();
      },
    };
  }

  private get list(): SelectList {
    return this.view.listCost;
  }

  onInitUI() {
    const { list } = this;
    const { btnUp, btnAuto } = this.view;
    list.singleSelectEnable = true;
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid) => void GoodsUtils.regCtrlScript(cell, false, true);
    list.mouseHandler = ({ type }, index) => {
      if (type === 'click') this.tap(index);
    };
    btnUp.on('click', () => this.feed(1));
    btnAuto.on('click', () => this.feed(this.chosen?.getBagCount() ?? 0));
    this.showStage();
    this.updateCost();
  }

  private showStage() {
    const { view } = this;
    const ref = MountRefMgr.it.getStageRef(MountProxy.re.getMountStage());
    if (!ref) return;
    const [done, span] = [
      ItemProxy.re.getCount(EItemRefId.MountReinExp) - ref.startExp,
      Math.max(1, ref.endExp - ref.startExp),
    ];
    const attributes = AttrUtil.getPropByStr(ref.attrs);
    view.lblName.text = ref.name;
    view.imgSK.skin = getAsset(ref.icon);
    view.lblStage.text = StrUtil.format('{0}阶', ref.stageLv);
    UIUtil.showStar(view.uiStar, ref.star, mostStars);
    view.prog.value = Math.min(1, done / span);
    view.lblProg.text = `${done}/${span}`;
    view.uiPower.lbFight.text = StrUtil.brief(Math.floor(AttrUtil.getPropPower(attributes)));
    showAttributes(view.listCur, AttrUtil.getPropDescArr2(attributes));
  }

  // ---- what is fed

  /** The choice stays; the first one is something that is held. */
  private updateCost() {
    const items = MountRefMgr.it.getStageItemRefs().map(({ refId }) => ItemFactory.it.ref2Item(refId, 1));
    const held = items.findIndex(item => item.getBagCount() > 0);
    const before = this.list.selectedIndex;
    this.list.array = items;
    this.choose(before >= 0 ? before : Math.max(0, held));
  }

  private tap(index: number) {
    if (index === this.list.selectedIndex) showGoodsTip(this.list.getItem(index));
    else this.choose(index);
  }

  private choose(index: number) {
    const { btnUp, btnAuto } = this.view;
    this.list.selectedIndex = index;
    this.chosen = this.list.getItem(index);
    const canFeed = MountProxy.re.canReinGrow() && !!this.chosen?.isEnough();
    for (const button of [btnUp, btnAuto]) RPMgr.setIcon(canFeed, button);
  }

  private feed(count: number) {
    const { btnUp, btnAuto } = this.view;
    const { chosen } = this;
    if (chosen) void pay([btnUp, btnAuto], chosen, () => MountProxy.re.sendMountStageUp(chosen.refId, count));
  }
}
