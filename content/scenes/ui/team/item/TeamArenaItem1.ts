import { image, label, Piece, picture, text } from '../../../kit';

/** A team in its boat; who has won the group's race wears the medal. */
export default () =>
  new Piece('View', 284, 66)
    .put(image('ui/team/zd_14_1.png', 284, 66).as('img'))
    .put(label('浪里白条(橘子湾)', text.name, { size: 21, width: 222 }).as('lblName'), { left: 26, top: 19 })
    .put(picture('medal-1', 42, 47).as('imgWin').set({ visible: false }), { right: 6, top: 7 });
