import { net } from '#protocol';
import { EShopId } from '#shop/shop/EShop';
import { RankProxy } from '#social/rank/RankProxy';
import { ShowBaseSub } from '../shop/ShowBaseSub';

/** Where the arena's points are spent. Some goods are for those who stand high enough. */
export class ArenaShopSub extends ShowBaseSub {
  static override readonly NAME: string = 'ArenaShopSub';
  protected override _shopIds = [EShopId.Area];
  protected override _shopId = EShopId.Area;
  protected override wall = 'single/bg/zd_bg_05_03.jpg';

  override onInitUI() {
    super.onInitUI();
    void RankProxy.re.sendRankInfo(net.CmdRankType.rank_arena, 1);
  }

  override byTabChanged(index: number) {
    super.byTabChanged(index);
    this.view.mouseThrough = false; // nobody taps on the line-up behind the shelves
  }
}
