import {
  box,
  colour,
  dialog,
  image,
  innerWidth,
  label,
  nothingYet,
  Piece,
  picture,
  scenery,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);
const [poster, height] = [190, 265];

/** Posters of those who have taken a beast from others most often. */
export default () => {
  const one = new Piece('Box', poster, height)
    .put(image('ui/pirateReport/paper.png', poster, height), { left: 0, top: 0 })
    .put(picture('attribute-attack', 70), { top: 58 })
    .put(label('12', text.heading, { size: 60, fill: '#b5361f' }).named('lblValue'), { top: 122 })
    .put(image('ui/pirateReport/hzrb_pz_05_3.png', 196, 46), { top: 208 })
    .put(label('独眼阿宽', text.count, { size: 20, fill: colour.cream }).named('lblName'), { top: 215 });
  const list = new Piece('List', width, 2.4 * height, { repeatX: 3, spaceX: 14, spaceY: 10, vScrollBarSkin: '' });
  return dialog({
    title: '悬赏榜',
    width: wideDialog,
    rows: [
      scenery('single/bg/camp-2.jpg', width, 170, { size: [720, 240], cut: 26 }),
      box(width, list.height)
        .put(list.as('list').add(one), { left: 0, top: 0 })
        .put(nothingYet('公海上一团和气，难得', width), { top: 290 }),
    ],
  });
};
