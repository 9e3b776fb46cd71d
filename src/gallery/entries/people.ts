import { Skeleton } from '#engine/animation/Skeleton';
import { Image } from '#engine/controls/Image';
import type { Tab } from '#engine/controls/Tab';
import type { Node } from '#engine/Node';
import type { HtmlText } from '#engine/text/HtmlText';
import { Label } from '#engine/text/Label';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import type { Entry } from '../main';
import { mainScreen, openMain } from './mainScreen';
import { dim, fill } from './windows';

interface Message {
  own?: boolean;
  face?: string;
  frame?: string;
  title?: string;
  name: string;
  words: string;
}

const sticker = (name: string) => `<img src='ui/chatFace/${name}.png' width='90' height='75'/>`;
const goods = (name: string, colour: string) => `<a href='goods'><font color='${colour}'>[${name}]</font></a>`;

const messages: Message[] = [
  {
    face: 'goldie',
    frame: 'frame-crown',
    title: 'captain',
    name: '小金 Lv.41',
    words: '沉船湾的章鱼王刷新了，还差两个人！',
  },
  { name: '系统消息', words: `<font color='#0f7acb'>罗莎</font> 打开黄金宝箱，获得 ${goods('海神三叉戟', '#d23030')}` },
  { face: 'rosa', frame: 'frame-gold', title: 'hunter', name: '罗莎 Lv.34', words: sticker('party') },
  {
    own: true,
    face: 'captain',
    frame: 'frame-gold',
    title: 'helmsman',
    name: '海风船长 Lv.36',
    words: '恭喜！算我一个，码头集合',
  },
  { face: 'boatswain', frame: 'frame-anchor', title: 'monster', name: '铁锚 Lv.33', words: '我带船锚，专治章鱼！' },
  {
    face: 'panda',
    frame: 'frame-flower',
    name: '胖达 Lv.28',
    words: '打完请大家吃烤鱼，谁也不许先走哦。我先去沙滩上生火，你们慢慢打',
  },
  {
    own: true,
    face: 'captain',
    frame: 'frame-gold',
    title: 'helmsman',
    name: '海风船长 Lv.36',
    words: '一言为定，出发！',
  },
];

/** Lays one message out as its text needs, and returns its height. */
function write(cell: Node, { own = false, face, frame, title, name, words }: Message): number {
  const [half, other] = own ? ['uiRight', 'uiLeft'] : ['uiLeft', 'uiRight'];
  cell.findNode(other)!.visible = false;
  const side = cell.findNode(half)!;
  const part = <T extends Node>(key: string) => side.findNode(key) as T;
  part<Image>('imgHead').skin = face ? `icon/head/${face}.png` : 'ui/main/medal.png';
  part<Image>('imgFrame').skin = frame ? `icon/head/${frame}.png` : 'icon/item/megaphone.png';
  if (!face) {
    Object.assign(part('imgHead'), { width: 84, height: 84, x: 4, y: 4 });
    Object.assign(part('imgFrame'), { width: 50, height: 50, x: 21, y: 19 });
  }
  part('uiTitle').visible = Boolean(title);
  if (title) part<Image>('uiTitle').skin = `icon/title/${title}.png`;
  part<Label>('lblName').text = name;
  if (!face) part<Label>('lblName').color = '#ffd23f';
  const html = part<HtmlText>('html');
  html.innerHTML = words;
  const bubble = part<Image>('imgSkin');
  if (!face) bubble.skin = 'ui/chat/bubble-news.png';
  const width = Math.min(448, Math.ceil(html.contentWidth) + 42);
  const height = Math.max(58, Math.ceil(html.contentHeight) + 32);
  const x = own ? side.width - 104 - width : 104;
  Object.assign(bubble, { width, height, x });
  html.position.set(x + (own ? 15 : 27), bubble.y + Math.round((height - 5 - html.contentHeight) / 2));
  return Math.max(104, bubble.y + height);
}

/** The world channel over the island. The sheet slides up; messages follow one by one. */
export const chat: Entry = {
  name: 'window: chat',
  async show(stage) {
    await mainScreen.show(stage);
    const view = fill(stage, new mui.ui.show.ShowChatUI());
    let y = 10;
    messages.forEach((message, index) => {
      const cell = new mui.ui.show.ShowChatItemUI();
      view.listChat.addChild(cell);
      cell.y = y;
      y += write(cell, message) + 16;
      cell.alpha = 0;
      tween(cell, { alpha: 1 }, 200, { delay: 200 + index * 60 });
    });
    const { y: rest } = view.boxSheet;
    view.boxSheet.y = rest + view.boxSheet.height;
    tween(view.boxSheet, { y: rest }, 220, { ease: strongOut });
  },
};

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
  over('window: friends', 0, () => new mui.ui.show.ShowFriendsUI()),
  over('window: island tasks', 0, () => new mui.ui.show.ShowMapTaskUI()),
];
