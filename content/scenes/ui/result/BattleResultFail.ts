import { board, box, button, figure, Piece, page, panel, tapToClose } from '../../kit';

const ribbon = 560;

/** Defeat: quieter than victory, and with a way to go on. */
export default () => {
  const window = board(680, 330).as('board');
  window.add(panel('parchment', 622, 270).loose().set({ left: 29, right: 29, top: 30, bottom: 30 }));
  return page()
    .put(tapToClose(), { left: 0, top: 0 })
    .put(figure('spine/hero/beilu.sk', 300, 0, 1.15).as('boxHero'), { top: ribbon - 90 })
    .put(window, { top: ribbon + 4 })
    .put(box(680, 560, { mouseThrough: true }).as('img'), { top: ribbon + 4 })
    .put(button('提升船员', { colour: 'blue', width: 260 }).set({ visible: false }).as('btnCrew'), {
      top: ribbon + 476,
    })
    .put(new Piece('Box', 0, 0, { mouseEnabled: false }).as('box'), { left: 360, top: ribbon });
};
