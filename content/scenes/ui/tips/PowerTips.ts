import { label, Piece, panel, picture, row, text } from '../../kit';

/** Slim, since it passes over the heroes' heads. */
export default () => {
  const list = new Piece('List', 130, 40, { repeatY: 1 }).of('view/common/ExtList').as('list');
  const digits = new Piece('Box', 130, 40, { clips: true }).as('panel').add(list);
  const words = row([picture('attribute-power', 34), label('战力', text.onWood)], 4).as('img');
  return new Piece('View', 400, 48, { mouseEnabled: false })
    .put(panel('toast', 480, 46))
    .add(words.set({ x: 60, centerY: 0 }), digits.set({ x: 168, y: 4 }))
    .add(new Piece('Label', 0, 0, { font: 'zhujiemianzhanlizi_1', centerY: -2 }).loose().as('lblChange'));
};
