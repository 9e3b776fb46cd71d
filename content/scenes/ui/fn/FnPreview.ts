import { bannerView, dialog, innerWidth, Piece } from '../../kit';

/** Functions that are still to come, each with a gift. */
export default () =>
  dialog({
    title: '航程预告',
    rows: [
      bannerView('mast', innerWidth(), 190, { top: 0.18 }),
      new Piece('List', innerWidth(), 830, { repeatX: 1, spaceY: 10, vScrollBarSkin: '' }).as('list'),
    ],
  });
