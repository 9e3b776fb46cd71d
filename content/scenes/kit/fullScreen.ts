// Screens that fill the phone: the way back and the purses above, tabs that hang from a beam below.
import { colour, screen, space, text } from '../../theme/tokens';
import { row } from './layout';
import { box, type Piece } from './Piece';
import { backButton, image, label, panel, picture, purse, redDot } from './pieces';
import { page } from './window';

export interface DockTab {
  icon: string;
  name: string;
  calls?: boolean;
}

export interface FullScreenOptions {
  title?: string;
  /** Behind everything; without one there are planks. */
  ground?: Piece;
  /** The ground reaches the upper edge; without it a wooden beam lies there. */
  open?: boolean;
  /** At the right of the head, the dearest last. */
  purses?: Piece[];
  tabs?: DockTab[];
  chosen?: number;
}

/** All wood, from edge to edge. */
export const planks = (height: number = screen.height) => panel('planks', screen.width, height).set({ tiled: true });

/** Hangs below the head of a shop, from edge to edge. */
export const awning = () =>
  box(screen.width, 96, { clips: true })
    .add(image('ui/stall/awning.png', 744, 96).set({ centerX: 0 }))
    .set({ left: 0, right: 0, top: 90 });

/** On tall screens a part has its share of the room: it moves down, and may `grow` by so much about its anchor. */
export const tall = (part: Piece, grow = 0) => part.script('view/common/TallScript', { grow });

/** The ground of a picture, whose lower end is at a place that can't be seen; on tall screens it grows from there. */
export const tallGround = (path: string, height: number, end = height) =>
  tall(image(path, screen.width, height).set({ anchorX: 0.5, anchorY: 1, x: screen.width / 2, y: end }), 0.26);

/** What stands in such a picture: it grows from the place where that ends. */
export const tallGroup = (height: number, grow = 0.2): Piece =>
  tall(
    box(screen.width, height, { mouseThrough: true, anchorX: 0.5, anchorY: 1, x: screen.width / 2, y: height }),
    grow,
  );

/** Where it ends: a golden line, and wood below. */
export const tallEdge = (top: number): Piece[] => [
  tall(planks().set({ left: 0, right: 0, top, bottom: 0 })),
  tall(panel('gold-line', screen.width, 12).set({ left: 0, right: 0, top: top - 6 })),
];

/** The painted wall of a shop. */
export const bareWall = (skin: string) =>
  image(skin, screen.width, screen.height).set({ left: 0, right: 0, top: 92, bottom: 0 });

/** The same with its stock at the foot. */
export const shopWall = (skin: string) =>
  bareWall(skin).add(
    image('ui/stall/stock.png', 720, 260).as('imgStock').set({ centerX: 0, bottom: 0, mouseEnabled: false }),
  );

export function fullScreen({
  title,
  ground = planks(),
  open,
  purses = [purse('gold', '36.4万'), purse('diamond', '3280')],
  tabs,
  chosen = 0,
}: FullScreenOptions): Piece {
  const whole = page().add(ground.set({ left: 0, right: 0, top: 0, bottom: 0 }));
  if (!open) whole.put(panel('header', screen.width, 92), { left: 0, top: 0 });
  whole.put(backButton(), { left: 12, top: 5 });
  if (title) whole.put(label(title, text.title, { stroke: colour.outline }), { left: 98, top: 18 });
  whole.put(row(purses, 24), { right: 14, top: 20 });
  return tabs ? whole.put(dock(tabs, chosen), { left: 0, bottom: 0 }) : whole;
}

function dock(tabs: DockTab[], chosen: number): Piece {
  const gap = tabs.length > 4 ? space.hair : space.medium;
  const width = Math.floor((696 - gap * (tabs.length - 1)) / tabs.length);
  const whole = panel('dock', screen.width, 122);
  tabs.forEach(({ icon, name, calls }, index) => {
    const on = index === chosen;
    const tab = picture(on ? 'dock-tab-on' : 'dock-tab', width, 92)
      .put(image(`ui/function/${icon}.png`, on ? 52 : 44), { top: on ? 4 : 8 })
      .put(label(name, on ? text.name : text.onWood, { size: 21 }), { bottom: 11 });
    if (calls) tab.put(redDot(), { right: 4, top: 2 });
    whole.put(tab, { left: 12 + index * (width + gap), top: 10 });
  });
  return whole;
}
