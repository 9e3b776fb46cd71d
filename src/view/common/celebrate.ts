import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { backOut, quadIn, quadOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';
import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { single } from '#mvc/instances';
import { climb } from './climb';

/** How high somebody leaps, as a share of his height. Larger steps are larger; each has its light and its sound. */
const leaps = { level: 0.05, gear: 0.03, skill: 0.07, star: 0.1, hatch: 0, saddle: 0.07, leaf: 0.12, place: 0.08 };

export type Step = keyof typeof leaps;

/** Whoever grows again within this time hears it higher; ms. */
const streakTime = 900;

export const steps = Object.keys(leaps) as Step[];
export const soundOf = (step: Step) => (step === 'level' ? 'grow' : step);
const fileOf = (step: Step) => `spine/growth/${step}.sk`;

/** Has the lights there before they are wanted, for as long as that window lives. */
export function prepare(owner: string, ...steps: Step[]) {
  for (const step of steps) AniMgr.it.saveSpine2Mediator(fileOf(step), owner);
}

class Streak {
  step = '';
  until = 0;
  count = 0;
}

function pitchOf(step: Step): number {
  const streak = single(Streak);
  const goesOn = streak.step === step && clock.now < streak.until;
  Object.assign(streak, { step, until: clock.now + streakTime, count: goesOn ? streak.count + 1 : 0 });
  return climb(streak.count);
}

/**
 * Somebody has grown: light, sound and a leap at his place, all begun at once. `x` and `y` are his feet, or the middle of
 * what has none. The same again begins anew instead of lying on top, so nobody has to wait for it.
 */
export function celebrate(figure: Node, step: Step, x = figure.width / 2, y = figure.height, size = 1) {
  SoundMgr.it.playSound(soundOf(step), 1, undefined, pitchOf(step));
  leap(figure, leaps[step], x, y);
  for (const [animation, zOrder] of [
    ['behind', -1000],
    ['before', 1000],
  ] as const) {
    const name = `${step}-${animation}`;
    const known = figure.getNodeByName(name) as Skeleton | null;
    const light = known ?? figure.addChild(Object.assign(new Skeleton(), { name, zOrder, blendTime: 0 }));
    light.scale.set(size);
    light.position.set(x, y);
    if (!known) light.load(fileOf(step));
    light.play(animation, false, () => light.destroy());
  }
}

interface Stand {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  leap: Timeline;
}

const leaping = new WeakMap<Node, Stand>();

/** Crouches, springs up and lands softly. The feet stay where they are. */
function leap(figure: Node, share: number, footX: number, footY: number) {
  if (!share) return;
  const last = leaping.get(figure);
  if (last) land(figure, last);
  const { x, y, scaleX, scaleY } = figure;
  const [dx, dy] = [(footX - figure.pivotX) * scaleX, (footY - figure.pivotY) * scaleY];
  const pose = (wide: number, high: number, up = 0) => ({
    scaleX: scaleX * wide,
    scaleY: scaleY * high,
    x: x + dx * (1 - wide),
    y: y + dy * (1 - high) - up * Math.abs(dy || figure.height),
  });
  const stand = { x, y, scaleX, scaleY, leap: new Timeline() };
  leaping.set(figure, stand);
  stand.leap
    .to(figure, pose(1 + share, 1 - share), 50, { ease: quadOut })
    .to(figure, pose(1 - share / 2, 1 + share, share), 110, { ease: quadOut })
    .to(figure, pose(1 + share / 2, 1 - share / 2), 110, { ease: quadIn })
    .to(figure, pose(1, 1), 130, { ease: backOut });
  stand.leap.complete = () => leaping.delete(figure);
  stand.leap.play();
}

function land(figure: Node, { x, y, scaleX, scaleY, leap }: Stand) {
  leap.reset();
  leaping.delete(figure);
  Object.assign(figure, { x, y, scaleX, scaleY });
}
