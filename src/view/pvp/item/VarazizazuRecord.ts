import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import type { net } from '#protocol';
import { campBattleOf } from '#pvp/camps/campBattles';
import { colourMark, resultMark } from '../looks';

export type Report = net.CmdVarazizazuReport | net.CmdVuzOzozuzReport;

/** One battle of the past: on which side the player was, and who has won. */
export class VarazizazuRecord extends mui.ui.pvp.item.VarazizazuRecordUI {
  setData(report: Report, fnId: number) {
    const { campId, status, winCampId, settlementTime } = report;
    const first = campBattleOf(fnId).refs.idx0CampRef?.campId;
    const isLeft = campId === first;
    this.img.skin = `single/varazizazu/dszz_03${isLeft ? '' : '_01'}.png`;
    this.imgColorLeft.skin = colourMark(isLeft);
    this.imgColorRight.skin = colourMark(!isLeft);
    const isDraw = !status || winCampId <= 0;
    const hasLeftWon = winCampId === first;
    this.imgWinLeft.skin = resultMark(isDraw ? 0 : hasLeftWon ? 1 : 2);
    this.imgWinRight.skin = resultMark(isDraw ? 0 : hasLeftWon ? 2 : 1);
    this.lblTime.text = TimeUtil.format(settlementTime, 'YYYY/MM/DD HH:mm:ss');
    this.uiHeadLeft.visible = isLeft;
    this.uiHeadRight.visible = !isLeft;
    (isLeft ? this.uiHeadLeft : this.uiHeadRight).setThisData();
    this.lblDetail.off('click');
    this.lblDetail.on('click', () => showReport(report, fnId));
  }
}

/** The same window tells of a running battle: it reads whatever was put there last. */
function showReport({ campId, campScore, playerInfos }: Report, fnId: number) {
  const battle = campBattleOf(fnId);
  battle.campInfo.camp = campId;
  const record = { campScore, playerInfos };
  const rest = battle.mode.name === 'Varazizazu' ? { posState: [] } : { bossInfo: [] };
  InsProxy.re.setBattleData(battle.mode.recordType, { ...record, ...rest });
  openWindow('VarazizazuDataDialog', fnId);
}
