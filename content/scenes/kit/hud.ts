// What lies over the world: signs, the task's scroll, the crew's heads, the newest line of the chat.
import { colour, text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import { type BarColour, iconButton, image, label, picture, redDot } from './pieces';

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

export const thinBar = (tint: BarColour, value: number) =>
  new Piece('ProgressBar', 66, 12, { skin: `ui/gg/bar-${tint}-small.png`, value });

/** Below a result: a tap beside what can be tapped closes it. */
export const tapToClose = () =>
  box(0, 0, { left: 0, right: 0, top: 0, bottom: 0 }).script('view/instance/results/BattleResultCloseScript');
