import { image, label, Piece, text } from '../../../kit';

/** A player's face and name, and how many he has beaten in a row. */
export default () => {
  const head = new Piece('View', 100, 100)
    .put(image('', 80).as('imgHead'))
    .put(image('', 100).as('imgFrame'))
    .as('uiHead');
  return new Piece('View', 640, 130, { mouseEnabled: false })
    .put(image('single/varazizazu/dszz_08.png', 640, 84).as('img'))
    .put(head, { left: 96 })
    .put(label('海风船长', text.onWood).as('lblName'), { left: 212 })
    .put(label('连胜', text.onWood, { fill: '#ffd23f' }), { right: 96 })
    .put(new Piece('Label', 0, 0, { font: 'dingshangzhanzhengzi_1' }).loose().as('lbl'), { right: 164 });
};
