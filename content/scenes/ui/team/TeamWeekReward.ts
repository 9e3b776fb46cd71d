import {
  dialog,
  innerWidth,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  rewards,
  scenery,
  space,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** The deeper a team has come by the end of the week, the more there is. */
export default () => {
  const row = new Piece('Box', width, 180)
    .put(panel('card', width, 174), { left: 0, top: 2 })
    .put(label('第1-10层', text.name, { size: 26 }).named('lblName'), { left: 24, top: 14 })
    .put(
      picture('tag-new', 124, 38)
        .put(label('当前', text.count, { size: 20 }), { left: 34, top: 4 })
        .named('imgCurr'),
      { right: 0, top: 8 },
    )
    .put(rewards(5, 0.82).named('listReward'), { left: 14, top: 54 });
  const depth = scenery('single/worldBoss/abyss.jpg', width, 200, { size: [720, 760], cut: 380 })
    .put(itemIcon('chest-wood', 84), { left: 70, top: 66 })
    .put(itemIcon('chest-silver', 116), { left: 204, top: 56 })
    .put(itemIcon('chest-gold', 160), { left: 370, top: 28 });
  return dialog({
    title: '每周奖励',
    width: wideDialog,
    rows: [
      depth,
      new Piece('List', width, 4 * 184, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' }).as('list').add(row),
    ],
  });
};
