// Lays parts out from short descriptions: nobody writes a position by hand that can be computed.
import { space } from '../../theme/tokens';
import { box, Piece } from './Piece';

/** Over all of its parent, whatever size that takes. */
export const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };
export const alongTop = { left: 0, right: 0, top: 0 };

const sum = (children: Piece[], size: 'width' | 'height', gap: number) =>
  children.reduce((total, child) => total + child[size] + gap, -gap);
const most = (children: Piece[], size: 'width' | 'height') => Math.max(...children.map(child => child[size]));

const lined = (type: string, width: number, height: number, gap: number, align: string, children: Piece[]) => {
  const line = new Piece(type, width, height, { space: gap, align }).add(...children);
  // The game lines the children up itself, so that it stays right when a text or a child's visibility changes.
  return line.loose();
};

/** Side by side. */
export const row = (children: Piece[], gap: number = space.small, align: 'top' | 'middle' | 'bottom' = 'middle') =>
  lined('HBox', sum(children, 'width', gap), most(children, 'height'), gap, align, children);

/** Below each other. */
export const column = (children: Piece[], gap: number = space.medium, align: 'left' | 'center' | 'right' = 'center') =>
  lined('VBox', most(children, 'width'), sum(children, 'height', gap), gap, align, children);

/** Parts of one size in rows of so many. */
export function grid(children: Piece[], columns: number, gap: number = space.small): Piece {
  const { width, height } = children[0];
  const rows = Math.ceil(children.length / columns);
  const whole = box(columns * (width + gap) - gap, rows * (height + gap) - gap);
  children.forEach((child, index) => {
    whole.put(child, { left: (index % columns) * (width + gap), top: Math.floor(index / columns) * (height + gap) });
  });
  return whole;
}

/** In a line of the given width: the first at its left end, the last at its right end, equal gaps between. */
export function spread(children: Piece[], width: number): Piece {
  const free = width - sum(children, 'width', 0);
  const whole = box(width, most(children, 'height'));
  if (children.length === 1) return whole.put(children[0]);
  let left = 0;
  children.forEach((child, index) => {
    whole.put(child, index === children.length - 1 ? { right: 0 } : { left: Math.round(left) });
    left += child.width + free / (children.length - 1);
  });
  return whole;
}

/** Some room without anything in it. */
export const gap = (width: number, height = 1) => box(width, height);
