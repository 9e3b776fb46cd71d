// Screens that fill the phone: the way back above, and what may lie behind everything.
import { colour, screen, text } from '../../theme/tokens';
import { box, type Piece } from './Piece';
import { backButton, image, label, panel } from './pieces';
import { page } from './window';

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

export function fullScreen(title: string): Piece {
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(panel('header', screen.width, 92), { left: 0, top: 0 })
    .put(backButton(), { left: 12, top: 5 })
    .put(label(title, text.title, { stroke: colour.outline }), { left: 98, top: 18 });
}
