import { EFnId } from '#frame/enums/EFnId';
import { ERankShowType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import type { RPCtrlCollectVO } from '#player/redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { RankProxy } from './RankProxy';
import { RankRefMgr } from './RankRefMgr';

/** Lists of the player's own server: others have no rewards for being the first. */
const localTypes = () =>
  RankRefMgr.it
    .getRankTypeRefs(ERankShowType.Rank)
    .filter(({ remote }) => !remote)
    .map(({ type }) => type);

/** Somebody was the first to get somewhere, and the player has not taken what there is for all. */
class FirstPasses extends RPBaseFn {
  protected onCheck(): boolean {
    const { re } = RankProxy;
    for (const type of localTypes()) {
      const path = RPPathMgr.p3(this.prePath, RankProxy.getRpPath(type), RPPathMgr.ComBtn);
      for (const { refId } of RankRefMgr.it.getRankFirstPassRefs(type))
        this.toggle(re.isFirstPassDue(type, refId), RPPathMgr.p2(path, refId));
    }
    return true;
  }
}

/** Red points of the lists of ranks. */
export class RPRankCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPRankCtrl';
  static readonly checks: Checks<RPRankCtrl> = {
    throttle: { news: [CmdCode.RankFirstPassInfo, CmdCode.RankFirstPassReward, CmdCode.RankFirstPassBc] },
  };
  readonly rpRankFn = new FirstPasses(this, EFnId.Rank);

  override init() {
    void this.ask();
  }

  override collect(): RPCtrlCollectVO {
    const wiring = super.collect();
    wiring.uiFnOpen![EFnId.Rank] = () => void this.ask();
    return wiring;
  }

  private async ask() {
    await Promise.all(localTypes().map(type => RankProxy.re.sendRankFirstPassInfo(type))).catch(() => {});
    this.throttle();
  }
}
