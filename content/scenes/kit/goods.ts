// Goods as the game fills them in.
import { cellSize } from '../../theme/tokens';
import { row } from './layout';
import { Piece } from './Piece';
import { field, iconButton } from './pieces';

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

/** Least, minus, a number to type, plus, most. */
export const chooseCount = (width = 120): Piece => {
  const button = (look: string, name: string) => iconButton(`ui/gg/${look}.png`, 54).as(name);
  const parts = [
    button('least', 'btnMin'),
    button('minus', 'btnDel'),
    field('input', width, { align: 'center', restrict: '0-9', text: '1' }),
    button('plus', 'btnAdd'),
    button('most', 'btnMax'),
  ];
  const line = row(parts);
  return new Piece('View', line.width, line.height).put(line).as('chooseCount').script('view/common/ChooseCountScript');
};
