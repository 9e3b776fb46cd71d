import type { ActorSprite } from '#combat/actor/ActorSprite';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import type { Scene } from '#world/scene/Scene';
import { HeroHeadAnger } from '../../map/HeroHeadAnger';

const interval = 500;
/** The beaten lie so long, then fade. */
const [lying, fading] = [1500, 400];

/** The own crew in the finals, the time, and how many crews still stand. */
export class ArenaFinalsTopScript extends SMediator<mui.ui.arena.ArenaFinalsTopUI & Node> {
  static override readonly NAME = '#ArenaFinalsTopScript';
  private scene: Scene | null = null;
  /** Who still stood when they were counted last. */
  private foes: readonly ActorSprite[] = [];

  protected override reactions(): Reactions {
    const end = () => {
      this.update();
      clock.clear(this, this.update);
    };
    return { [CmdCode.ArenaLeave]: end, [CmdCode.ArenaFinalEndBc]: end, [CmdCode.ArenaFinalLeave]: end };
  }

  override onRemove() {
    clock.clearAll(this);
    this.scene = null;
  }

  flush(scene: Scene) {
    const { list } = this.view;
    this.scene = scene;
    list.itemRender = HeroHeadAnger;
    list.repeatX = scene.myActors.length;
    list.array = [...scene.myActors];
    UIUtil.setListSize(list);
    clock.loop(interval, this, this.update);
    clock.loop(interval, this, this.count);
    this.update();
    this.count();
    const start = ArenaProxy.re.arenaVO?.state?.startBattleTime;
    if (start) AppFacade.it.eventAll(NotifyName.MapInsCDStart, start);
  }

  private update() {
    const { lblTime, lblDesc, list } = this.view;
    const { startBattleTime = 0, endBattleTime = 0 } = ArenaProxy.re.arenaVO?.state ?? {};
    const now = TimeUtil.serverTime;
    if (now >= startBattleTime) {
      lblTime.text = TimeUtil.leftTime1(endBattleTime - now, 'mm:ss');
      lblDesc.text = '';
    } else {
      // As the large number in the middle: the last second is a 1.
      const left = Math.ceil((startBattleTime - now) / Second) * Second;
      lblDesc.text = StrUtil.format('{0} 后开始决赛', TimeUtil.leftTime1(left));
    }
    for (const head of list.cells as HeroHeadAnger[]) head.updateHero(now);
  }

  private count() {
    const heroes = (this.scene?.actors.values ?? []) as ActorSprite[];
    this.view.lblCount.text = new Set(heroes.filter(hero => !hero.isDead()).map(({ camp }) => camp)).size;
    for (const hero of this.foes) if (!heroes.includes(hero)) carryOff(hero);
    this.foes = heroes.filter(({ selfActor }) => !selfActor);
  }
}

/** Thirty crews come one after the other: the beaten make room. */
function carryOff(hero: ActorSprite) {
  if (hero.display) tween(hero.display, { alpha: 0 }, fading, { delay: lying, done: () => hero.dropDisplay() });
}
