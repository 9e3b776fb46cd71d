import { Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { mui } from '#mui';
import type { net } from '#protocol';
import type { BattleResult } from '../instance/FightMode';
import { WinRewardScript } from '../instance/results/WinRewardScript';

const alone = 52;
const [gain, loss] = ['#57fc17', '#fe3030'];

type Outcome = net.CmdArenaLeaveRspMsg | net.CmdArenaFinalEndBC;

/** What a match has done to the score, or the place in the finals. */
export class WinContentAScript extends WinRewardScript<mui.ui.result.WinContentAUI> {
  static override readonly NAME = '#WinContentAScript';

  override flush({ ext, battleTime = -1, rewards }: BattleResult) {
    const { boxPre, boxFinals, lblScore, lblChange, lblTime, lblRank, lblTimeF } = this.view;
    const outcome = ext as Outcome | undefined;
    const isMatch = !!outcome && 'curScore' in outcome;
    const isFinal = !!outcome && 'rank' in outcome;
    boxPre.visible = isMatch;
    boxFinals.visible = isFinal;
    if (!rewards?.length) boxPre.y += alone; // in the middle of the smaller parchment
    if (isMatch) {
      const change = outcome.curScore - outcome.oldScore;
      lblScore.text = outcome.oldScore;
      lblChange.text = change > 0 ? `+${change}` : change;
      lblChange.color = change < 0 ? loss : gain;
      if (battleTime > -1) lblTime.text = TimeUtil.leftTime1(Math.ceil(battleTime / Second) * Second, 'mm:ss');
    }
    if (!isFinal) return;
    lblRank.text = outcome.rank > 0 ? StrUtil.format('第{0}名', outcome.rank) : '未上榜';
    lblTimeF.text = TimeUtil.leftTime1(outcome.time * Second, 'mm:ss');
  }
}
