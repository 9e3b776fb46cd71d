import { fairBoard, label, Piece, panel, rewards, text } from '../../../kit';

/** What one of the days brings. */
export default () =>
  new Piece('View', 206, 176)
    .put(panel('card-on', 206, 166), { left: 0, top: 10 })
    .put(fairBoard(170).put(label('第一天', text.onWood, { size: 23 }).as('lbDay'), { top: 8 }), { top: 0 })
    .put(rewards(2, 0.66).as('listItem').set({ centerX: 0 }), { top: 62 });
