// What lies over the world: signs, the task's scroll, the crew's heads, the newest line of the chat.
import { colour, type Quality, text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import {
  type BarColour,
  badge,
  cell,
  html,
  iconButton,
  image,
  label,
  panel,
  picture,
  qualityFrame,
  redDot,
} from './pieces';

export interface SignOptions {
  /** Something waits there. */
  calls?: boolean;
  /** Time left, on a small plate over the sign's foot. */
  time?: string;
  /** Gold for what is dear. */
  fill?: string;
  size?: number;
}

/** A golden sign with its name below, which is no part of its height. */
export function sign(icon: string, name: string, { calls, time, fill = colour.cream, size = 80 }: SignOptions = {}) {
  const whole = iconButton('ui/main/sign.png', size).put(
    image(`ui/function/${icon}.png`, Math.round(size * 0.68)).set({ mouseEnabled: false }),
  );
  if (time)
    whole.put(picture('pill', 94, 26).put(label(time, text.count, { size: 19, strokeWidth: 3 })), { bottom: -8 });
  if (calls) whole.put(redDot('dot-call'), { right: -8, top: -4 });
  const bottom = time ? -34 : -24;
  // The name takes taps as well.
  return whole.put(box(size, 28), { bottom }).put(label(name, text.onWood, { size: 21, fill }), { bottom });
}

/** The next thing to do, on a small scroll with its reward. */
export const taskScroll = (words: string, reward: string, count: string): Piece =>
  image('ui/main/scroll.png', 268, 96)
    .put(cell({ item: reward, quality: 'orange', count, size: 64 }), { left: 18, top: 16 })
    .put(label('主线', text.name, { size: 19, fill: colour.bad }), { left: 92, top: 20 })
    .put(html(words, text.body, 164, { size: 20 }), { left: 92, top: 46 });

export const thinBar = (tint: BarColour, value: number) =>
  new Piece('ProgressBar', 66, 12, { skin: `ui/gg/bar-${tint}-small.png`, value });

/** One of the crew: his face in the frame of his quality, and two bars. A shade with the time while he lies low. */
export function crewHead(name: string, quality: Quality, [upper, lower]: [Piece, Piece], time = ''): Piece {
  const whole = new Piece('View', 78, 98)
    .put(image('ui/main/hero-place.png', 78, 98))
    .put(qualityFrame(quality, 68).as('imgQuality'), { top: 4 })
    .put(image(`icon/generalIcon/${name}.png`, 54).as('imgHead'), { top: 10 })
    .put(upper, { top: 70 })
    .put(lower, { top: 81 });
  if (!time) return whole;
  return whole
    .put(image('ui/itemBox/veil.png', 68), { top: 4 })
    .put(label(time, text.count, { size: 20 }), { top: 26 });
}

/** The newest line of the chat, and how many have not been read. */
export function chatLine(channel: string, words: string, width: number, unread = ''): Piece {
  const line = `<font color='#69cbd7'>[${channel}]:</font>${words}`;
  const whole = panel('smoke', width, 38)
    .put(image('ui/function/Chat.png', 30), { left: 8, top: 4 })
    .put(html(line, text.body, width - 52, { size: 19, fill: '#ffffff' }), { left: 44, top: 6 });
  return unread ? whole.put(badge(unread), { right: -8, top: -14 }) : whole;
}

/** Below a result: a tap beside what can be tapped closes it. */
export const tapToClose = () =>
  box(0, 0, { left: 0, right: 0, top: 0, bottom: 0 }).script('view/instance/results/BattleResultCloseScript');
