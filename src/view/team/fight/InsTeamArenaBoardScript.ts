import type { ActorSprite } from '#combat/actor/ActorSprite';
import { clock } from '#engine/clock';
import { StrUtil } from '#frame/util/StrUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { Scene } from '#world/scene/Scene';
import { WbRankBoardScript } from '../../instance/boss/WbRankBoardScript';

const interval = 500;

/** How many players of each team still stand. */
export class InsTeamArenaBoardScript extends WbRankBoardScript {
  static override readonly NAME = '#InsTeamArenaBoardScript';
  private scene: Scene | null = null;
  private teams: { teamId: number; name: string; num: number }[] = [];

  override onRemove() {
    clock.clear(this, this.redraw);
    this.scene = null;
  }

  override flush(_subActivityId = '', scene: Scene | null = null) {
    this.scene = scene;
    this.teams = TeamProxy.re.teamBaseList.map(({ id, name }) => ({ teamId: id, name, num: 0 }));
    clock.loop(interval, this, this.redraw);
    this.redraw();
  }

  protected override redraw() {
    const standing = ((this.scene?.actors.values ?? []) as ActorSprite[]).filter(hero => !hero.isDead());
    for (const team of this.teams)
      team.num = new Set(standing.filter(({ camp }) => camp === team.teamId).map(({ playerId }) => playerId)).size;
    const { list, lbMyRank, lbMyScore } = this.view;
    lbMyRank.visible = false;
    const inWords = (num: number) => StrUtil.format('{0}人', num);
    lbMyScore.text = inWords(this.teams.find(({ teamId }) => teamId === TeamProxy.re.team?.id)?.num ?? 0);
    // The teams themselves keep their order: equal ones always stand in it.
    const ranked = [...this.teams].sort((one, other) => other.num - one.num);
    this.rows = ranked.map(({ name, num }) => [name, inWords(num)]);
    if (list.visible) list.array = this.rows;
  }
}
