import { box, button, colour, goodsSize, image, itemIcon, label, Piece, panel, row, spread, text } from '../../kit';

/** A floor of the tower: how fast, for what, and on to the next one. */
export default () => {
  const floor = label('第12层', text.heading, { size: 38 }).as('lblValue');
  const time = box(150, 44)
    .put(panel('well', 150, 44))
    .put(image('ui/ins/clock.png', 32), { left: 10, top: 6 })
    .put(label('01:26', text.name, { size: 26 }).as('lblTime'), { left: 54, top: 8 });
  const list = new Piece('List', 4 * goodsSize.width, 300, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list');
  const ticket = row([itemIcon('key', 34).as('imgItem'), label('5/1', text.count, { size: 24 }).as('lbNum')], 4);
  return new Piece('View', 680, 860, { mouseThrough: true })
    .put(spread([floor, time], 500), { top: 110 })
    .put(panel('line', 560, 4), { top: 176 })
    .put(label('战利品', text.heading), { top: 192 })
    .put(list, { top: 240 })
    .put(ticket, { left: 458, top: 618 })
    .put(button('确定', { colour: 'blue', size: 'large', width: 280 }).as('btnOK'), { left: 46, top: 662 })
    .put(button('下一关', { size: 'large', width: 280 }).as('btnNext'), { right: 46, top: 662 })
    .put(label('4s后自动下一关', text.count, { size: 21, fill: colour.sand }).as('lbTime'), { left: 420, top: 756 });
};
