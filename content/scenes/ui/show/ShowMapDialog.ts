import {
  barText,
  box,
  button,
  colour,
  column,
  dialog,
  face,
  iconButton,
  image,
  label,
  panel,
  picture,
  progress,
  redDot,
  row,
  text,
} from '../../kit';

const [width, height] = [600, 880];
/** The picture is as high as its window, so that no empty sea lies round it. */
const size = height;

const mark = (icon: string, name: string, x: number, y: number, warn = false) =>
  column(
    [
      image('ui/main/sign.png', 66).put(image(icon, 44), { top: 10 }),
      label(name, text.count, { size: 21, ...(warn && { fill: colour.badOnDark }) }),
    ],
    -6,
  ).set({
    x,
    y,
  });

/** One island: its picture fills the window, the player is on it; below, how far its tasks are. */
export default () => {
  const view = box(width, height, { clips: true, bgColor: '#2391cf' });
  const map = image('single/miniMap/sjdt_2.png', size).as('imgMap');
  view.add(map.set({ x: -40, y: 0 }));
  view.add(
    mark('ui/map/dt_03_02.png', '传送点', 312, 606),
    mark('ui/main/boss.png', '章鱼王 Lv.20', 450, 624, true),
    image('ui/map/here.png', 120, 60).named('here').set({ x: 230, y: 490 }),
    image('ui/map/pin.png', 96, 118)
      .put(face('captain', '', 92), { top: 1 })
      .set({ x: 242, y: 408 })
      .as('imgMy'),
    panel('bubble', 132, 48)
      .put(label('你在这里', text.name, { size: 23 }), { top: 9 })
      .set({ x: 224, y: 356 }),
  );
  const frame = box(width + 12, height + 12)
    .put(view)
    .put(picture('frame', width + 12, height + 12));
  const back = iconButton('ui/main/sign.png', 80)
    .put(image('ui/function/Map.png', 52))
    .put(redDot().as('boxBackRP'), { right: 0, top: 0 })
    .as('imgBack');
  const bar = progress(280, 'gold', 0.625, barText('62.5%').as('lblProg')).as('prog');
  const state = column([row([picture('star', 30, 32), label('海岛任务', text.name)], 4), bar], 4, 'left');
  const task = button('任务', { width: 170, calls: true }).as('btnTask');
  const foot = box(width + 12, 88)
    .put(back, { left: 4 })
    .put(state, { left: 104, top: 8 })
    .put(task, { right: 4 });
  return dialog({ title: '橘帆港', titleWidth: 240, width: 680, gap: 10, rows: [frame, foot] });
};
