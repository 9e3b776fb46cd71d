import { image, label, Piece, row, text } from '../../../kit';

/** "Who" "has taken" "what". */
export default () => {
  const words = [
    label('海风船长', text.onWood).as('lblWho'),
    label('占领了', text.onWood, { fill: '#ffffff' }).as('lblTips'),
    label('灯塔', text.onWood, { fill: '#ffd23f' }).as('lblTar'),
  ];
  return new Piece('View', 640, 84, { mouseEnabled: false })
    .put(image('single/varazizazu/dszz_27.png', 640, 72).as('img'))
    .put(row(words));
};
