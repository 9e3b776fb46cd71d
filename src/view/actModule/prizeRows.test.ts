import { beforeEach, expect, test } from 'vitest';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ItemProxy } from '#items/item/ItemProxy';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import { BusterRankRewardItem, rewardHeight } from '../busterRank/BusterRankRewardItem';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import { ActRankRewardItem, actRewardHeight } from './ActRankRewardItem';

beforeEach(async () => {
  await openViews(ItemProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
});

test.each([2, 7, 12])('a row with %i prizes is as high as its list has reckoned', count => {
  const reward = Array.from({ length: count }, () => `1_${item('diamond')}_1`).join('#');
  const race = Object.assign(new BusterRankRewardItem(), { dataSource: { refId: 1, minRank: 4, maxRank: 10, reward } });
  const event = Object.assign(new ActRankRewardItem(), { dataSource: { range: '4#10', reward } });
  expect(race.height).toBeCloseTo(rewardHeight(race.dataSource));
  expect(event.height).toBeCloseTo(actRewardHeight(event.dataSource));
});
