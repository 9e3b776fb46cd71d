import { ownHeroes } from '#combat/fighters';
import { quadIn, quadOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';
import { DisplayActor } from './DisplayActor';

/** Pixels, and ms up or down. */
const leap = { height: 34, time: 140 };
const leaps = 3;
/** One begins after the other; ms. */
const ripple = 70;

/** The crew leaps for joy, where it stands. */
export function cheer(delay = 0) {
  const crew = ownHeroes().filter(hero => !hero.isDead());
  for (const [index, { display }] of crew.entries()) {
    if (!(display instanceof DisplayActor)) continue;
    const course = new Timeline();
    for (let count = 0; count < leaps; count++)
      course
        .to(display.body, { y: -leap.height }, leap.time, { ease: quadOut, offset: count ? 0 : delay + index * ripple })
        .to(display.body, { y: 0 }, leap.time, { ease: quadIn });
    course.play();
  }
}
