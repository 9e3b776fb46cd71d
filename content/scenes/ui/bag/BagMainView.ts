import { box, button, dialog, goodsSize, innerWidth, label, Piece, row, space, text } from '../../kit';

/** The bag: cells that scroll, and how much room there is. */
export default () => {
  const list = new Piece('List', 4 * goodsSize.width, 760, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list');
  const room = [label('容量', text.body), label('0/200', text.name).as('lblCount')];
  return dialog({
    title: '背包',
    tabs: ['道具', '装备', '船员碎片', '宝石'],
    gap: space.small,
    rows: [
      box(innerWidth(), 1),
      list,
      box(innerWidth(), 50)
        .put(row(room), { left: 210, top: 10 })
        .put(
          button('装备分解', { size: 'small', colour: 'blue', width: 150 }).set({ visible: false }).as('btnEquipDec'),
          {
            right: 6,
            top: 0,
          },
        ),
    ],
  });
};
