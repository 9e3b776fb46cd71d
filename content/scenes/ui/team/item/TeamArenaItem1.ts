import { image, label, Piece, picture, text } from '../../../kit';

/** A team in its group; who has won it wears the laurel. */
export default () =>
  new Piece('View', 284, 66)
    .put(image('ui/team/zd_14_1.png', 284, 66).as('img'))
    .put(label('浪里白条(橘子湾)', text.body, { size: 20, width: 226 }).as('lblName'), { left: 16, top: 18 })
    .put(picture('medal-1', 38, 43).as('imgWin').set({ visible: false }), { right: 8, top: 9 });
