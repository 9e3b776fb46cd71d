import { label, Piece, panel, picture, text } from '../../../kit';

/** All captains of both camps, the best first. */
export default () => {
  const line = new Piece('Box', 640, 66)
    .put(panel('jgg_71', 640, 62).named('img'), { left: 0, top: 0 })
    .put(label('1', text.heading, { fill: '#ffffff' }).set({ width: 60, align: 'center' }).named('lblIdx'), {
      left: 8,
      top: 14,
    })
    .put(label('海风船长', text.name).named('lblName'), { left: 84, top: 16 })
    .put(label('[橘子湾]', text.caption).named('lblServer'), { left: 270, top: 20 })
    .put(label('286', text.name).named('lblScore'), { right: 22, top: 16 });
  return new Piece('View', 668, 904)
    .put(new Piece('List', 640, 870, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' }).as('list').add(line), { top: 8 })
    .put(picture('arrow-down', 44, 32).as('imgArrow').set({ mouseEnabled: false }), { bottom: 0 });
};
