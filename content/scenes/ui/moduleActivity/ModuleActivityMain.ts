import {
  atTop,
  backButton,
  box,
  colour,
  figure,
  iconButton,
  image,
  label,
  Piece,
  page,
  panel,
  row,
  screen,
  text,
} from '../../kit';
import place from './ModuleActivityName';

/** Where the places stand, unless the event says otherwise. */
const places = [
  [228, 340],
  [14, 560],
  [484, 596],
  [44, 830],
  [456, 872],
];

/** Guests who have come for the fair. */
const guests: [name: string, left: number, top: number, turned?: true][] = [
  ['npc/maihua', 300, 1150],
  ['hero/luosha', 388, 1180, true],
  ['npc/wantong', 338, 1212],
];

/** The ground of a festival with its places; each leads to a game, a gift or a task. */
export default () => {
  const edges = { left: 0, right: 0, top: 0, bottom: 0 };
  const whole = page().add(
    image('single/moduleActivity/beach.jpg', screen.width, screen.height).as('imgBg').set(edges),
  );
  const ground = box(screen.width, screen.height, { mouseThrough: true });
  places.forEach(([left, top], index) => {
    // What is wished for draws the eye first.
    const node = place().as(`itemName${index + 1}`);
    ground.put(index ? node : node.set({ scaleX: 1.2, scaleY: 1.2 }), { left, top });
  });
  for (const [name, left, top, turned] of guests) {
    const guest = figure(`spine/${name}.sk`, 0, 0, 0.8).set({ mouseEnabled: false });
    ground.put(turned ? guest.set({ scaleX: -1 }) : guest, { left, top });
  }
  whole.add(ground.set({ centerX: 0, centerY: 0 }));

  const time = label('活动时间:2026年07月01日 00:00-07月15日 00:00', text.onWood, { size: 21 }).as('lblTime');
  const servers = row([
    label('参与区服:橘帆港、翠叶岛', text.onWood, { size: 20, strokeWidth: 4 }).as('lblServer'),
    label('查看', text.onWood, { size: 20, strokeWidth: 4, fill: colour.goodOnDark }).as('lblSee'),
  ]);
  const name = box(220, 34).put(label('橘帆港', text.body).named('lblName'), { top: 4 });
  const names = panel('parchment', 260, 240).put(
    new Piece('List', 220, 204, { repeatX: 1, vScrollBarSkin: '' }).as('list').add(name),
  );
  return whole
    .add(image('ui/moduleActivity/beach-title.png', 400, 120).as('imgTitle').set({ centerX: 0, top: 168 }))
    .add(time.set({ centerX: 0, top: 300 }))
    .add(box(600, 34).put(servers).as('boxServer').set({ centerX: 0, bottom: 18 }))
    .add(names.as('imgServer').set({ centerX: 0, bottom: 66, visible: false }))
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(label('夏日海滩', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .put(atTop(iconButton('ui/gg/help.png', 48).as('imgTips')), { right: 18, top: 18 })
    .put(atTop(iconButton('ui/gg/more.png', 48).as('btnPreview').set({ visible: false })), { right: 80, top: 18 });
};
