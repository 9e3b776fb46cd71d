import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { treasurePath } from '#hero/treasure/RPTreasureCtrl';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import { type TreasureRef, TreasureRefMgr } from '#hero/treasure/TreasureRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { RPMgr } from '#player/redpoint/RPMgr';
import { TreasureItem } from './TreasureItem';

/** All treasures: the player's own first, then the best. */
export class TreasureSub extends SubMediator<mui.ui.treasure.TreasureSubUI> {
  static readonly NAME = 'TreasureSub';
  protected override _atlasNames = [
    'res/atlas/ui/general.atlas',
    ...['bw_bg_01.jpg', 'bw_bg_02.jpg', 'bw_01.png', 'bw_02.png'].map(name => `single/treasure/${name}`),
  ];

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureSubUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.TreasureListRefresh]: () => this.show() };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = TreasureItem;
    list.renderHandler = (cell: TreasureItem, index) => {
      const ref = list.getItem(index) as TreasureRef;
      cell.update(ref);
      RPMgr.removeLastRP(cell, false);
      RPMgr.setNode(cell, treasurePath(ref.refId));
    };
    list.mouseHandler = (event, index) => {
      if (event.type !== 'click') return;
      const refs = list.array as TreasureRef[];
      openWindow('TreasureInfo', { refId: refs[index].refId, refs });
    };
    this.show();
    TweenUtil.listFadeIn(this, list);
  }

  private show() {
    const isOwned = ({ refId }: TreasureRef) => Number(!!TreasureProxy.re.getVO(refId));
    this.view.list.array = TreasureRefMgr.it
      .getTreasureRefs()
      .sort((one, other) => isOwned(other) - isOwned(one) || other.color - one.color || one.refId - other.refId);
  }

  override onClose() {
    for (const cell of this.view.list.cells) RPMgr.removeLastRP(cell, false);
  }
}
