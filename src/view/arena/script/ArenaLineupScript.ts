import type { Node } from '#engine/Node';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import { powerOfTeam } from '#hero/general/team';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { ArenaLineupItem } from '../item/ArenaLineupItem';
import { lineups } from '../lineups';

/** A mode's line-up with its power. A tap opens the editor. */
export class ArenaLineupScript extends SMediator<mui.ui.arena.ArenaLineupSubUI & Node> {
  static override readonly NAME = '#ArenaLineupScript';
  /** The mode, by its function; the scene may name it. */
  fnId = 0;
  private lineup: readonly number[] = [];

  protected override reactions(): Reactions {
    const refresh = () => this.refresh();
    return {
      [CmdCode.ArenaSet]: refresh,
      [CmdCode.ArenaInfo]: refresh,
      [CmdCode.VarazizazuSetFight]: refresh,
      [CmdCode.VuzOzozuzSetFight]: refresh,
      [CmdCode.GeneralUpdateBc]: () => this.showPower(),
    };
  }

  override onRegister() {
    const { listBattle, btnChange } = this.view;
    listBattle.renderHandler = (place: ArenaLineupItem, index) =>
      place.setData(index, listBattle.getItem(index), this.lineup);
    listBattle.mouseHandler = ({ type }) => type === 'click' && this.edit();
    btnChange.on('click', () => this.edit());
    this.refresh();
  }

  flush(fnId: number) {
    if (fnId <= 0) return;
    this.fnId = fnId;
    this.refresh();
  }

  private refresh() {
    this.lineup = lineups[this.fnId]?.read() ?? [];
    this.showPower();
    this.view.listBattle.array = GeneralRefMgr.it.getGeneralFightRefs();
  }

  private showPower() {
    this.view.lblPower.text = StrUtil.brief(powerOfTeam(this.lineup));
  }

  private edit() {
    const { fnId, lineup } = this;
    if (lineups[fnId]?.isMatching?.()) UIUtil.showTips('匹配状态下不能调整阵容');
    else openWindow('ArenaLineupDialog', [fnId, [...lineup]]);
  }
}
