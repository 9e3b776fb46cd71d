import {
  bannerView,
  colour,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  progress,
  rewards,
  sheet,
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
  const light = { size: 23, fill: colour.sand, strokeWidth: 4 };
  const plate = bannerView('lanterns', 696, 250, { top: 0.04 })
    .put(panel('smoke', 676, 232), { top: 8 })
    .put(itemIcon('pass-pink', 78), { left: 20, top: 6 })
    .put(label('0', text.big, { size: 42 }).as('lblProg'), { left: 106, top: 14 })
    .put(label('活动剩余时间', text.onWood, light).as('lblTime'), { right: 26, top: 24 })
    .put(progress(606, 'gold').as('prog'), { left: 32, top: 176 });
  body.put(plate, { left: 12, top: 104 });
  body.put(new Piece('List', 690, 84, { repeatX: 7, spaceX: 7 }).as('listDay').add(day()), { left: 17, top: 360 });
  const tabs = tabBar(['任务', '任务', '特卖'], 640).as('tabType');
  for (const tab of tabs.node.children ?? [])
    tab.children = [picture('tick', 30).named('imgF').set({ x: 170, y: 4, visible: false, mouseEnabled: false }).node];
  body.put(tabs, { left: 40, top: 452 });
  body.add(stretched(sheet(696, 624, 'CarnivalMain'), 516, 14));
  const list = (name: string) => new Piece('List', 656, 636, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as(name);
  body.add(stretched(list('list0'), 532, 28), stretched(list('list2'), 532, 28));
  const holds = panel('smoke', 200, 100).put(rewards(3, 0.5).as('listGoods'), { left: 23, top: 16 });
  body.put(holds.set({ visible: false, anchorX: 0.5 }).as('imgReward'), { left: 300, top: 340 });
  return whole;
};
