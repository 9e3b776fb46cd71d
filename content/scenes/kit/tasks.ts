// What is to be done, how far it is, and what it brings.
import { colour, text } from '../../theme/tokens';
import { bannerView } from './offers';
import { box, Piece } from './Piece';
import { barText, button, image, itemIcon, label, panel, progress } from './pieces';
import { claimed, rewards, taskButton } from './shared';
import { sheet, stretched, tabPage } from './window';

/** The same, filled by the game: what it brings, its name, how far it is, and what can be done with it. */
export function taskRow(width: number): Piece {
  const look = (name: string) => panel(name, width, 112);
  return new Piece('View', width, 112)
    .put(look('card').as('imgBg'))
    .put(look('card-on').set({ visible: false }).as('imgReady'))
    .put(look('card-disabled').set({ visible: false }).as('imgTaken'))
    .put(rewards(2, 0.6).as('list'), { left: 14, top: 14 })
    .put(label('击败30只怪物', text.name).as('lblDesc'), { left: 198, top: 18 })
    .put(progress(width - 406, 'green', 0, barText('0/30').as('lblProgress')).as('prog'), { left: 196, top: 58 })
    .put(taskButton().as('btnGoto'), { right: 18, top: 20 })
    .put(claimed().as('imgReceive'), { right: 20, top: 28 });
}

export interface TasksPage {
  /** A picture of `single/offers/` behind the points, and the share of it that is cut off above. */
  scene: [name: string, top: number];
  /** The item that counts. */
  points: string;
  caption: string;
  note: string;
  /** Says how long the tasks still last. */
  counts?: boolean;
}

/** Points on their way from chest to chest, above the tasks that bring them. */
export function tasksPage({ scene, points, caption, note, counts }: TasksPage): Piece {
  const { whole, body } = tabPage();
  const light = { size: 20, fill: colour.sand, strokeWidth: 4 };
  const bar = progress(494, 'gold')
    .as('progActive')
    .put(box(494, 30, { mouseThrough: true }).as('boxActive'), { top: 0 });
  const plate = bannerView(scene[0], 696, 190, { top: scene[1] })
    .put(panel('smoke', 548, 170), { left: 138 })
    .put(image('ui/effect/glow.png', 170).set({ alpha: 0.9, mouseEnabled: false }), { left: -16, top: -10 })
    .put(itemIcon(points, 92), { left: 24, top: 18 })
    .put(label('0', text.big, { size: 44 }).set({ width: 120, align: 'center' }).as('lblActive'), { left: 10, top: 92 })
    .put(label(caption, text.onWood, light), { left: 30, top: 148 })
    .put(bar, { left: 146, top: 112 });
  body.put(plate, { left: 12, top: 104 });
  body.add(stretched(sheet(696, 752, 'DailyTask'), 302, 104));
  const list = new Piece('List', 656, 716, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list');
  body.add(stretched(list, 320, 122));
  body.put(label(note, text.onWood, light), { left: 32, bottom: counts ? 64 : 44 });
  if (counts) body.put(label('', text.onWood, { ...light, fill: colour.gold }).as('lblTime'), { left: 32, bottom: 30 });
  body.put(button('一键领取', { size: 'large', width: 290 }).as('btnAuto'), { right: 20, bottom: 10 });
  return whole;
}
