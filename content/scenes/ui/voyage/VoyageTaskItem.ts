import { claimed, label, Piece, panel, rewards, taskButton, text } from '../../kit';

/** What leads to the next title. */
export default () =>
  new Piece('View', 580, 104)
    .put(panel('card', 580, 102))
    .put(rewards(2, 0.55).as('list'), { left: 12, top: 14 })
    .put(label('船长要升到25级', text.name, { width: 230 }).as('lblDesc'), { left: 176, top: 16 })
    .put(label('(3/25)', text.name).as('lblProg'), { left: 176, top: 62 })
    .put(taskButton(140).as('btn'), { right: 14, top: 16 })
    .put(claimed().as('imgReward'), { right: 16, top: 24 });
