// Where one would rather look than read: things large, on a ground that suits them.
import { space, text } from '../../theme/tokens';
import { scenery } from './crews';
import { goodsCell, goodsFrame } from './goods';
import { box, type Piece } from './Piece';
import { figure, image, label } from './pieces';

/** Of the cell on the beach: its frame is then 150 wide. */
const cellScale = 1.25;

/** What can be seen behind a thing: the picture, its height at a width of 720, and how much of it is cut off above. */
const grounds = {
  shore: { path: 'single/goods/shore.jpg', height: 280, cut: 4 },
  smithy: { path: 'single/equip/smithy.jpg', height: 1340, cut: 548 },
  cave: { path: 'single/bg/cave.jpg', height: 760, cut: 330 },
  meadow: { path: 'single/bg/meadow.jpg', height: 700, cut: 250 },
  theatre: { path: 'single/bg/stage.jpg', height: 1280, cut: 560 },
  saleroom: { path: 'single/activity/auction.jpg', height: 640, cut: 190 },
};
export type Ground = keyof typeof grounds;

/** A view of it in a golden frame. */
export function viewOf(ground: Ground, width: number, height = Math.round(width * 0.375)): Piece {
  const { path, height: natural, cut } = grounds[ground];
  return scenery(path, width, height, { size: [720, natural], cut: Math.round((cut * width) / 720) });
}

/** The auctioneer behind his pulpit, in his sale room. */
export const saleroom = (width: number): Piece =>
  viewOf('saleroom', width, 236)
    .put(figure('spine/npc/shangren.sk', 160, 200, 1.1), { left: 26, top: 16 })
    .put(image('ui/auction/pulpit.png', 150, 128), { left: 30, bottom: 6 })
    .put(image('ui/auction/spotlight.png', 200).set({ mouseEnabled: false }), {
      left: Math.round(width / 2) - 60,
      top: 20,
    });

/** A cell as large as can be, on a ground that suits it. */
export function goodsStage(width: number, cell: string, ground: Ground = 'shore'): Piece {
  const whole = viewOf(ground, width);
  const frame = goodsFrame.size * cellScale;
  const light = image('ui/effect/glow.png', 300).set({ mouseEnabled: false });
  if (ground !== 'shore') whole.put(light, { top: (whole.height - 300) / 2 });
  return whole.put(goodsCell(cellScale).as(cell), {
    top: Math.round((whole.height - frame) / 2 - goodsFrame.top * cellScale),
  });
}

/** Its name, and room for two lines below. */
const wordsHeight = 112;

/** What it is: the thing itself, its name and a few words; code finds them by the given names. */
export function goodsAbout(width: number, [cell, name, about]: [cell: string, name: string, about: string]): Piece {
  const stage = goodsStage(width, cell);
  const words = label('它指向你最想去的地方。', text.body, {
    width: width - 2 * space.medium,
    size: 23,
    align: 'center',
    leading: 6,
  });
  return box(width, stage.height + wordsHeight)
    .put(stage, { left: 0, top: 0 })
    .put(label('不迷路罗盘', text.heading, { size: 32 }).as(name), { top: stage.height + space.small })
    .put(box(width, 62).put(words.as(about)), { top: stage.height + 50 });
}
