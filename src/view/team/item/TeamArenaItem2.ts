import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import type { net } from '#protocol';
import { TeamArenaItem1 } from './TeamArenaItem1';

/** A group of a round, and who was in it. */
export class TeamArenaItem2 extends mui.ui.team.item.TeamArenaItem2UI {
  setData(index: number, { teams, winTeam }: net.CmdTeamBattleRecord) {
    const { lblName, list } = this;
    lblName.text = StrUtil.format('小组{0}', index + 1);
    list.itemRender = TeamArenaItem1;
    list.renderHandler = (cell: TeamArenaItem1, place) => {
      const { name, serverId, id } = list.getItem(place) as net.CmdTeamBase;
      cell.setData(name, serverId, id === winTeam);
    };
    list.array = teams ?? [];
  }
}
