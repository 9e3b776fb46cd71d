import { TweenUtil } from '#frame/animation/TweenUtil';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { byPower, powerOfTeam } from '#hero/general/team';
import { mui } from '#mui';
import type { TowerLineupPlayerItem } from '../tower/item/TowerLineupPlayerItem';
import { ArenaLineupItem } from './item/ArenaLineupItem';
import { lineups } from './lineups';

type Edited = [fnId: number, lineup: number[]];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ArenaLineupDialog: Edited;
  }
}

const lastOneStays = '至少上阵一个船员';

/** Edits the line-up of a mode. Nothing counts until it is saved. */
export class ArenaLineupDialog extends BaseMediator<mui.ui.tower.TowerLineupDialogUI, Edited> {
  static readonly NAME = 'ArenaLineupDialog';
  private lineup: readonly number[] = [];
  private places = 0;
  private crew: GeneralVO[] = [];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.tower.TowerLineupDialogUI();
  }

  onInitUI() {
    const { listBattle, listPlayer, btnOkeBattle, btnBat } = this.view;
    this.places = GeneralProxy.re.getActiveFights().length;
    this.lineup = this._args[1].slice(0, this.places);
    this.crew = GeneralProxy.re.getAllGeneral().sort(byPower);
    listBattle.itemRender = ArenaLineupItem;
    listBattle.renderHandler = (place: ArenaLineupItem, index) =>
      place.setData(index, listBattle.getItem(index), this.lineup);
    listBattle.mouseHandler = ({ type }, index) => type === 'click' && this.leave(this.lineup[index]);
    listPlayer.renderHandler = (card: TowerLineupPlayerItem, index) => {
      card.removeClick();
      card.setData(listPlayer.getItem(index), this.lineup);
    };
    listPlayer.mouseHandler = ({ type }, index) => type === 'click' && this.toggle(this.crew[index].generalId);
    btnOkeBattle.on('click', () => this.takeStrongest());
    btnBat.label = '保存阵容';
    btnBat.on('click', () => this.save());
    this.update();
    TweenUtil.listFadeIn(this, listPlayer);
  }

  private update() {
    const { listBattle, listPlayer, lbIsBattle, lblPower } = this.view;
    listBattle.array = GeneralRefMgr.it.getGeneralFightRefs();
    listPlayer.array = this.crew;
    lbIsBattle.text = StrUtil.format('已上阵:{0}', `${this.lineup.length}/${this.places}`);
    lblPower.text = StrUtil.format('总战力:{0}', StrUtil.brief(powerOfTeam(this.lineup)));
  }

  private change(lineup: readonly number[]) {
    this.lineup = lineup;
    this.update();
  }

  private leave(id: number | undefined) {
    if (!id) return;
    if (this.lineup.length > 1) this.change(this.lineup.filter(each => each !== id));
    else UIUtil.showTips(lastOneStays);
  }

  private toggle(id: number) {
    if (this.lineup.includes(id)) this.leave(id);
    else if (this.lineup.length < this.places) this.change([...this.lineup, id]);
    else UIUtil.showTips('上阵位已满');
  }

  private takeStrongest() {
    const strongest = this.crew.slice(0, this.places).map(({ generalId }) => generalId);
    if (strongest.length) this.change(strongest);
  }

  private save() {
    // A refusal is told by the connection, and leaves everything as it was.
    if (this.lineup.length) void lineups[this._args[0]]?.save(this.lineup);
    this.destroy();
  }
}
