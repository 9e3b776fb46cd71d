import type { Skeleton } from '#engine/animation/Skeleton';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { backOut, strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import type { Entry } from '../main';
import { fill, openSampleGame } from './windows';

/** Shows a window over a dimmed sea, growing as dialogs do. */
function grow(stage: Stage, window: Node) {
  stage.addChild(window);
  Object.assign(window, { centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 });
  window.scale.set(0);
  tween(window, { scale: 1.05 }, 200, { done: () => tween(window, { scale: 1 }, 100) });
}

const entry = (name: string, show: (stage: Stage) => void): Entry => ({
  name,
  async show(stage) {
    await openSampleGame();
    show(stage);
  },
});

const things = ['crown', 'trident', 'compass', 'ring', 'spyglass', 'key', 'fish', 'coconut', 'feather', 'horn'];

export const bag = entry('window: bag', stage => {
  const view = new mui.ui.show.ShowBagUI();
  const list: List = view.list;
  const goods = Array.from({ length: 60 }, (_, index) => ({
    item: things[index % 10],
    quality: 7 - (index % 7),
    count: index + 1,
  }));
  list.renderHandler = (cell, index) => {
    const { item, quality, count } = list.array[index] as (typeof goods)[number];
    const parts = cell as Node & Record<'imgBox' | 'imgItem', { skin: string }> & { lblCount: { text: string } };
    parts.imgBox.skin = `ui/itemBox/djk_0${quality}.png`;
    parts.imgItem.skin = `icon/item/${item}.png`;
    parts.lblCount.text = String(count);
  };
  list.array = goods;
  view.tab.selectedIndex = 0;
  view.tab.selectHandler = index => {
    list.array = index ? goods.filter((_, number) => number % 4 === index) : goods;
  };
  view.btnSort.on('click', () => {
    list.array = [...list.array].sort((one, other) => other.quality - one.quality);
  });
  grow(stage, view);
});

export const confirm = entry('window: confirm', stage => grow(stage, new mui.ui.show.ShowConfirmUI()));

const figureIn = (holder: Node) => holder.nodes[0] as Skeleton;

/** A tap makes it show what it can do. */
function answers(holder: Node, act: string) {
  holder.on('click', () => figureIn(holder).play(act, false, () => figureIn(holder).play('idle')));
}

export const star = entry('window: hero star', stage => {
  answers(fill(stage, new mui.ui.show.ShowHeroStarUI()).boxHero, 'skill1');
});

export const pet = entry('window: pet', stage => {
  answers(fill(stage, new mui.ui.show.ShowPetUI()).boxPlayer, 'move');
});

/** The rider sits in the saddle, and both breathe. */
export const mount = entry('window: mount', stage => {
  const view = fill(stage, new mui.ui.show.ShowMountUI());
  figureIn(view.back).play('idle_hou');
  figureIn(view.rider).play('zuoqi');
  figureIn(view.front).play('idle_qian');
});

/** Grows out of its own middle. */
function unfold(node: Node, delay: number, duration = 260) {
  const { x, y, width, height, scaleX, scaleY } = node;
  Object.assign(node, { x: x + (width * scaleX) / 2, y: y + (height * scaleY) / 2, scaleX: 0, scaleY: 0 });
  tween(node, { x, y, scaleX, scaleY }, duration, { delay, ease: backOut });
}

const appear = (node: Node, delay: number) => {
  const { alpha } = node;
  node.alpha = 0;
  tween(node, { alpha }, 300, { delay, ease: strongOut });
};

/** The light first, then the card, then she steps out of it; last her name and what she brings. */
export const recruit = entry('window: recruit', stage => {
  const view = fill(stage, new mui.ui.show.ShowRecruitUI());
  appear(view.imgLamp, 200);
  unfold(view.imgCard, 500, 320);
  appear(view.imgRays, 700);
  appear(view.imgGlow, 700);
  unfold(view.boxHero, 800, 420);
  unfold(view.imgName, 1250);
  unfold(view.imgNew, 1450);
  unfold(view.boxGain, 1600);
  for (let index = 0; index < 6; index++) unfold(view.findNode(`spark${index}`)!, 1000 + index * 90);
  const { y } = view.imgPaper;
  view.imgPaper.y -= 300;
  tween(view.imgPaper, { y }, 4000, { delay: 700, ease: strongOut });
  appear(view.imgPaper, 700);
  answers(view.boxHero, 'skill1');
});

/** Two who have been matched slide in from both sides, over the arena; then "VS" lands between them. */
export const match = entry('window: match', stage => {
  fill(stage, new mui.ui.show.ShowArenaUI());
  const { own, other, versus } = fill(stage, new mui.ui.show.ShowMatchUI());
  own.x = -stage.width;
  other.x = stage.width;
  for (const side of [own, other]) tween(side, { x: 0 }, 250, { ease: strongOut });
  const { x, y, width, height } = versus;
  Object.assign(versus, { alpha: 0, x: x - width * 0.3, y: y - height * 0.3, scaleX: 1.6, scaleY: 1.6 });
  tween(versus, { alpha: 1, x, y, scaleX: 1, scaleY: 1 }, 180, { delay: 250 });
});
