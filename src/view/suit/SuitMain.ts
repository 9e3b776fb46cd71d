import { EFnId } from '#frame/enums/EFnId';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import type { SubMediator } from '#frame/window/SubMediator';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { partsOf, SuitRefMgr, type SuitTypeRef } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TabFnItem } from '../fn/TabFnItem';
import { SuitSub } from './SuitSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SuitMain: undefined;
  }
}

/** The wardrobe: a tab for each suit. */
export class SuitMain extends TabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'SuitMain';
  static readonly fnId = EFnId.Suit;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/suit.atlas'];

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
    // All suits come at once with their parts, so that none is seen changing.
    const parts = this.types.flatMap(({ refId }) =>
      partsOf(refId).map(part => SuitRefMgr.it.getStageRef(refId, part, 0)?.icon ?? 0),
    );
    const pictures = [...this.types.flatMap(({ bg, character }) => [bg, character]), ...parts];
    this._atlasNames.push(...new Set(pictures.map(getAsset).filter(Boolean)));
  }

  private get types(): SuitTypeRef[] {
    return SuitRefMgr.it.getTypeRefs();
  }

  protected getSubNameList(): Record<number, SubClass> {
    return this.types.map(() => SuitSub);
  }

  /** One page serves all suits. */
  protected override onTabChanged(page: SubMediator, index: number) {
    page.args = this.types[index].refId;
  }

  protected override addTabItems() {
    this.types.forEach(({ refId, icon, desc }, index) => {
      const item = TabFnItem.createFromObjPool().init(index, getAsset(icon), desc);
      item.varName = `suitType#${refId}`;
      item.among = this.types.length;
      this.addTabItem(item);
    });
  }

  protected override setTabRedPoint(flag: boolean) {
    this.types.forEach(({ refId }, index) => {
      const path = RPPathMgr.p2(RPPathMgr.prePath(EFnId.Suit), refId);
      const item = this.tab.items[index];
      if (flag) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, false, item);
    });
  }
}
