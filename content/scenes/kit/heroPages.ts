// What the pages of a hero have in common. They lie on the parchment of his window, 696 wide.
import { colour, space, text } from '../../theme/tokens';
import { rowWidth } from './growth';
import { grid, row } from './layout';
import { box, Piece } from './Piece';
import { label, panel, picture } from './pieces';

/** On tall screens the list between head and foot has more room. */
const pageHeight = 512;
/** The power's pill hangs over the edge of the page. */
const headTop = 22;

export interface HeroPage {
  /** What he is now. */
  head: Piece;
  /** Scrolls between head and foot. */
  list?: Piece;
  foot: Piece;
  /** The page has parts that overlap: only one of them is seen. */
  others?: Piece[];
}

export function heroSubPage({ head, list, foot, others = [] }: HeroPage): Piece {
  const whole = new Piece('View', 696, pageHeight);
  whole.exact = false;
  const [top, bottom] = [headTop + head.height + space.medium, 14 + foot.height + space.medium];
  whole.put(head, { top: headTop }).put(foot, { bottom: 14 });
  if (list) whole.add(list.set({ centerX: 0, top, bottom }));
  for (const other of others) whole.put(other, { bottom: 22 + (84 - other.height) / 2 });
  return whole;
}

/**
 * A value, and what the next step adds to it: `lblAttack`, `lblAttackAdd` in `boxAttackAdd`. Beside a long name smaller
 * letters leave room for five digits.
 */
function value(icon: string, name: string, part: string): Piece {
  const isLong = name.length > 2;
  const whole = panel('well', (rowWidth - space.small) / 2, 58);
  const caption = label(name, isLong ? text.caption : text.body, { fill: colour.inkSoft });
  whole.put(row([picture(`attribute-${icon}`, 38), caption]), { left: 10 });
  whole.put(label('0', isLong ? text.name : text.heading).as(`lbl${part}`), { left: isLong ? 138 : 112 });
  const gain = row([picture('up', 20, 22), label('+0', text.name, { fill: colour.good }).as(`lbl${part}Add`)], 2);
  return whole.put(gain.as(`box${part}Add`), { right: 14 });
}

/**
 * Level, then attack and life, or what a part of him adds to them. What the level becomes stands beside it, all else at the
 * right.
 */
export function heroValues({ next, more, of = '' }: { next?: Piece; more?: Piece; of?: string } = {}): Piece {
  const whole = box(rowWidth, 104);
  const level = label('LV.1', text.heading).as('lblLv');
  if (next) whole.put(row([level, next], space.medium), { top: 0 });
  else whole.put(level, { left: 4, top: 0 });
  if (more) whole.put(more, { right: 4, top: 0 });
  return whole.put(grid([value('attack', `${of}攻击`, 'Attack'), value('hp', `${of}生命`, 'Hp')], 2), { top: 46 });
}

export const milestoneHeight = 52;

/** Steps that bring something new. Its cells are `MilestoneItem`. */
export const milestones = (): Piece =>
  new Piece('List', rowWidth, 200, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small }).as('list');
