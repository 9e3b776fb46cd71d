import { EFnId } from '#frame/enums/EFnId';
import { ERankShowType } from '#frame/enums/shared';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import type { TabArgs } from '#frame/window/TabArgs';
import { TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RankRefMgr } from '#social/rank/RankRefMgr';
import type { RankTypeRef } from '#social/rank/rankRefs';
import { TabFnItem } from '../fn/TabFnItem';
import { RankSub, ranksOf } from './RankSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    RankMain: Partial<TabArgs> | undefined;
  }
}

/** The lists of ranks, a tab each: of the player's own server, and across servers. */
export class RankMain extends TabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'RankMain';
  static readonly fnId = EFnId.Rank;
  protected override _atlasNames = ['res/atlas/ui/tower.atlas'];
  protected override _isAdjustPanelRight = true;
  /** As they were when it opened. */
  private refs: RankTypeRef[] = [];

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
    this.refs = RankRefMgr.it.getRankTypeRefs(ERankShowType.Rank);
  }

  protected override getSubNameList() {
    return this.refs.map(() => RankSub);
  }

  protected override getSubArgs() {
    return ERankShowType.Rank;
  }

  protected override addTabItems() {
    this.refs.forEach(({ type, icon, name }, index) => {
      const item = TabFnItem.createFromObjPool().init(index, getAsset(icon), name);
      item.varName = `rankType#${type}`;
      item.among = this.refs.length;
      this.addTabItem(item);
    });
  }

  protected override setTabRedPoint(isShown: boolean) {
    this.refs.forEach((ref, index) => {
      if (isShown) RPMgr.setNode(this.tab.items[index], ranksOf(ref));
      else RPMgr.removeNode(ranksOf(ref));
    });
  }
}
