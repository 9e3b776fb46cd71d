import { innerWidth, label, Piece, panel, playerHead, text } from '../../../kit';

/** The pages of the rank dialog. */
export const rankPage = { width: innerWidth(700), height: 930 };

/** Somebody in a list of ranks. */
export default () =>
  new Piece('View', rankPage.width, 92)
    .put(panel('row-light', rankPage.width, 92))
    .put(label('4', text.heading).set({ width: 80, align: 'center' }).as('lbRank'), { left: 12, top: 28 })
    .put(playerHead(72).as('uiHead'), { left: 108, top: 10 })
    .put(label('海风船长', text.name).as('lbName'), { left: 196, top: 14 })
    .put(label('战力:12.8万', text.caption).as('lbFight'), { left: 196, top: 50 })
    .put(label('第12层', text.heading).as('lbScore'), { right: 22, top: 28 });
