import {
  box,
  button,
  dialog,
  goodsSize,
  holding,
  innerWidth,
  label,
  Piece,
  row,
  scenery,
  space,
  text,
} from '../../kit';

/** For what is taken apart by its kind; shown on its own tab. */
const decompose = (words: string, name: string) =>
  button(words, { size: 'small', colour: 'blue', width: 150 }).set({ visible: false }).as(name);

/** The bag: what the hold has, in cells that scroll, and how much room there is. */
export default () => {
  const list = new Piece('List', 4 * goodsSize.width, 696, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list');
  const room = [label('容量', text.body), label('0/200', text.name).as('lblCount')];
  return dialog({
    title: '背包',
    tabs: ['道具', '装备', '船员碎片', '宝石'],
    gap: space.small,
    rows: [
      // They lie in no cell, and not everybody finds the shop that takes them.
      scenery('single/goods/hold.jpg', innerWidth(), 178, { size: [720, 230], cut: 6 }).put(
        holding('bDiamond', 'bound-diamond'),
        { right: 14, bottom: 12 },
      ),
      list,
      box(innerWidth(), 50)
        .put(row(room), { top: 10 })
        .put(decompose('装备分解', 'btnEquipDec'), { right: 6, top: 0 })
        .put(decompose('宝石分解', 'btnGemDec'), { right: 6, top: 0 }),
    ],
  });
};
