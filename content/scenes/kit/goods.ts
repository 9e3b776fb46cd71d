// Goods as the game fills them in.
import { cellSize, text } from '../../theme/tokens';
import { row } from './layout';
import { Piece } from './Piece';
import { field, iconButton, label } from './pieces';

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

/** A cell with name and description beside it; code finds them by the given names. */
export function goodsAbout(width: number, [cell, name, about]: [cell: string, name: string, about: string]): Piece {
  const left = goodsSize.width + 10;
  return new Piece('Box', width, goodsSize.height)
    .put(goodsCell().as(cell), { left: 0, top: 0 })
    .put(label('不迷路罗盘', text.heading).as(name), { left, top: 10 })
    .put(label('它指向你最想去的地方。', text.body, { width: width - left, leading: 6 }).as(about), { left, top: 52 });
}
