import { box, crewWidth, dialog, innerWidth, label, nothingYet, Piece, panel, picture, scenery, text } from '../../kit';

const width = innerWidth(crewWidth + 4);

/** Posters of those who have taken a beast from others most often. */
export default () => {
  const line = new Piece('Box', width, 74)
    .put(panel('row-light', width, 70), { left: 0, top: 0 })
    .put(picture('seal', 52), { left: 14, top: 9 })
    .put(label('独眼阿宽', text.name, { size: 26 }).named('lblName'), { left: 84, top: 18 })
    .put(label('12', text.heading, { fill: '#b5361f' }).named('lblValue'), { right: 24, top: 16 });
  return dialog({
    title: '悬赏榜',
    width: crewWidth + 4,
    rows: [
      scenery('single/bg/camp-1.jpg', width, 170, { size: [720, 300], cut: 40 }),
      box(width, 590)
        .put(new Piece('List', width, 590, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(line))
        .put(nothingYet('公海上一团和气，难得', width), { top: 200 }),
    ],
  });
};
