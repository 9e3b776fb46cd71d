import type { GeneralFightRef } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { spend } from '#net/spend';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { LineupPlace } from './LineupPlace';

export const lastOneStays = '至少保留一个上阵船员';

/** A place of the tower's team. A tap sends whoever stands there back. */
export class TowerLineupItem extends LineupPlace {
  private generalId = 0;

  constructor() {
    super();
    this.on('click', () => this.leave());
  }

  setData({ refId }: GeneralFightRef, index: number) {
    this.generalId = TowerProxy.re.getTowerVO().generalIds[refId - 1] ?? 0;
    this.show(index, this.generalId, 'TowerLineupItem');
  }

  private leave() {
    const { generalId } = this;
    if (!generalId) return;
    const team = TowerProxy.re.getTowerVO().generalIds.filter(id => id !== generalId);
    if (team.length) void spend('tower team', () => TowerProxy.re.sendTowerChangeTeam(team));
    else UIUtil.showTips(lastOneStays);
  }
}
