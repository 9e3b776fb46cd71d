import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { campBattles } from './campBattles';

/** Lights nothing: it asks how the battles of camps stand whenever somebody has come into the game. */
export class RPPvpCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPPvpCtrl';

  override init() {
    for (const battle of campBattles()) void battle.askInfo();
  }

  override collect(): RPCtrlCollectVO {
    return new RPCtrlCollectVO(false);
  }
}
