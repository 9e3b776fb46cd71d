import { image, label, Piece, playerHead, text } from '../../../kit';

/** A player's face and name, and how many he has beaten in a row. */
export default () =>
  new Piece('View', 640, 130, { mouseEnabled: false })
    .put(image('single/varazizazu/dszz_08.png', 640, 84).as('img'))
    .put(playerHead(116).as('uiHead'), { left: 88 })
    .put(label('海风船长', text.onWood).as('lblName'), { left: 212 })
    .put(label('连胜', text.onWood, { fill: '#ffd23f' }), { right: 96 })
    .put(new Piece('Label', 0, 0, { font: 'dingshangzhanzhengzi_1' }).loose().as('lbl'), { right: 164 });
