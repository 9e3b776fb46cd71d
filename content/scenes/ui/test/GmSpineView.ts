import { backButton, button, Piece, page, panel, screen } from '../../kit';

/** All figures of one kind, for fitting the boxes in which they can be hit. */
export default () => {
  const whole = page();
  whole.add(panel('planks', screen.width, screen.height).set({ tiled: true, left: 0, right: 0, top: 0, bottom: 0 }));
  whole.put(backButton(), { left: 14, top: 14 });
  whole.put(button('导出全部', { colour: 'blue' }).as('btnExport'), { right: 20, top: 18 });
  const list = new Piece('List', 680, 1160, {
    repeatX: 1,
    spaceY: 8,
    vScrollBarSkin: '',
    centerX: 0,
    top: 104,
    bottom: 16,
  });
  return whole.add(list.as('list'));
};
