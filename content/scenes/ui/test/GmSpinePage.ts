import { button, Piece, page } from '../../kit';

/** The figures of one kind. */
export default () => {
  const whole = page();
  whole.put(button('导出全部', { size: 'small', colour: 'blue' }).as('btnExport'), { right: 20, top: 28 });
  const list = new Piece('List', 680, 1152, { repeatX: 1, spaceY: 8, vScrollBarSkin: '', centerX: 0 });
  return whole.add(list.set({ top: 106, bottom: 20 }).as('list'));
};
