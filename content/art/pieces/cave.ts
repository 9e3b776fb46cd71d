// The cave in which the gem collection lies.
import { type Drawing, repeat, round, vertical, within } from '../drawing';
import { items } from '../icons/items';

const gem = (name: string, x: number, y: number, scale: number, angle = 0) =>
  within(items['icon/item-gear'][`icon/item/gem-${name}`], x, y, scale, angle);

/** Rock that hangs from above, or stands up: points in a row. */
const spikes = (y: number, height: number, count: number, shift: number) => {
  const each = 720 / count;
  return repeat(count, index => {
    const [left, reach] = [index * each - shift, height * (0.45 + ((index * 37) % 10) / 14)];
    return `L${left} ${y}Q${left + each * 0.42} ${y + reach * 0.3} ${left + each / 2} ${y + reach}Q${left + each * 0.58} ${y + reach * 0.3} ${left + each} ${y}`;
  });
};

export const cave: Drawing = {
  width: 720,
  height: 760,
  body: `<rect width="720" height="760" fill="url(#deep)"/><circle cx="360" cy="420" r="420" fill="url(#glow)"/>
    <path d="M-60 0${spikes(90, 210, 8, 60)}V0Z" fill="#5a4a9e"/><path d="M-20 0${spikes(60, 170, 6, 20)}V0Z" fill="#40347c"/>
    <path d="M0 300Q90 330 78 470Q60 600 140 760H0ZM720 280Q640 330 646 480Q660 610 590 760H720Z" fill="#40347c"/>
    <path d="M0 600Q180 548 360 560T720 596V760H0Z" fill="url(#floor)"/>
    ${repeat(30, index => `<circle cx="${(index * 191) % 720}" cy="${200 + ((index * 83) % 380)}" r="${1.5 + (index % 3)}" fill="#fff" fill-opacity="${0.35 + (index % 4) * 0.15}"/>`)}
    ${gem('dodge-2', 40, 470, 1.1, -14)}${gem('life-2', 590, 460, 1.15, 12)}${gem('critical-2', 120, 520, 1.3, 10)}${gem('hit-2', 500, 516, 1.3, -10)}
    ${gem('life-3', 186, 420, 1.6, -8)}${gem('dodge-3', 414, 416, 1.6, 9)}${gem('attack-3', 262, 330, 2.45)}${gem('block-1', 300, 556, 1, -6)}${gem('attack-1', 372, 566, 0.95, 14)}`,
  defs:
    vertical('deep', '#2b2260', '#54439e', '#7d63c8', '#5a4a9e') +
    vertical('floor', '#8a74cf', '#54439e') +
    round('glow', ['#ffe9ff/.85', '#d9b8ff/.4', '#b48cff/0'], 0.5, 0.5),
};
