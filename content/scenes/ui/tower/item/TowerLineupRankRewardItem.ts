import { label, Piece, panel, rewards, text } from '../../../kit';
import { rankPage } from './TowerLineupRankItem';

/** A rank, and what it is worth. */
export default () =>
  new Piece('View', rankPage.width, 110)
    .put(panel('row-light', rankPage.width, 110))
    .put(label('第4至10名', text.heading).as('lbDesc'), { left: 24, top: 36 })
    .put(rewards(3, 0.62).as('listItem'), { right: 12, top: 12 });
