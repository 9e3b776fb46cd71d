import { StrUtil } from '#frame/util/StrUtil';
import type { mui } from '#mui';
import type { net } from '#protocol';
import type { BattleResult } from '../instance/FightMode';
import { WinRewardScript } from '../instance/results/WinRewardScript';

/** What one has done to a boss; or who has held a neutral one in the end, whose name is all that comes. */
export class WinContentWBScript extends WinRewardScript<mui.ui.result.WinContentWBUI> {
  static override readonly NAME = '#WinContentWBScript';

  override flush({ ext }: BattleResult) {
    const { box12, box3, lblValue, lblRank, lblName } = this.view;
    const isNeutral = typeof ext === 'string';
    box12.visible = !isNeutral;
    box3.visible = isNeutral;
    if (isNeutral) lblName.text = ext;
    const end = isNeutral ? null : (ext as net.CmdWorldBossEndBC | undefined);
    if (!end) return;
    lblValue.text = StrUtil.brief(end.damage);
    lblRank.text = end.rank > 0 ? StrUtil.format('第{0}名', end.rank) : '未上榜';
  }
}
