import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { Box } from '#engine/controls/Box';
import type { List } from '#engine/controls/List';
import type { Panel } from '#engine/controls/Panel';
import type { View } from '#engine/scene/View';
import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { GoodsGrid } from './GoodsGrid';

export interface RewardView extends View {
  list: List;
  /** Shows the list column by column. */
  panel: Panel;
  /** Holds the title. */
  box: Box;
}

const pause = 200;
const columnTime = 80;
const tallest = 322;
/** Few prizes are shown larger. */
const large = 1.25;
/** Of a goods cell; bursts reach a little over it. */
const [cellHeight, reach] = [160, 14];

/** The show of received items: a title, a pause, then column by column, where each cell bursts once. */
export abstract class ARewardDialog<V extends RewardView = RewardView, A = unknown> extends BaseMediator<V, A> {
  private title: Skeleton | null = null;
  /** As the scene has them. More than two rows stand closer together, so that ten prizes are seen at once. */
  private columns: number | null = null;
  /** Places whose cells have burst in this show. */
  private readonly burst = new Set<number>();

  protected show(items: ItemVO[]) {
    const { list } = this.view;
    clock.clearAll(this);
    this.burst.clear();
    list.itemRender = GoodsGrid;
    list.renderHandler = (cell: GoodsGrid, index) => this.renderCell(cell, index);
    list.array = [];
    this.fit(items.length);
    this.playTitle();
    SoundMgr.it.playSound('reward');
    clock.once(pause, this, this.showItems, items);
    this.repeat();
  }

  /** A show has begun. */
  protected repeat() {}

  private playTitle() {
    this.title ??= this.view.box.addChild(Object.assign(new Skeleton(), { y: 220 }));
    const play = (title: Skeleton) => title.play(0, false);
    AniMgr.it.changeSpine(this.title, 'spine/reward/ui_gxhd.sk', 'ARewardDialog', play);
  }

  /** The window is as high as its rows. */
  private fit(count: number) {
    const { list, panel } = this.view;
    this.columns ??= list.repeatX;
    const isCrowd = count > 2 * this.columns;
    list.repeatX = this.columns + (isCrowd ? 1 : 0);
    list.scale.set(this.columns / list.repeatX);
    const rows = Math.ceil(count / list.repeatX);
    const height = Math.min(tallest, rows * (cellHeight + list.spaceY) - list.spaceY);
    const before = panel.height * panel.scaleY;
    panel.scale.set(count < this.columns ? large : 1);
    panel.height = height * list.scaleY + 2 * reach;
    this.view.height += panel.height * panel.scaleY - before;
  }

  private showItems(items: ItemVO[]) {
    const { list, panel } = this.view;
    list.array = items;
    const [width, height] = UIUtil.setListSize(list);
    if (height > tallest) list.height = tallest;
    list.centerX = Number.NaN;
    list.x = 0;
    list.y = (panel.height - list.height * list.scaleY) / 2;
    const columns = Math.min(items.length, list.repeatX);
    const step = (width * list.scaleX) / columns + 5;
    panel.width = 1;
    panel.centerX = (5 * columns) / 2; // the steps are wider than the columns, and the list begins at the left
    for (let column = 1; column <= columns; column++)
      clock.once(columnTime * column, this, () => {
        panel.width += step;
      });
  }

  protected renderCell(cell: GoodsGrid, index: number) {
    GoodsUtils.regCtrlScript(cell, true);
    if (this.burst.has(index)) return;
    this.burst.add(index);
    cell.setTweenBao();
  }
}
