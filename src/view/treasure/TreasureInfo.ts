import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import type { SubMediator } from '#frame/window/SubMediator';
import type { TabArgs } from '#frame/window/TabArgs';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { treasureMaterialPath, treasureStarPath } from '#hero/treasure/RPTreasureCtrl';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import { type TreasureRef, TreasureRefMgr } from '#hero/treasure/TreasureRefMgr';
import { TreasureVO } from '#hero/treasure/TreasureVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { TreasureAssociated } from './TreasureAssociated';
import { TreasureAttr } from './TreasureAttr';
import { TreasureMaterial } from './TreasureMaterial';

interface Opening {
  refId: number;
  /** Those among whom the arrows lead. */
  refs: readonly TreasureRef[];
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TreasureInfo: Opening;
  }
}

const materials = 2;

/** A treasure that the player does not have, as it may become. */
const preview = (refId: number) => Object.assign(new TreasureVO(), { refId }).setMaxStar();

/** One treasure: its stars, its heroes, and what it likes. */
export class TreasureInfo extends TabMediator<mui.ui.treasure.TreasureInfoUI> {
  static readonly NAME = 'TreasureInfo';
  private refId = 0;
  private refs: readonly TreasureRef[] = [];

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureInfoUI();
  }

  protected override dealArgs(value: unknown): TabArgs {
    return super.dealArgs({ data: value });
  }

  protected getSubNameList(): Record<number, SubClass> {
    return [TreasureAttr, TreasureAssociated, TreasureMaterial];
  }

  protected override reactions(): Reactions {
    const refresh = () => this.showGrowth();
    return { [CmdCode.TreasureStarUp]: refresh, [CmdCode.TreasureMaterial]: refresh };
  }

  override onInitUI() {
    const { refId, refs } = this.tabArgs.data as Opening;
    Object.assign(this, { refId, refs });
    this.view.imgLeft.on('click', () => this.turn(-1));
    this.view.imgRight.on('click', () => this.turn(1));
    this.show();
    super.onInitUI();
  }

  protected override getSubArgs(): unknown {
    return this.refId;
  }

  protected override onTabChanged(page: SubMediator) {
    page.args = this.refId;
  }

  /** To the next one; from the last to the first. */
  private turn(step: number) {
    const { refs, refId } = this;
    const index = refs.findIndex(ref => ref.refId === refId);
    this.setTabRedPoint(false);
    this.refId = refs[(index + step + refs.length) % refs.length].refId;
    this.show();
    this.setTabRedPoint(true);
    this.sendNotification(NotifyName.TreasureSwitch, this.refId);
    if (!this.tab.items[this.selectedIndex].visible) this.tab.selectedIndex = 0;
  }

  private show() {
    const { view } = this;
    const { name, icon, color } = TreasureRefMgr.it.getTreasureRef(this.refId)!;
    view.imgIcon.skin = getAsset(icon);
    view.lblName.text = name;
    view.imgRank.skin = `ui/general/js_05_0${color - 1}.png`;
    this.showGrowth();
  }

  private showGrowth() {
    const treasure = TreasureProxy.re.getVO(this.refId);
    this.view.lblPower.text = StrUtil.brief((treasure ?? preview(this.refId)).getPower());
    this.tab.items[materials].visible = !!treasure;
  }

  protected override setTabRedPoint(flag: boolean) {
    const [star, , food] = this.tab.items;
    for (const [item, path] of [
      [star, treasureStarPath(this.refId)],
      [food, treasureMaterialPath(this.refId)],
    ] as const) {
      if (flag) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, false, item);
    }
  }

  override onClose() {
    super.onClose();
    this.sendNotification(NotifyName.TreasureListRefresh);
  }
}
