import type { FireworksCelebrationRewardRef } from '#activity/fireworks/fireworksRefs';
import { grouped } from '#frame/containers/arrays';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { goodsOf } from '../common/goodsOf';
import { showPrizeClasses } from '../eggMachine/prizeClasses';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FireworksRewardView: readonly FireworksCelebrationRewardRef[];
  }
}

/** What fireworks bring, by classes, and how likely each class is. */
export class FireworksRewardView extends BaseMediator<
  mui.ui.guild.GuildBossRewardUI,
  readonly FireworksCelebrationRewardRef[]
> {
  static readonly NAME = 'FireworksRewardView';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildBossRewardUI();
  }

  onInitUI() {
    this.setTitle('奖励概率');
    const classes = [...grouped(this._args, ({ type }) => type)].map(([type, rows]) => ({
      type,
      name: `${rows[0].name}(${rows[0].probability / 100}%)`,
      prizes: rows.flatMap(({ reward }) => goodsOf(reward).map(item => ({ item }))),
    }));
    showPrizeClasses(this.view.list, classes);
  }
}
