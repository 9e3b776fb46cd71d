import {
  colour,
  dialog,
  innerWidth,
  label,
  Piece,
  panel,
  row,
  scenery,
  tabBar,
  text,
  wideDialog,
  withIsle,
} from '../../kit';

const width = innerWidth(wideDialog);

/** Who has done most so far: guilds, and those of one's own. */
export default () => {
  const line = new Piece('View', width, 78)
    .put(panel('jgg_10', width, 74).as('img'), { left: 0, top: 0 })
    .put(label('1', text.heading, { size: 34, fill: '#b35407' }).set({ width: 60, align: 'center' }).as('lblRank'), {
      left: 10,
      top: 15,
    })
    .put(label('橘帆船团', text.name, { size: 28 }).as('lblName'), { left: 92, top: 18 })
    .put(label('2680万', text.heading, { size: 30, fill: '#b35407' }).as('lblScore'), { right: 22, top: 17 });
  const own = panel('row-own', width, 62).put(
    row(
      [
        label('我的船团排名', text.name).as('lblTips1'),
        label('3', text.heading, { fill: '#b35407' }).as('lblMyRank'),
        label('1840万', text.name, { fill: colour.good }).as('lblMyScore'),
      ],
      20,
    ),
  );
  const sea = scenery('single/guildChallenge/siege.jpg', width, 170, { size: [720, 760], cut: 330 }).put(
    panel('smoke', 240, 50).put(label('参与船团', text.onWood, { size: 27 }).as('lblTips'), { top: 8 }),
  );
  return dialog({
    title: '船团排行',
    titleWidth: 160,
    width: wideDialog,
    tabs: tabBar(['船团', '成员'], 400),
    rows: [
      sea,
      withIsle(
        new Piece('List', width, 560, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' }).as('list').add(line),
        '还没有人动手，第一刀留给你',
      ),
      own,
    ],
  });
};
