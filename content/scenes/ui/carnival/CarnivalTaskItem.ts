import { claimed, label, Piece, panel, rewards, taskButton, text } from '../../kit';

/** A task of the carnival. */
export default () =>
  new Piece('View', 656, 112)
    .put(panel('card', 656, 112))
    .put(rewards(2, 0.6).as('list'), { left: 14, top: 14 })
    .put(label('船长升到5级(1/5)', text.name, { width: 270 }).as('lblDesc'), { left: 198 })
    .put(taskButton().as('btn'), { right: 18, top: 20 })
    .put(claimed().as('imgMask'), { right: 20, top: 28 });
