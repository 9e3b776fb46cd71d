import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { mui } from '#mui';
import { TeamArenaRewardItem } from './item/TeamArenaRewardItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamArenaRewardDialog: undefined;
  }
}

const gap = 10;

/** What each place of the tournament brings, the champion's first. */
export class TeamArenaRewardDialog extends BaseMediator<mui.ui.worldBoss.wbPrizeUI> {
  static readonly NAME = 'TeamArenaRewardDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.worldBoss.wbPrizeUI();
  }

  onInitUI() {
    const { lblTitle, panel } = this.view;
    lblTitle.text = '奖励预览';
    const rounds = TeamRefMgr.it.teamStageRefs
      .filter(({ joinNum }) => joinNum > 0)
      .sort((one, other) => other.stage - one.stage);
    const [final] = rounds;
    let y = gap;
    (final?.winReward ? [final, ...rounds] : rounds).forEach((row, index) => {
      const item = panel.addChild(new TeamArenaRewardItem());
      item.setData(row, index + 1);
      item.y = y;
      y += item.height + gap;
    });
    TweenUtil.showTweenPanel(panel);
  }
}
