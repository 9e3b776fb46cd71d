import { dialog, innerWidth, Piece } from '../../kit';

/** Functions that are still to come, each with a gift. */
export default () =>
  dialog({
    title: '航程预告',
    rows: [new Piece('List', innerWidth(), 940, { repeatX: 1, spaceY: 10, vScrollBarSkin: '' }).as('list')],
  });
