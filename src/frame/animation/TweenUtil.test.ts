import '#engine/headless';
import { expect, test } from 'vitest';
import { List } from '#engine/controls/List';
import { Node } from '#engine/Node';
import { freshStage, pass } from '#engine/testing';
import { TweenUtil } from './TweenUtil';

class Cell extends Node {
  constructor() {
    super();
    this.size(100, 50);
  }
}

test('cells slide into their places, also in a list that runs sideways and has been scrolled', async () => {
  const list = Object.assign(new List(), { itemRender: Cell, repeatX: 3, repeatY: 1, hScrollBarSkin: '' });
  list.size(300, 50);
  freshStage().addChild(list);
  list.array = [1, 2, 3, 4, 5, 6, 7, 8];
  list.scrollTo(2);
  TweenUtil.listFadeIn(list, list);
  await pass(1000);
  const places = list.cells.filter(cell => cell.visible).map(cell => [cell.dataSource, cell.x]);
  expect(places.slice(0, 4)).toEqual([
    [3, 200],
    [4, 300],
    [5, 400],
    [6, 500],
  ]);
});
