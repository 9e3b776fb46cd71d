import { backButton, everywhere, Piece, page, panel, screen, tabBar } from '../../kit';

/** All figures, for fitting the boxes in which they can be hit. */
export default () => {
  const whole = page();
  whole.add(panel('planks', screen.width, screen.height).set({ tiled: true, ...everywhere }));
  whole.put(backButton().as('btnClose'), { left: 14, top: 14 });
  whole.put(tabBar(['角色', '怪物', '弹道'], 480), { left: 104, top: 26 });
  const sheet = panel('parchment', 704, 1176).set({ left: 8, right: 8, top: 94, bottom: 8 });
  return whole.add(sheet, new Piece('Box', screen.width, screen.height, everywhere).as('boxView'));
};
