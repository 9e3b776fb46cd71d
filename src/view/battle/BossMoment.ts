import type { Sprite } from '#combat/actor/Sprite';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { backOut, strongOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { single } from '#mvc/instances';
import { Surprises } from '#player/popup/Surprises';
import { overSigns } from '../map/overSigns';
import { BattleMusic } from './BattleMusic';
import { cheer } from './cheer';
import { playBattleSound } from './playBattleSound';
import { shakeWorld } from './shakeWorld';
import { titleOf } from './titleOf';

/** Whoever has not been met for so long comes anew. */
const forgotten = 20 * Second;
/** Below what the main screen shows at its top; pixels. */
const top = 284;
/** The banner, in ms. */
const [opens, stays, closes] = [260, 1500, 220];
/** By then it is over, whatever becomes of the screen that shows it. */
const longest = 4 * Second;
/** When a boss falls time itself holds its breath: its pace, and how long, in real ms. */
const breath = { pace: 0.25, time: 1100 };

/** A boss of the islands comes with his name, and falls so that nobody misses it. */
export class BossMoment {
  private met: Sprite | null = null;
  private seen = Number.NEGATIVE_INFINITY;
  private banner: Node | null = null;
  private stopWaiting = () => {};

  static get it(): BossMoment {
    return single(BossMoment);
  }

  /** The player looks at something else: the fight goes on where he has left it. */
  wait() {
    if (this.met) this.seen = clock.now;
  }

  /** To be told as long as the crew and a boss fight. */
  meet(boss: Sprite) {
    const isNew = boss !== this.met || clock.now - this.seen > forgotten;
    this.met = boss;
    this.seen = clock.now;
    if (!isNew) return;
    this.show(titleOf(boss));
    BattleMusic.it.blow(true);
    playBattleSound('boom');
    shakeWorld(7, 420);
  }

  fall(boss: Sprite) {
    this.met = null;
    this.show(StrUtil.format('打败了{0}！', nameOf(boss)), breath.time * breath.pace);
    BattleMusic.it.result(true);
    clock.once(4 * Second, BattleMusic.it, BattleMusic.it.end);
    this.holdBreath();
    cheer(breath.time * breath.pace);
  }

  /** The player need not wait for it. */
  private holdBreath() {
    this.stopWaiting();
    const goOn = () => {
      clock.pace = 1;
      stop();
      AppFacade.dsp.off(NotifyName.StartJoystickAngle, this, goOn);
    };
    const stop = clock.after(breath.time, goOn);
    this.stopWaiting = goOn;
    clock.pace = breath.pace;
    AppFacade.dsp.on(NotifyName.StartJoystickAngle, this, goOn);
  }

  private end(banner: Node) {
    if (!banner.destroyed) banner.destroy();
    if (banner !== this.banner) return; // the next one is there already
    clock.clear(this, this.end);
    Surprises.it.end('boss');
  }

  private show(words: string, delay = 0) {
    const screen = overSigns();
    if (!screen) return;
    if (!this.banner?.destroyed) this.banner?.destroy();
    const banner = screen.addChild(new mui.ui.map.BossBannerUI());
    this.banner = banner;
    banner.lblName.text = words;
    banner.position.set(screen.width / 2, top);
    banner.alpha = 0;
    banner.scale.set(1.5);
    const course = new Timeline();
    course.to(banner, { alpha: 1 }, opens / 2, { offset: delay });
    course.to(banner, { scaleX: 1, scaleY: 1 }, opens, { ease: backOut, offset: -opens / 2 });
    course.to(banner, { alpha: 0, scaleY: 0.6 }, closes, { ease: strongOut, offset: stays });
    course.complete = () => this.end(banner);
    course.play();
    // One after the other: a new level and what has been won follow.
    Surprises.it.begin('boss');
    clock.once(longest, this, this.end, banner);
  }
}

const nameOf = (boss: Sprite) => titleOf(boss).split(' ')[0];
