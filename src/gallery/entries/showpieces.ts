import type { Skeleton } from '#engine/animation/Skeleton';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { backOut, strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import type { Entry } from '../main';
import { openSampleGame } from './windows';

/** Shows a window over a dimmed sea, growing as dialogs do. */
function grow(stage: Stage, window: Node) {
  stage.addChild(window);
  Object.assign(window, { centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 });
  window.scale.set(0);
  tween(window, { scale: 1.05 }, 200, { done: () => tween(window, { scale: 1 }, 100) });
}

const fill = <T extends Node>(view: T): T => Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });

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

export const shop = entry('window: shop', stage => grow(stage, new mui.ui.show.ShowShopUI()));

export const confirm = entry('window: confirm', stage => grow(stage, new mui.ui.show.ShowConfirmUI()));

export const hero = entry('window: hero', stage => {
  const view = fill(new mui.ui.show.ShowHeroUI());
  stage.addChild(view);
  const [figure] = view.boxHero.nodes as Skeleton[];
  view.boxHero.on('click', () => figure.play('attack', false, () => figure.play('idle')));
});

/** The rewards land one after the other. */
export const victory = entry('window: victory', stage => {
  const view = fill(new mui.ui.show.ShowVictoryUI());
  stage.addChild(view);
  const rewards = Array.from({ length: 8 }, (_, index) => view.findNode(`reward${index}`)!);
  rewards.forEach((reward, index) => {
    const { x, y } = reward;
    Object.assign(reward, { alpha: 0, scaleX: 2, scaleY: 2, y: y - 60 });
    tween(reward, { alpha: 1, scaleX: 1, scaleY: 1, x, y }, 260, { delay: 300 + index * 110, ease: backOut });
  });
  view.rays.alpha = 0;
  tween(view.rays, { alpha: 1 }, 600, { ease: strongOut });
});
