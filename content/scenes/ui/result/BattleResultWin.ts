import { board, box, figure, Piece, page, panel, screen, tapToClose } from '../../kit';

/** Where the ribbon's middle lies; the stars stand above it. */
const ribbon = 392;

/** Victory. What it was worth stands on the parchment, the buttons below the frame: both come with the mode's page. */
export default () => {
  const window = board(680, 590);
  window.put(panel('parchment', 622, 530));
  return page()
    .put(tapToClose(), { left: 0, top: 0 })
    .put(figure('spine/scene/rays.sk', screen.width, 330).set({ mouseEnabled: false }), { top: 0 })
    .put(figure('spine/scene/confetti.sk', screen.width, 0).set({ mouseEnabled: false }).as('confetti'), { top: 0 })
    .put(window, { top: ribbon + 4 })
    .put(box(680, 860, { mouseThrough: true }).as('img'), { top: ribbon + 4 })
    .put(new Piece('Box', 0, 0, { mouseEnabled: false }).as('box'), { left: 360, top: ribbon });
};
