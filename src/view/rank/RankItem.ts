import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import type { net } from '#protocol';
import { RankItemScript } from './RankItemScript';

/** Somebody in a list of ranks. */
export class RankItem extends mui.ui.rank.item.RankItemUI {
  private get script(): RankItemScript {
    return UIUtil.regScript(this, RankItemScript)!;
  }

  set rankType(value: number) {
    this.script.rankType = value;
  }

  /** Of other servers, too: their names stand beside those of the players. */
  set isKf(value: boolean) {
    this.script.isKf = value;
  }

  setData(row: net.CmdRankDataVO, index: number) {
    this.script.setData(row, index);
  }

  setMydata(my: net.CmdMyRankDataVO | null) {
    this.script.setMydata(my);
  }
}
