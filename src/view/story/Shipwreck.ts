import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { backOut, quadIn, quadInOut, quadOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';

/** In ms, from the first sight of the night. */
const at = { first: 250, beast: 700, flash: 650, eye: 1450, second: 1900, sinks: 2900, splash: 3050, end: 3900 };
const fadeTime = 260;

/** How the story begins: why the captain stands on a beach without a ship. A tap anywhere ends it. */
export class Shipwreck extends mui.ui.guide.ShipwreckUI {
  private isOver = false;

  static show() {
    Surprises.it.begin('opening');
    return LayerMgr.it.topLayer.addChild(new Shipwreck());
  }

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, zOrder: 1e6, alpha: 0 });
    this.on('click', this.leave, this);
    clock.loop(100, this, this.giveWay);
    tween(this, { alpha: 1 }, fadeTime);
    this.fall();
  }

  private fall() {
    const { boxNight, boxSea, imgBeast, imgShip, lblFirst, lblSecond } = this;
    lblFirst.text = '昨晚，海里有只眼睛看上了我们的船。';
    lblSecond.text = '……它没打算还。';
    tween(boxNight, { alpha: 0.5 }, at.beast, { ease: quadOut });
    tween(lblFirst, { alpha: 1 }, fadeTime, { delay: at.first });
    clock.once(at.flash, this, this.flash);
    const { y } = imgBeast;
    clock.once(at.beast, this, () => {
      imgBeast.visible = true;
    });
    tween(imgBeast, { y: y - 660 }, 620, { ease: backOut, delay: at.beast });
    tween(imgShip, { angle: -7, y: imgShip.y + 160 }, 800, { ease: quadInOut, delay: at.eye });
    tween(lblSecond, { alpha: 1 }, fadeTime, { delay: at.second });
    tween(imgShip, { angle: 26, y: imgShip.y + 400 }, 620, { ease: quadIn, delay: at.sinks });
    tween(imgShip, { alpha: 0 }, 160, { delay: at.sinks + 470 });
    tween(imgBeast, { y: y - 100 }, 1000, { ease: quadIn, delay: at.sinks });
    tween(boxSea, { scaleX: 1.06, scaleY: 1.06 }, at.end, { ease: quadInOut });
    clock.once(at.splash, this, this.splash);
    clock.once(at.end, this, this.leave);
  }

  /** A window that has opened all the same is more important. */
  private giveWay() {
    if (!ViewMgr.it.has('LoginMain') && ViewMgr.it.getMediatorCount() > 1) this.leave();
  }

  private flash() {
    SoundMgr.it.playSound('boom', 1, undefined, 0.8);
    this.boxLight.alpha = 0.75;
    tween(this.boxLight, { alpha: 0 }, 380, { ease: quadOut });
  }

  private splash() {
    SoundMgr.it.playSound('boom', 1, undefined, 0.6);
    SoundMgr.it.playSound('wave');
    const { boxSea, imgShip } = this;
    for (const shift of [-150, 20, 170]) {
      const water = boxSea.addChild(new Skeleton());
      water.load('spine/effect/splash.sk');
      water.scale.set(1.7);
      water.position.set(imgShip.x + shift, 880 + Math.abs(shift) / 6);
      water.play(0, false, () => water.destroy());
    }
  }

  private readonly leave = () => {
    if (this.isOver) return;
    this.isOver = true;
    this.mouseEnabled = false;
    clock.clearAll(this);
    tween(this, { alpha: 0 }, fadeTime, { replace: true, done: () => this.destroy() });
  };

  protected override onDestroy() {
    clock.clearAll(this);
    Surprises.it.end('opening');
    super.onDestroy();
  }
}
