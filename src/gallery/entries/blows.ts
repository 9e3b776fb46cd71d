import { flash } from '#engine/animation/flash';
import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { cubicOut, linear, sineIn, strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { FontMgr } from '#frame/fonts/FontMgr';
import type { Entry } from '../main';
import { still } from '../tableau';
import { openSampleGame } from './windows';

/** What makes a blow light or heavy: pixels and ms. */
const light = { push: 10, hold: 40, flash: 90, number: 1, rise: 50, effect: 'strike', font: 'zhandouzi_1' };
const heavy = { push: 24, hold: 90, flash: 130, number: 1.25, rise: 66, effect: 'crit', font: 'zhandouzi_2' };

/** All that answers a blow begins in the frame in which it lands. */
function land(attacker: Skeleton, target: Skeleton, damage: number, blow: typeof light) {
  const { x, y, parent } = target;
  const away = x < attacker.x ? -1 : 1;
  for (const figure of [attacker, target]) {
    figure.pause();
    clock.once(blow.hold, figure, figure.resume);
  }
  flash(target, blow.flash, 'hit');
  const { scaleX, scaleY } = target;
  tween(target, { x: x + away * blow.push, scaleX: scaleX * 1.08, scaleY: scaleY * 0.9 }, 60, {
    ease: strongOut,
    done: () => tween(target, { x, scaleX, scaleY }, 170),
  });
  const effect = new Skeleton();
  effect.load(`spine/effect/${blow.effect}.sk`, () => effect.play(0, false, () => effect.destroy()));
  effect.position.set(x - away * 14, y - 50);
  effect.scale.set(0.8);
  parent!.addChild(effect);
  showNumber(parent as Node, damage, x + away * 20, y - 120, away, blow);
}

/** It springs up and away from the blow, sinks a little, stays to be read, and goes. */
function showNumber(layer: Node, damage: number, x: number, y: number, away: number, blow: typeof light) {
  const number = layer.addChild(new BitmapLabel());
  Object.assign(number, { font: blow.font, text: `-${damage}`, anchorX: 0.5, anchorY: 0.5, x, y });
  number.scale.set(blow.number * 1.4);
  tween(number, { scaleX: blow.number, scaleY: blow.number }, 160, { ease: cubicOut });
  tween(number, { x: x + away * 26 }, 340, { ease: linear });
  tween(number, { y: y - blow.rise }, 180, {
    ease: strongOut,
    done: () => tween(number, { y: y - blow.rise + 12 }, 160, { ease: sineIn }),
  });
  tween(number, { alpha: 0 }, 180, { delay: 620, done: () => number.destroy() });
}

/** Three light blows, then a heavy one, for ever. */
export const blows: Entry = {
  name: 'fight: blows',
  async show(stage: Stage) {
    await openSampleGame();
    await FontMgr.loadBMFonts();
    stage.addChild(Object.assign(new Image(), { skin: 'ui/jgg/parchment.png', width: 720, height: 1280 }));
    const [captain, crab] = ['hero/beilu', 'monster/xie'].map(file => still(file, 'idle', 0));
    stage.addChild(captain, crab);
    captain.position.set(270, 700);
    captain.scale.set(-1, 1);
    crab.position.set(420, 704);
    let count = 0;
    captain.on('event', (name: string) => {
      if (name !== 'hit') return;
      const isHeavy = ++count % 4 === 0;
      land(captain, crab, isHeavy ? 2860 : 214 + count, isHeavy ? heavy : light);
    });
    clock.loop(1100, crab, () => captain.play('attack', false, () => captain.play('idle')));
  },
};
