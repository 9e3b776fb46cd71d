import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { byPower, powerOfTeam } from '#hero/general/team';
import { InsArg } from '#instance/ins/InsArg';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import type { TowerLevelRef } from '#pvp/tower/TowerRefMgr';
import type { TowerLineupItem } from './item/TowerLineupItem';
import type { TowerLineupPlayerItem } from './item/TowerLineupPlayerItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TowerLineupDialog: TowerLevelRef;
  }
}

/** Who climbs to a floor, and the way in. */
export class TowerLineupDialog extends BaseMediator<mui.ui.tower.TowerLineupDialogUI, TowerLevelRef> {
  static readonly NAME = 'TowerLineupDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.tower.TowerLineupDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.TowerChangeTeam]: () => this.update() };
  }

  onInitUI() {
    const { listPlayer, listBattle, btnOkeBattle, btnBat } = this.view;
    listPlayer.renderHandler = (card: TowerLineupPlayerItem, index) => card.setData(listPlayer.getItem(index));
    listBattle.renderHandler = (place: TowerLineupItem, index) => place.setData(listBattle.getItem(index), index);
    btnOkeBattle.on('click', () => this.takeStrongest());
    btnBat.on('click', () => this.fight());
    this.update();
    TweenUtil.listFadeIn(this, listPlayer);
  }

  private get crew(): GeneralVO[] {
    return GeneralProxy.re.getAllGeneral().sort(byPower);
  }

  private update() {
    const { listPlayer, listBattle, lbIsBattle, lblPower } = this.view;
    const { generalIds } = TowerProxy.re.getTowerVO();
    const places = GeneralProxy.re.getActiveFights().length;
    listPlayer.array = this.crew;
    listBattle.array = GeneralRefMgr.it.getGeneralFightRefs();
    lbIsBattle.text = StrUtil.format('已上阵:{0}', `${generalIds.length}/${places}`);
    lblPower.text = StrUtil.format('总战力:{0}', StrUtil.brief(powerOfTeam(generalIds)));
  }

  private takeStrongest() {
    const team = this.crew.slice(0, GeneralProxy.re.getActiveFights().length).map(({ generalId }) => generalId);
    if (team.length) void spend('tower team', () => TowerProxy.re.sendTowerChangeTeam(team));
  }

  private fight() {
    const floor = this._args;
    if (!TowerProxy.re.getTowerVO().generalIds.length) return UIUtil.showTips('至少上阵一个船员');
    const launch = InsArg.argInsIdLv(floor.insId, floor.refId);
    if (!launch) return;
    this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { ext: floor }));
    this.destroy();
  }
}
