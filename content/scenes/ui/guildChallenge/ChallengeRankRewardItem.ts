import { label, Piece, panel, rewards, text } from '../../kit';

/** What a range of places brings. */
export default () =>
  new Piece('View', 598, 150)
    .put(panel('card', 598, 146), { left: 0, top: 0 })
    .put(label('船团伤害排行榜第1名', text.name).as('lbDesc'), { left: 22, top: 12 })
    .put(rewards(5, 0.66).as('listItem'), { left: 16, top: 50 });
