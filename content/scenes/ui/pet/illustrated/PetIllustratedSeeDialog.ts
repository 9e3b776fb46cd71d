import { box, colour, dialog, innerWidth, label, Piece, space, stamp, text, viewOf } from '../../../kit';

/** A pet on the meadow: what it looks like, what it gives, what is told of it. */
export default () => {
  const width = innerWidth(600);
  const card = new Piece('View', 156, 218).of('view/pet/PetIllustratedDetailsItem').as('uiPlayer');
  const meadow = viewOf('meadow', width, 254).put(card).put(stamp('未获得').as('lbGet'), { right: 16, top: 22 });
  const words = label('会说十二种语言。', text.body, {
    width: width - 2 * space.medium,
    size: 23,
    align: 'center',
    leading: 8,
    fill: colour.inkSoft,
  });
  return dialog({
    title: '宠物图鉴',
    width: 600,
    rows: [
      meadow,
      box(width, 40).put(label('彩羽鹦鹉', text.heading, { size: 32 }).as('lbName')),
      new Piece('List', width, 56, { repeatX: 2, spaceX: space.small, spaceY: space.small }).as('listAtr'),
      box(width, 76).put(words.as('lbDesc')),
    ],
  });
};
