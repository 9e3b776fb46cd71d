import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { Scene } from '#world/scene/Scene';
import { HeroHeadAnger } from '../../map/HeroHeadAnger';

const interval = 200;

/** The own crew in the teams' tournament, and how long until it begins or ends. */
export class InsTeamArenaTopScript extends SMediator<mui.ui.team.item.TeamArenaTopUI & Node> {
  static override readonly NAME = '#InsTeamArenaTopScript';
  private start = 0;
  private end = 0;

  protected override reactions(): Reactions {
    const stop = () => {
      this.tick();
      clock.clear(this, this.tick);
    };
    return { [CmdCode.TeamArenaSettleBc]: stop, [CmdCode.TeamArenaLeave]: stop, [CmdCode.TeamInfo]: stopWithout(stop) };
  }

  override onRemove() {
    clock.clear(this, this.tick);
  }

  flush(scene: Scene) {
    const { list } = this.view;
    const { teamArena } = TeamProxy.re;
    this.start = teamArena?.startBattleTime ?? 0;
    this.end = teamArena?.endStageTime ?? 0;
    if (this.start) AppFacade.it.eventAll(NotifyName.MapInsCDStart, this.start);
    list.itemRender = HeroHeadAnger;
    list.repeatX = scene.myActors.length;
    list.array = [...scene.myActors];
    UIUtil.setListSize(list);
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private tick() {
    const { lblTime, lblDesc, list } = this.view;
    const now = TimeUtil.serverTime;
    if (now >= this.start) {
      lblTime.text = StrUtil.format('结束倒计时: {0}', TimeUtil.leftTime(Math.max(0, this.end - now)));
      lblDesc.text = '';
    } else lblDesc.text = StrUtil.format('开始倒计时: {0}', TimeUtil.leftTime(this.start - now));
    for (const head of list.cells as HeroHeadAnger[]) head.updateHero(now);
  }
}

/** Whoever has no team any more fights for none. */
const stopWithout = (stop: () => void) => () => {
  if (!TeamProxy.re.team) stop();
};
