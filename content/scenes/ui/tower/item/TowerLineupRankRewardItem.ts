import { label, Piece, panel, picture, rewards, text } from '../../../kit';
import { rankPage } from './TowerLineupRankItem';

/** A rank, and what it is worth. */
export default () =>
  new Piece('View', rankPage.width, 110)
    .put(panel('card', rankPage.width, 110))
    .put(picture('medal-1', 64, 72).set({ visible: false }).as('imgMedal'), { left: 22, top: 16 })
    .put(label('第4至10名', text.heading).as('lbDesc'), { left: 24, top: 36 })
    .put(rewards(3, 0.7).as('listItem'), { right: 10, top: 8 });
