import { claimed, label, Piece, panel, rewards, taskButton, text } from '../../kit';

/** A task of the carnival. Four of them fill the page. */
export default () =>
  new Piece('View', 656, 138)
    .put(panel('card', 656, 138))
    .put(rewards(2, 0.82).as('list'), { left: 12, top: 13 })
    .put(label('你升到5级(1/5)', text.heading, { size: 27, width: 230, leading: 6 }).as('lblDesc'), { left: 250 })
    .put(taskButton(150).as('btn'), { right: 18, top: 34 })
    .put(claimed().as('imgMask'), { right: 20, top: 40 });
