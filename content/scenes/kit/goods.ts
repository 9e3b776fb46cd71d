// Goods as the game fills them in.
import { cellSize } from '../../theme/tokens';
import { Piece } from './Piece';

/** The frame inside a goods cell, and the cell around it with room for a name below. */
export const goodsFrame = { size: 120, left: 10, top: 6 };
export const goodsSize = { width: 140, height: 160 };

/** What was drawn for a frame of the usual size grows with it. */
export const goodsScale = goodsFrame.size / cellSize;

/** The game's own goods cell. Its frame is 120 at scale 1. */
export const goodsCell = (scale = 1): Piece =>
  new Piece('View', goodsSize.width * scale, goodsSize.height * scale, {
    ...goodsSize,
    scaleX: scale,
    scaleY: scale,
  }).of('view/goods/GoodsGrid');

/** Two rows of rewards, and the upper edge of the third: there is more. */
export const rewardRows = 322;

/** Cells without names, so the rows stand closer. */
export const rewardList = (columns: number): Piece =>
  new Piece('List', columns * goodsSize.width, rewardRows, {
    repeatX: columns,
    spaceY: -22,
    vScrollBarSkin: '',
  }).as('list');
