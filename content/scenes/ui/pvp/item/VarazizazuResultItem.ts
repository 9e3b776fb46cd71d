import { campMark, image, label, Piece, panel, picture, row, text } from '../../../kit';

/** One camp at the end: won or lost, what it has gathered, and its captains. */
export default () => {
  const small = { size: 20 };
  const line = new Piece('Box', 324, 78)
    .put(image('single/varazizazu/dszz_15.png', 324, 74).named('img'), { left: 0, top: 0 })
    .put(
      picture('tag-hot', 66, 30)
        .put(label('MVP', text.count, { size: 19 }), { left: 10, top: 3 })
        .named('imgMvp'),
      { right: 6, top: 4 },
    )
    .put(label('海风船长', text.count, { size: 24 }).named('lblName'), { left: 12, top: 5 })
    .put(label('[橘子湾]', text.count, small).named('lblServer'), { left: 8, top: 41 })
    .put(label('286', text.count, { size: 27 }).named('lblScore'), { left: 196, top: 3 })
    .put(label('8/12/3', text.count, small).named('lbl1'), { right: 84, top: 41 })
    .put(label('120', text.count, small).named('lbl2'), { right: 12, top: 41 });
  const list = new Piece('List', 324, 620, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' });
  return new Piece('View', 344, 930)
    .put(image('single/varazizazu/dszz_13.png', 344, 930).as('img'))
    .put(campMark(92), { top: -30 })
    .put(image('ui/main/dszz_18.png', 150, 82).as('imgWin'), { top: 66 })
    .put(
      panel('smoke', 316, 44).put(
        label('红帆阵营资源: 1280', text.count, { size: 23, fill: '#89c6ff' }).as('lblDesc'),
        { top: 8 },
      ),
      { top: 150 },
    )
    .put(
      row(
        [label('杀敌/助攻/阵亡', text.caption, small), label('占领贡献', text.caption, small).as('lblScoreName')],
        26,
      ),
      { top: 198 },
    )
    .put(list.as('list').add(line), { top: 232 })
    .put(picture('arrow-down', 40, 29).as('imgArrow').set({ mouseEnabled: false }), { bottom: 12 });
};
