import { lookCell, Piece } from '../../kit';

export default () => {
  const title = new Piece('View', 207, 53, { width: 188, height: 48, scaleX: 1.1, scaleY: 1.1 });
  return lookCell(298, 98, title.of('view/common/PlayerTitle').as('uiTitle'));
};
