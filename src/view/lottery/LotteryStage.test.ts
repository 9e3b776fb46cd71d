import '#engine/headless';
import { expect, test } from 'vitest';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { mui } from '#mui';
import { openViews } from '../testing';
import { LotteryStage } from './LotteryStage';

const middleOf = (node: Node) => node.toGlobal({ x: node.width / 2, y: 0 }).x;

test('the shards that were won stand before whoever was drawn', async () => {
  await openViews();
  const view = stage.addChild(new mui.ui.lottery.LotteryMainViewUI());
  view.listCard.array = [1, 2, 3];
  const lottery = new LotteryStage(view);
  for (const place of [1, 2, 3]) {
    lottery.showGain(place, () => {});
    await pass(500);
    expect(Math.abs(middleOf(view.imgDebris) - middleOf(lottery.card(place)!)), `card ${place}`).toBeLessThan(20);
  }
});
