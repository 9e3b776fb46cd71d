import { claimed, label, Piece, panel, rewards, taskButton, text } from '../../kit';

/** What leads to the next title. */
export default () =>
  new Piece('View', 600, 110)
    .put(panel('card', 600, 108))
    .put(rewards(2, 0.62).as('list'), { left: 12, top: 13 })
    .put(label('你要升到25级', text.name, { width: 236 }).as('lblDesc'), { left: 192, top: 18 })
    .put(label('(3/25)', text.name).as('lblProg'), { left: 192, top: 64 })
    .put(taskButton(140).as('btn'), { right: 16, top: 19 })
    .put(claimed().as('imgReward'), { right: 18, top: 26 });
