import { box, colour, dialog, label, Piece, row, space, stamp, text } from '../../../kit';

/** A pet: what it looks like, what it gives, what is told of it. */
export default () => {
  const card = new Piece('View', 156, 218).of('view/pet/PetIllustratedDetailsItem').as('uiPlayer');
  const words = box(330, 218)
    .put(label('彩羽鹦鹉', text.heading).as('lbName'), { left: 0, top: 4 })
    .put(new Piece('List', 330, 80, { repeatX: 1, spaceY: space.hair }).as('listAtr'), { left: 0, top: 50 })
    .put(label('会说十二种语言。', text.body, { width: 330, leading: 8, fill: colour.inkSoft }).as('lbDesc'), {
      left: 0,
      top: 142,
    })
    .put(stamp('未获得').as('lbGet'), { right: -6, top: 0 });
  return dialog({ title: '宠物图鉴', width: 640, rows: [row([card, words], space.large, 'top')] });
};
