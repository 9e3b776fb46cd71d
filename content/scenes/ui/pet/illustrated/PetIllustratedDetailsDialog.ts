import { dialog, innerWidth, Piece } from '../../../kit';

const width = 720;

/** The pets in their groups. */
export default () =>
  dialog({
    title: '宠物图鉴',
    width,
    rows: [new Piece('Panel', innerWidth(width), 1000, { vScrollBarSkin: '' }).as('pal')],
  });
