import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import type { mui } from '#mui';
import type { net } from '#protocol';
import { showRewards } from '../../common/showRewards';
import type { BattleResult } from '../../instance/FightMode';

const names = ['平局奖励', '胜利阵营奖励', '失败阵营奖励'];
const columns = 4;
/** After a defeat a button stands above the last line. */
const buttonHeight = 44;

/** What the camp's result has brought, and what the own place. */
export class WinContentMfScript extends SMediator<mui.ui.result.WinContentMfUI> {
  static override readonly NAME = '#WinContentMfScript';

  flush({ ext, win }: BattleResult) {
    const { status, rank, rewards, rankReward } = ext as net.CmdVarazizazuSettlementBC;
    const { lblName, lblRank, list1, list2, lblGoOn } = this.view;
    if (!win) lblGoOn.y += buttonHeight;
    lblName.text = names[status] ?? names[2];
    lblRank.text = `${lblRank.text}${rank > 0 ? rank : tran('未上榜')}`;
    for (const [list, goods] of [
      [list1, rewards],
      [list2, rankReward],
    ] as const) {
      showRewards(list, ItemFactory.it.data2Items([...goods]));
      if (goods.length <= columns) UIUtil.listItemToCenter(list, columns);
    }
  }
}
