import { EGeneralItemType } from '#frame/enums/client';
import { UIUtil } from '#frame/ui/UIUtil';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { lastOneStays } from './TowerLineupItem';

/** A hero of the crew: a tap takes him into the tower's team, or out of it. */
export class TowerLineupPlayerItem extends mui.ui.tower.item.TowerLineupPlayerItemUI {
  private general: GeneralVO | null = null;

  constructor() {
    super();
    this.on('click', this.toggle, this);
  }

  setData(general: GeneralVO, team: readonly number[] = TowerProxy.re.getTowerVO().generalIds) {
    this.general = general;
    this.uiItem.dataSource = general;
    this.uiItem.update(EGeneralItemType.None);
    this.boxSelect.visible = team.includes(general.generalId);
  }

  /** Taps are for the dialog then. */
  removeClick() {
    this.off('click', this.toggle, this);
  }

  private toggle() {
    const { generalIds } = TowerProxy.re.getTowerVO();
    const id = this.general?.generalId ?? 0;
    const team = generalIds.includes(id) ? generalIds.filter(each => each !== id) : [...generalIds, id];
    if (team.length) void spend('tower team', () => TowerProxy.re.sendTowerChangeTeam(team));
    else UIUtil.showTips(lastOneStays);
  }
}
