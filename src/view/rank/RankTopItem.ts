import { clock } from '#engine/clock';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { RankColorName, rankImgBg, rankImgBg1, rankImgNum } from '#frame/enums/maps';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { raceScore } from '../busterRank/raceScore';
import { RoleModelScript } from '../general/RoleModelScript';
import { rankScore, showOnce } from './rankScore';

/** Name and server together get smaller where there is less room. */
const nameRoom = 200;

/** One of the first three of a list of ranks, in person; or a place that nobody has taken. Activities use it, too. */
export class RankTopItem extends mui.ui.rank.item.RankTopItemUI {
  rankType = -1;
  isKf = false;
  /** A `CmdActivityRankType`, where an activity shows its own list. */
  activityRankType = -1;
  private entry: net.CmdRankDataVO | null = null;

  constructor() {
    super();
    this.on('click', this.openMenu, this);
  }

  setData(entry: net.CmdRankDataVO | null | undefined, index: number) {
    this.entry = entry ?? null;
    this.imgBg.skin = rankImgBg[index];
    this.imgBg1.skin = rankImgBg1[index];
    this.imgPlace.skin = rankImgNum[index];
    this.imgBg.visible = this.boxVirtual.visible = this.imgRole.visible = this.imgShadow.visible = !!entry;
    this.labVirtual.visible = !entry;
    this.uiTitle.visible = false;
    this.imgBg.height = 70;
    clock.clear(this, this.showFigure);
    if (entry) this.show(entry, index);
  }

  private show({ playerName, serverId, power, personality, playerScore, generalId }: net.CmdRankDataVO, index: number) {
    this.lbName.text = playerName;
    this.lbName.color = RankColorName[index];
    this.lbServer.text = this.isKf ? ServersVO.getServerName3(serverId) : '';
    const width = this.lbName.textWidth + this.lbServer.textWidth;
    this.hbox.scaleX = this.hbox.scaleY = Math.min(1, nameRoom / width);
    this.lbFight.text = StrUtil.format('战力:{0}', StrUtil.brief(power));
    this.lbCountOne1.text = this.scoreText(playerScore);
    showOnce(this.lbFight, this.lbCountOne1);
    this.uiTitle.visible = personality.title > 0;
    if (personality.title > 0) this.uiTitle.setTitleId(personality.title, 'RankMainView', false);
    clock.frameOnce(3 * (index + 1), this, this.showFigure, generalId);
  }

  private scoreText(score: number): string {
    if (this.rankType > 0) return rankScore(this.rankType, score);
    return raceScore(this.activityRankType, score);
  }

  private showFigure(generalId: number) {
    const script = UIUtil.regScript(this.imgRole, RoleModelScript)!;
    Object.assign(script, { generalId, transform: 1 });
    script.flush();
    this.imgBg.height = Math.max(70, this.boxVirtual.height + 10);
  }

  private openMenu({ stageX, stageY }: PointerEvent) {
    if (this.entry && this.entry.playerId !== C_Player.playerId) {
      const { playerId, serverId } = this.entry;
      AppFacade.it.sendNotification(NotifyName.PlayerBtns, [playerId, serverId, stageX, stageY]);
    }
  }

  protected override onDestroy() {
    clock.clearAll(this);
    super.onDestroy();
  }
}
