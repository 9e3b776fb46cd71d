import { Skeleton } from '#engine/animation/Skeleton';
import { Image } from '#engine/controls/Image';
import type { Tab } from '#engine/controls/Tab';
import type { Node } from '#engine/Node';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import type { Entry } from '../main';
import { openMain } from './mainScreen';
import { dim } from './windows';

/** The pier of the harbour and the lawn before it. */
const [left, top] = [1500, 4560];

/** Somebody or something that stands on the map, with what floats above it. */
function stand(ground: Node, file: string, x: number, y: number, { act = 'idle', name = '', turned = false } = {}) {
  const body = ground.addChild(new Skeleton());
  body.load(`spine/${file}.sk`);
  body.play(act);
  Object.assign(body, { x: left + x, y: top + y, zOrder: top + y });
  if (turned) body.scaleX = -1;
  if (!name) return;
  const title = ground.addChild(new Label());
  Object.assign(title, {
    text: name,
    font: 'BenmoJianzi',
    fontSize: 22,
    color: '#fff6dc',
    stroke: 5,
    strokeColor: '#3a1f0b',
  });
  Object.assign(title, { x: left + x - title.width / 2, y: top + y + 4, zOrder: top + y + 1 });
}

/** Floats over a place; its pointer's tip stands there. */
function float(ground: Node, view: Node, x: number, y: number) {
  ground.addChild(view);
  Object.assign(view, { x: left + x - view.width / 2, y: top + y - view.height, zOrder: 1e6 });
  const rest = view.y;
  const rise = () => tween(view, { y: rest - 8 }, 500, { done: () => tween(view, { y: rest }, 500, { done: rise }) });
  rise();
}

function need(item: string, count: string, enough: boolean) {
  const view = new mui.ui.show.ShowNeedUI();
  view.imgItem.skin = `icon/item/${item}.png`;
  view.lblCount.text = count;
  view.lblCount.color = enough ? '#9cf25a' : '#ff9c86';
  view.imgGreen.visible = view.imgTick.visible = enough;
  view.imgRed.visible = !enough;
  return view;
}

/** An island and who lives on it: one to talk to, two who want something, a chest that waits and one that was opened. */
export const villagers: Entry = {
  name: 'island: people',
  async show(stage) {
    const ground = await openMain(stage, left, top);
    stand(ground, 'npc/cunzhang', 176, 470, { name: '村长' });
    const talk = new Image();
    Object.assign(talk, { skin: 'ui/main/talk.png', width: 76, height: 70 });
    float(ground, talk, 182, 296);
    stand(ground, 'npc/yisheng', 596, 496, { name: '采药人' });
    float(ground, need('herb', '5', true), 596, 316);
    stand(ground, 'npc/yufu', 356, 1000, { name: '老船夫' });
    float(ground, need('wood', '100', false), 356, 816);
    stand(ground, 'map/jinbaoxiang', 606, 744);
    float(ground, new mui.ui.show.ShowCallUI(), 606, 654);
    stand(ground, 'map/baoxiang', 170, 712, { act: 'opened' });
    stand(ground, 'hero/luosha', 276, 584, { turned: true });
    stand(ground, 'hero/beilu', 374, 650, { turned: true });
    stand(ground, 'hero/xiaojin', 478, 592, { turned: true });
  },
};

/** A dialog over the harbour. */
const over = (name: string, chosen: number, ...views: (() => Node)[]): Entry => ({
  name,
  async show(stage) {
    await openMain(stage);
    for (const make of views) {
      dim(stage, 0.66);
      const view = stage.addChild(make());
      Object.assign(view, { centerX: 0, centerY: 14 });
      const tab = view.findNode('tab') as Tab | null;
      if (tab) tab.selectedIndex = chosen;
    }
  },
});

export const dialogs = [
  over('window: island map', 0, () => new mui.ui.show.ShowMapDialogUI()),
  over('window: island tasks', 0, () => new mui.ui.show.ShowMapTaskUI()),
];
