import { label, Piece, panel, picture, text } from '../../../kit';

/** All captains of both camps, the best first. */
export default () => {
  const line = new Piece('Box', 640, 78)
    .put(panel('jgg_71', 640, 74).named('img'), { left: 0, top: 0 })
    .put(label('1', text.heading, { size: 32, fill: '#ffffff' }).set({ width: 60, align: 'center' }).named('lblIdx'), {
      left: 8,
      top: 17,
    })
    .put(label('海风船长', text.count, { size: 27 }).named('lblName'), { left: 84, top: 19 })
    .put(label('[橘子湾]', text.count, { size: 19 }).named('lblServer'), { left: 300, top: 23 })
    .put(label('286', text.count, { size: 30 }).named('lblScore'), { right: 22, top: 17 });
  return new Piece('View', 668, 904)
    .put(new Piece('List', 640, 870, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' }).as('list').add(line), { top: 8 })
    .put(picture('arrow-down', 44, 32).as('imgArrow').set({ mouseEnabled: false }), { bottom: 0 });
};
