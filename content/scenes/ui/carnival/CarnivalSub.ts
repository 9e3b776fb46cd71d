import {
  colour,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  progress,
  rewards,
  stretched,
  tabBar,
  tabPage,
  text,
} from '../../kit';

/** One of the seven days, on a string. */
const day = () =>
  new Piece('Box', 92, 84)
    .put(panel('jgg_01', 16, 7).named('img1'), { left: -8, top: 38 })
    .put(panel('jgg_01', 16, 7).named('img2'), { right: -8, top: 38 })
    .put(new Piece('Button', 88, 70, { skin: 'ui/gg/tab.png', mouseEnabled: false }).named('btn'), { top: 6 })
    .put(picture('arrow-down', 26, 18).named('imgSelect'), { bottom: -6 })
    .put(label('第1天', text.count, { size: 20 }).named('lblDay'), { top: 28 })
    .put(picture('lock', 26, 30).named('imgLock'), { right: 2, top: 2 })
    .put(picture('tick', 30).named('imgF'), { right: 2, top: 0 });

/** The captain's first week: points on their way to great gifts, seven days, two sets of tasks and a stall each. */
export default () => {
  const { whole, body } = tabPage();
  const light = { size: 20, fill: colour.sand, strokeWidth: 4 };
  const plate = panel('plate', 696, 196)
    .put(itemIcon('pass-pink', 74), { left: 14, top: 34 })
    .put(label('0', text.big, { size: 36 }).set({ width: 100, align: 'center' }).as('lblProg'), { left: 2, top: 108 })
    .put(progress(520, 'gold').as('prog'), { left: 112, top: 128 })
    .put(label('活动剩余时间', text.onWood, light).as('lblTime'), { left: 112, top: 164 });
  body.put(plate, { left: 12, top: 104 });
  body.put(new Piece('List', 690, 84, { repeatX: 7, spaceX: 7 }).as('listDay').add(day()), { left: 17, top: 308 });
  const tabs = tabBar(['任务', '任务', '特卖'], 640).as('tabType');
  for (const tab of tabs.node.children ?? [])
    tab.children = [picture('tick', 30).named('imgF').set({ x: 170, y: 4, visible: false, mouseEnabled: false }).node];
  body.put(tabs, { left: 40, top: 404 });
  body.add(stretched(panel('parchment', 696, 672), 468, 18));
  const list = (name: string) => new Piece('List', 656, 636, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as(name);
  body.add(stretched(list('list0'), 486, 36), stretched(list('list2'), 486, 36));
  const holds = panel('smoke', 200, 100).put(rewards(3, 0.5).as('listGoods'), { left: 23, top: 16 });
  body.put(holds.set({ visible: false, anchorX: 0.5 }).as('imgReward'), { left: 300, top: 290 });
  return whole;
};
