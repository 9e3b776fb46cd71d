import type { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { rankImgBg, rankImgBg1 } from '#frame/enums/maps';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { net } from '#protocol';
import { scoreText } from './scoreText';

const owner = 'TowerLineupRankTopItem';

/** One of the first three. His hero is shown by whoever has him, too. */
export class TowerLineupRankTopItem extends mui.ui.tower.item.TowerLineupRankTopItemUI {
  private figure: Skeleton | null = null;

  setData(entry: net.CmdRankDataVO | undefined, index: number, type: number) {
    this.imgRank.skin = rankImgBg[index];
    this.imgRank1.skin = rankImgBg1[index];
    this.lblPlace.text = index + 1;
    this.imgRank.visible = this.box.visible = !!entry;
    this.lbXwyd.visible = !entry;
    if (!entry) return;
    const { playerName, playerScore, power, generalId } = entry;
    this.lblScore.text = scoreText(type, playerScore) ?? playerScore;
    this.lbFight.text = StrUtil.format('战力:{0}', StrUtil.brief(power));
    this.lbPlayerName.text = playerName;
    this.showFigure(GeneralProxy.re.getGeneral(generalId)?.getRef()?.ani ?? 0);
  }

  private showFigure(style: number) {
    const file = SpineStyleRefMgr.it.getRef(style)?.name;
    if (this.figure) this.figure.visible = !!file;
    if (!file) return;
    const path = getAsset(file);
    const idle = (figure: Skeleton) => figure.play('idle');
    if (this.figure) AniMgr.it.changeSpine(this.figure, path, owner, idle);
    else this.figure = AniMgr.it.addSpine(path, this.imgRole, 0, 0, owner, idle);
    this.figure.name = 'sk';
    this.figure.scale.set(0.66);
  }
}
