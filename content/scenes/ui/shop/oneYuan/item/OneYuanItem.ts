import { box, button, colour, label, Piece, panel, rewards, soldOut, text } from '../../../../kit';

/** A small pack: free for a while, or for some coins. */
export default () => {
  const pay = box(176, 66)
    .as('boxPur')
    .put(button('免费', { width: 176 }).as('btnPur'));
  const limit = label('限购:1/1', text.caption, { size: 22, fill: colour.good });
  return new Piece('View', 684, 170)
    .put(panel('card', 684, 168), { left: 0, top: 0 })
    .put(rewards(3, 1.02).as('listItem'), { left: 18, top: 18 })
    .put(box(176, 26).put(limit.as('lbLimit')), { right: 20, top: 28 })
    .put(pay, { right: 20, top: 66 })
    .put(soldOut().as('imgsq'), { right: 38, top: 74 });
};
