import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamUtil } from '#guild/team/TeamUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import type { net } from '#protocol';

/** A team among others. Where one only looks there is nothing to tap. */
export class TeamRow extends mui.ui.team.item.TeamRowUI {
  private team: net.CmdTeamVO | null = null;
  private join: ((team: net.CmdTeamVO) => void) | null = null;

  constructor() {
    super();
    this.btnJoin.on('click', () => this.team && this.join?.(this.team));
    this.btnCancel.on('click', () => {
      const { team } = this;
      if (team) void spend(this.btnCancel, () => TeamProxy.re.sendTeamApplyCancel(team.id));
    });
  }

  setData(team: net.CmdTeamVO, index: number, join?: (team: net.CmdTeamVO) => void) {
    this.team = team;
    this.join = join ?? null;
    TeamUtil.teamInfoUI(this, team, index + 1);
    const isAsked = !!TeamProxy.re.teamPlayer?.teamIsApplying(team.id);
    this.btnJoin.visible = !!join && !isAsked;
    this.btnCancel.visible = !!join && isAsked;
  }
}
