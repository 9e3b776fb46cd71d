// Windows: frame, hanging title, tabs, parchment with rows, buttons, close button. Heights follow from what is in them.
import { screen, space, text } from '../../theme/tokens';
import { column, spread } from './layout';
import { Piece } from './Piece';
import { closeButton, image, label, panel } from './pieces';

const frame = 22;

/** Width that the rows of a window have to themselves. */
export const innerWidth = (width = 680) => width - 2 * (frame + space.small + space.medium);

/** Lies over all of its parent but so much at each edge, whatever size that takes. */
const over = (part: Piece, left: number, top: number, right = left, bottom = top) => {
  const { width, height, ...props } = part.node.props ?? {};
  part.node.props = { ...props, left, top, right, bottom };
  return part;
};

/** The bare wooden board of a window. Code may make it lower or higher. */
export const board = (width: number, height: number): Piece =>
  new Piece('View', width, height).add(
    over(panel('shadow', 0, 0).set({ mouseEnabled: false, hollow: true }), -26, -20, -26, -32),
    over(panel('planks', 0, 0).set({ tiled: true }), 12, 12),
    over(panel('window', 0, 0).set({ hollow: true }), 0, 0),
  );

export interface WindowOptions {
  title: string;
  /** Room for the longest title, where code sets others. */
  titleWidth?: number;
  width?: number;
  height?: number;
  /** Names of tabs, or a bar that is filled by code. */
  tabs?: string[] | Piece;
  /** From top to bottom, on parchment. */
  rows: Piece[];
  gap?: number;
  /** On the wood below. */
  buttons?: Piece[];
  closes?: boolean;
}

export function dialog({
  title,
  titleWidth,
  width = 680,
  height,
  tabs,
  rows,
  gap = space.medium,
  buttons,
  closes = true,
}: WindowOptions) {
  const content = column(rows, gap);
  const pageWidth = width - 2 * (frame + space.small);
  const pageTop = frame + (tabs ? 100 : 42);
  const buttonArea = buttons ? Math.max(...buttons.map(each => each.height)) + 2 * space.medium : space.small;
  const around = pageTop + buttonArea + frame;
  const pageHeight = height ? height - around : content.height + 2 * space.large;

  const whole = board(width, around + pageHeight);
  whole.add(over(panel('parchment', 0, 0), frame + space.small, pageTop, frame + space.small, buttonArea + frame));
  const bar = Array.isArray(tabs) ? tabBar(tabs, pageWidth - 2 * space.large) : tabs;
  if (bar) whole.put(bar, { top: pageTop - 70 });
  whole.put(content, { top: pageTop + space.large });
  if (buttons) {
    const wide = buttons.reduce((sum, each) => sum + each.width + space.huge, 0);
    const line = buttons.length === 1 ? buttons[0] : spread(buttons, Math.min(pageWidth - 2 * space.huge, wide));
    whole.add(line.set({ centerX: 0, bottom: frame + space.medium }));
  }
  whole.put(plaque(title, titleWidth), { top: -38 });
  if (closes) whole.put(closeButton(), { right: -8, top: -14 });
  return whole;
}

/** The blue plaque that names a window. */
export function plaque(title: string, room = 0): Piece {
  const name = label(title, text.title);
  return panel('plaque', Math.max(300, Math.max(room, name.width) + 150), 92).put(name.as('lblTitle'), { top: 18 });
}

export const tabButton = (words: string, width: number) =>
  new Piece('Button', width, 70, {
    skin: 'ui/gg/tab.png',
    label: words,
    labelSize: 25,
    labelColors: '#ffe9c4,#5a2e0e',
    labelStroke: 4,
    labelStrokeColor: '#4a2308,#fff6dc',
  });

export function tabBar(names: string[], width: number, gap: number = space.small): Piece {
  const each = Math.floor((width - gap * (names.length - 1)) / names.length);
  const bar = new Piece('Tab', width, 70, { space: gap }).as('tab');
  names.forEach((name, index) => {
    // A red point on a tab's corner lies over its neighbour.
    const tab = tabButton(name, each)
      .named(`item${index}`)
      .set({ zOrder: names.length - index });
    bar.put(tab, { left: index * (each + gap), top: 0 });
  });
  return bar;
}

/**
 * The page of a window with tabs. What is put on its body stays in the middle of wide screens; what hangs on `bottom`, or
 * is stretched over the body, has more room on tall ones. `ground` lies behind it, where the page is a window of its own.
 */
export function tabPage(ground?: Piece): { whole: Piece; body: Piece } {
  const body = new Piece('Box', screen.width, screen.height - 122, { mouseThrough: true });
  body.exact = false;
  body.set({ centerX: 0, top: 0, bottom: 0 });
  return { whole: page().add(...(ground ? [ground] : []), body), body };
}

/** The parchment of a page whose list may end early, as on tall phones: below it one sees faintly what it is about. */
export const sheet = (width: number, height: number, sign: string): Piece =>
  panel('parchment', width, height).add(
    image(`ui/function/${sign}.png`, 250)
      .set({ centerX: 0, bottom: 30, alpha: 0.2, mouseEnabled: false })
      .script('view/common/FreeRoomScript'),
  );

/** Gives a part the height that is left between what stands above and below it. */
export const stretched = (part: Piece, top: number, bottom: number): Piece => part.set({ centerX: 0, top, bottom });

/** The whole screen. Parts hang on its edges, since screens are wider and taller than the design. */
export function page(props = {}): Piece {
  const whole = new Piece('View', screen.width, screen.height, props);
  whole.exact = false;
  return whole;
}
