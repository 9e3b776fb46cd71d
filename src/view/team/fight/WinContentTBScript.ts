import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { mui } from '#mui';
import type { net } from '#protocol';
import type { BattleResult } from '../../instance/FightMode';
import { WinRewardScript } from '../../instance/results/WinRewardScript';

export type Outcome = net.CmdTeamBossSettleBC | net.CmdTeamBossLeaveRspMsg;

export const isSettled = (outcome: Outcome | undefined): outcome is net.CmdTeamBossSettleBC =>
  !!outcome && 'totalDamage' in outcome;

/** The floor is done or the time used up; or the player has left by himself, and may come again. */
export class WinContentTBScript extends WinRewardScript<mui.ui.result.WinContentTBUI> {
  static override readonly NAME = '#WinContentTBScript';

  override flush({ ext }: BattleResult) {
    const { boxEnd, boxLeave, lbl1, lbl2, lbl3, lbl4 } = this.view;
    const outcome = ext as Outcome | undefined;
    const isOver = isSettled(outcome);
    boxEnd.visible = isOver;
    boxLeave.visible = !isOver;
    if (isSettled(outcome)) {
      lbl3.text = StrUtil.brief(outcome.totalDamage);
      lbl4.text = outcome.rank > 0 ? outcome.rank : '未上榜';
    } else {
      lbl1.text = StrUtil.brief(outcome?.curDamage ?? 0);
      lbl2.text = TimeUtil.leftTime(TeamProxy.re.teamPlayer?.canBossTime ?? 0);
    }
  }
}
