import {
  box,
  dialog,
  image,
  innerWidth,
  itemIcon,
  label,
  Piece,
  panel,
  rewards,
  scenery,
  space,
  tabBar,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** What one's own place brings, and what the camp's victory brings to all. */
export default () => {
  const place = new Piece('View', width, 178)
    .put(panel('card', width, 174), { left: 0, top: 0 })
    .put(label('战场个人积分第1名', text.name, { size: 26 }).as('lbDesc'), { left: 24, top: 12 })
    .put(rewards(5, 0.82).as('listItem'), { left: 14, top: 52 });
  const camp = new Piece('View', width, 206)
    .put(image('single/worldBoss/sjboss_07_01.png', width, 200).as('img'), { left: 0, top: 0 })
    .put(label('胜利阵营奖励', text.onWood, { fill: '#ffffff' }).as('lbDesc'), { top: 10 })
    .put(rewards(5, 0.78).as('listItem'), { left: 26, top: 66 });
  const list = (name: string, cell: Piece) =>
    new Piece('List', width, 640, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' }).as(name).add(cell);
  const strait = scenery('single/varazizazu/archipelago.jpg', width, 190, { size: [720, 1280], cut: 330 })
    .put(image('ui/pvp/ship-own.png', 180, 172), { left: 12, top: 10 })
    .put(image('ui/pvp/ship-other.png', 180, 172), { right: 12, top: 10 })
    .put(itemIcon('chest-gold', 150), { top: 22 });
  return dialog({
    title: '个人奖励',
    titleWidth: 160,
    width: wideDialog,
    tabs: tabBar(['个人奖励', '阵营奖励'], 420),
    rows: [
      strait,
      box(width, 640)
        .put(list('list0', place))
        .put(list('list1', camp).set({ visible: false })),
    ],
  });
};
