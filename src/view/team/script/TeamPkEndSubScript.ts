import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { SMediator } from '#frame/window/SMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { mui } from '#mui';

/** Between two who jump onto their steps; ms. */
const between = 250;
const jump = 120;

/** The best four of the week. The last one comes first. */
export class TeamPkEndSubScript extends SMediator<mui.ui.team.sub.TeamPkEndSubUI> {
  static override readonly NAME = '#TeamPkEndSubScript';
  private isShown = false;

  flush() {
    const { uiTop0, uiTop1, uiTop2, uiTop3 } = this.view;
    [uiTop0, uiTop1, uiTop2, uiTop3].forEach((step, place) => {
      step.setData(TeamProxy.re.teamArena?.team[place], place);
      if (this.isShown) return;
      const { y } = step.imgSk;
      Object.assign(step.imgSk, { y: y + jump, alpha: 0 });
      tween(step.imgSk, { y, alpha: 1 }, 300, { delay: between * (3 - place), ease: backOut });
    });
    this.isShown = true;
  }
}
