import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildBossInsRef } from '#guild/guild/guildRefs';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { goodsOf } from '../common/goodsOf';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildBossReward: undefined;
  }
}

const [head, perLine] = [102, 5];

/** Before it has been drawn. */
export function heightOf({ dropReward }: Pick<GuildBossInsRef, 'dropReward'>): number {
  const lines = Math.ceil(goodsOf(dropReward).length / perLine);
  return head + 0.8 * (160 * lines - 30 * (lines - 1));
}

/** What one beast leaves. */
class GuildBossRewardItem extends mui.ui.guild.GuildBossRewardItemUI {
  update({ difficulty, dropReward }: GuildBossInsRef) {
    const { listReward } = this;
    this.lblDifficulty.text = StrUtil.format('难度{0}', difficulty);
    showRewards(listReward, dropReward);
    UIUtil.setListSize(listReward);
    this.height = head + listReward.height * listReward.scaleX;
  }
}

/** What each beast leaves that can be called today. */
export class GuildBossReward extends BaseMediator<mui.ui.guild.GuildBossRewardUI> {
  static readonly NAME = 'GuildBossReward';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildBossRewardUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = GuildBossRewardItem;
    list.itemSize = row => heightOf(row as GuildBossInsRef);
    list.renderHandler = (cell: GuildBossRewardItem, index) => cell.update(list.getItem(index));
    list.array = GuildRefMgr.it.getGuildBossRefs();
    UIUtil.addListArrow(list);
  }
}
