import { button, dialog, label, Piece, spread, text } from '../../kit';

/** A bag whose list scrolls and whose tabs change. */
export default () => {
  const list = new Piece('List', 580, 698, { repeatX: 5, spaceX: 10, spaceY: 10, vScrollBarSkin: '' }).as('list');
  list.add(cellOfBag());
  return dialog({
    title: '背包',
    tabs: ['全部', '道具', '装备', '碎片'],
    rows: [
      list,
      spread([label('容量 60/60', text.name).as('lblCount'), button('扩充', { size: 'small', colour: 'blue' })], 580),
    ],
    buttons: [button('一键出售', { colour: 'blue', width: 230 }), button('整理', { width: 230 }).as('btnSort')],
  });
};

function cellOfBag(): Piece {
  const whole = new Piece('View', 108, 108);
  whole.put(new Piece('Image', 108, 108).as('imgBox'));
  whole.put(new Piece('Image', 76, 76).as('imgItem'), { left: 16, top: 13 });
  return whole.put(label('1', text.count).as('lblCount'), { right: 10, bottom: 5 });
}
