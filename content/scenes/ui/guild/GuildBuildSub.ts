import {
  box,
  crewWidth,
  html,
  iconButton,
  label,
  Piece,
  panel,
  picture,
  progress,
  scenery,
  space,
  text,
} from '../../kit';

const yardHeight = 360;

/** The first page: the next ship grows with every plank. Chests stand on the bar; what one can give lies in `box`. */
export default () => {
  const work = panel('smoke', crewWidth - 16, 96).put(progress(540, 'gold', 0.4).as('prog'), { top: 30 });
  const yard = scenery('single/bg/dct_03.png', crewWidth, yardHeight, { size: [720, 400], cut: 0 })
    .put(work, { bottom: 8 })
    .put(picture('pill', 330, 46).put(label('本日船团经验:2400/6000', text.count).as('lblDailyCapital'), { top: 9 }), {
      left: 12,
      top: 14,
    })
    .put(iconButton('ui/gg/help.png', 52).as('imgTips'), { right: 14, top: 14 });
  const line = new Piece('Box', 590, 62)
    .put(label('2026/12/24 20:15:00', text.caption, { size: 19 }).named('lblTime'), { left: 10, top: 4 })
    .put(html('罗莎 钉了几块木板，船团经验+100', text.body, 570, { size: 22, fill: '#4d4e4f' }).named('htmlDesc'), {
      left: 10,
      top: 28,
    });
  const log = new Piece('List', 590, 160, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('listLog')
    .add(line);
  return new Piece('View', crewWidth, 926)
    .put(panel('parchment', crewWidth, 574), { top: yardHeight - 8 })
    .put(box(614, 326, { mouseThrough: true }).as('box'), { top: yardHeight + 14 })
    .put(
      panel('well', 612, 184)
        .put(log, { top: 12 })
        .put(label('今天还没有人来，先钉一块木板', text.body).as('lblNone').set({ visible: false }), { top: 74 }),
      { top: yardHeight + 352 },
    )
    .put(yard, { top: 0 });
};
