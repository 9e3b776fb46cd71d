import { type EggMachineRewardRef, percent } from '#activity/eggMachine/eggMachineRefs';
import { grouped } from '#frame/containers/arrays';
import { NumCN } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { goodsOf } from '../common/goodsOf';
import { showPrizeClasses } from './prizeClasses';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EggMachineReward: readonly EggMachineRewardRef[];
  }
}

/** What lies in the machine, by classes, and how likely each class is. */
export class EggMachineReward extends BaseMediator<mui.ui.guild.GuildBossRewardUI, readonly EggMachineRewardRef[]> {
  static readonly NAME = 'EggMachineReward';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildBossRewardUI();
  }

  onInitUI() {
    this.setTitle('奖励概率');
    const classes = [...grouped(this._args, ({ showType }) => showType)].map(([type, rows]) => ({
      type,
      name: `${StrUtil.format('{0}等奖', NumCN[type])}(${percent(rows[0].showRate)}%)`,
      prizes: rows.flatMap(({ reward, rewardRate }) =>
        goodsOf(reward).map(item => ({ item, count: rewardRate > 0 ? `${percent(rewardRate)}%` : undefined })),
      ),
    }));
    showPrizeClasses(this.view.list, classes);
  }
}
