// What is to be done, how far it is, and what it brings.
import { colour, text } from '../../theme/tokens';
import type { Piece } from './Piece';
import { barText, button, type CellOptions, cell, label, panel, progress, stamp } from './pieces';

export interface Task {
  name: string;
  done: number;
  count: number;
  /** Two of them. */
  rewards: CellOptions[];
  taken?: boolean;
}

/** What can be taken stands out, what has been taken steps back. */
export function taskCard({ name, done, count, rewards, taken }: Task, width: number): Piece {
  const ready = done >= count && !taken;
  const whole = panel(taken ? 'card-disabled' : ready ? 'card-on' : 'card', width, 112);
  rewards.forEach((each, index) => void whole.put(cell({ ...each, size: 78 }), { left: 16 + index * 86, top: 14 }));
  whole
    .put(label(name, text.name, taken ? { fill: colour.inkSoft } : {}), { left: 200, top: 18 })
    .put(progress(width - 406, 'green', done / count, barText(`${done}/${count}`)), { left: 198, top: 58 });
  if (taken) return whole.put(stamp('已领取', 'stamp-green'), { right: 20, top: 28 });
  const action = ready ? button('领取', { width: 146, calls: true }) : button('前往', { colour: 'blue', width: 146 });
  return whole.put(action, { right: 18, top: 20 });
}
