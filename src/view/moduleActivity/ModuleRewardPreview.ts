import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { goodsOf } from '../common/goodsOf';
import { showPrizeClasses } from '../eggMachine/prizeClasses';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Which festival's. */
    ModuleRewardPreview: string;
  }
}

/** There is a picture for each of so many classes. */
const classPictures = 4;

/** What wishes may bring, by classes, and the chance of each prize. */
export class ModuleRewardPreview extends BaseMediator<mui.ui.guild.GuildBossRewardUI, string> {
  static readonly NAME = 'ModuleRewardPreview';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildBossRewardUI();
  }

  onInitUI() {
    this.setTitle('奖励概率');
    const classes = ModuleConsumeRankProxy.re.getRefMgr(this._args)?.getRewardShowRefs() ?? [];
    showPrizeClasses(
      this.view.list,
      classes.map((rows, index) => ({
        type: Math.min(index + 1, classPictures),
        name: rows[0].name,
        prizes: rows.flatMap(({ reward, probability }) => goodsOf(reward).map(item => ({ item, chance: probability }))),
      })),
    );
  }
}
