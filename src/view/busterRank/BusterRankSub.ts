import { BusterRankProxy } from '#activity/busterRank/BusterRankProxy';
import type { BusterRankRewardRef } from '#activity/busterRank/busterRankRefs';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { countDown } from '../common/countDown';
import { BusterRankRewardItem, rewardHeight } from './BusterRankRewardItem';
import { raceCaption, raceScore } from './raceScore';

/** One race: what it is about, how the player stands, and what places are worth. The page serves all tabs. */
export class BusterRankSub extends SubMediator<mui.ui.busterRank.BusterRankSubUI> {
  static readonly NAME = 'BusterRankSub';

  init() {
    this.viewComponent = new mui.ui.busterRank.BusterRankSubUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.BusterRankInfo]: () => this.showPlace() };
  }

  onInitUI() {
    const { list, btnRank } = this.view;
    list.itemRender = BusterRankRewardItem;
    list.itemSize = row => rewardHeight(row as BusterRankRewardRef);
    btnRank.on('click', () => openWindow('BusterRankDialog', this.fnId!));
  }

  override byTabChanged() {
    const { re } = BusterRankProxy;
    const race = re.getActivityVo(this.fnId!);
    const config = re.getConfig(this.fnId!);
    if (!race || !config) return;
    const { img, imgTitle, lblDesc, lblTime, list } = this.view;
    void re.sendBusterRankInfo(race.activityId, config.type); // what is shown stays
    list.array = re.getRewards(this.fnId!);
    img.skin = config.bg;
    imgTitle.skin = config.title;
    lblDesc.text = config.desc;
    countDown(lblTime, race.endTime, { text: '活动剩余时间:{0}', ended: '活动剩余时间:已结束' });
    this.showPlace();
    TweenUtil.listFadeIn(this, list);
  }

  private showPlace() {
    const type = BusterRankProxy.re.getConfig(this.fnId!)?.type ?? 0;
    const mine = BusterRankProxy.re.getBusterRankInfo(type)?.myRank;
    const { lblMyRank, lblBoxScore, lblMyScore } = this.view;
    lblBoxScore.text = raceCaption(type);
    lblMyRank.text = mine && mine.myRank > 0 ? String(mine.myRank) : '未上榜';
    lblMyScore.text = raceScore(type, mine?.myScore ?? 0);
  }
}
