import { label, Piece, panel, picture, row, text } from '../../kit';

export default () => {
  const list = new Piece('List', 200, 56, { repeatY: 1 }).of('view/common/ExtList').as('list');
  const digits = new Piece('Box', 200, 56, { clips: true }).as('panel').add(list);
  const words = row([picture('attribute-power', 56), label('战力', text.big, { size: 38, fill: '#fff6dc' })], 4).as(
    'img',
  );
  return new Piece('View', 560, 96, { mouseEnabled: false })
    .put(panel('toast', 640, 96))
    .add(words.set({ x: 60, centerY: 0 }), digits.set({ x: 222, y: 22 }))
    .add(new Piece('Label', 0, 0, { font: 'zhujiemianzhanlizi_1', centerY: -2 }).loose().as('lblChange'));
};
