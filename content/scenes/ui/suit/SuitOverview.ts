import { dialog, figure, innerWidth, Piece, scenery, space } from '../../kit';

/** Who wears the suits, from left to right. */
const models = ['beilu', 'shenshu', 'xingzhi', 'yindun'];

/** All suits on those who wear them, and what they give. */
export default () => {
  const room = scenery('single/suit/red.jpg', innerWidth(), 250, { size: [720, 1600], cut: 700 });
  models.forEach((name, index) => {
    room.put(figure(`spine/hero/${name}.sk`, 130, 190, 0.95), { left: 26 + index * 138, bottom: 26 });
  });
  return dialog({
    title: '时装总览',
    rows: [
      room,
      new Piece('List', innerWidth(), 6 * 75 + 5 * space.small, {
        repeatX: 1,
        spaceY: space.small,
        vScrollBarSkin: '',
      })
        .of('view/common/ExtList')
        .as('list'),
    ],
  });
};
