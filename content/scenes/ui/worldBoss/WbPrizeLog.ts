import {
  box,
  dialog,
  image,
  innerWidth,
  label,
  nothingYet,
  Piece,
  panel,
  picture,
  scenery,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** Who has struck the last blow, and how hard he struck in all. */
export default () => {
  const line = new Piece('Box', width, 92)
    .put(panel('row-light', width, 88), { left: 0, top: 0 })
    .put(picture('seal', 60), { left: 16, top: 13 })
    .put(label('海风船长', text.name, { size: 27 }).named('lblName'), { left: 92, top: 10 })
    .put(label('2026/12/24', text.caption, { size: 20 }).named('lblDay'), { left: 92, top: 50 })
    .put(label('20:15:08', text.caption, { size: 20 }).named('lblTime'), { left: 216, top: 50 })
    .put(label('268万', text.heading, { size: 34, fill: '#b35407' }).named('lblValue'), { right: 22, top: 22 });
  const sea = scenery('single/worldBoss/sea.jpg', width, 210, { size: [720, 760], cut: 250 })
    .put(image('ui/function/WorldBoss.png', 130), { top: 30 })
    .put(
      box(width - 10, 62, { clips: true }).add(image('ui/worldBoss/swell.png', width - 10, 124).set({ x: 0, y: 0 })),
      {
        bottom: 5,
      },
    );
  return dialog({
    title: '战绩',
    width: wideDialog,
    rows: [
      sea,
      box(width, 620)
        .put(new Piece('List', width, 620, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(line))
        .put(nothingYet('还没有人打败过它，第一个会是你吗？', width), { top: 290 }),
    ],
  });
};
