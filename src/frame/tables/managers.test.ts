import { beforeEach, expect, test } from 'vitest';
import { resetInstances } from '#mvc/instances';
import { AssetsRefMgr } from './AssetsRefMgr';
import { GeneralRefMgr } from './GeneralRefMgr';
import { ItemRefMgr } from './ItemRefMgr';
import { PersonalityRefMgr } from './PersonalityRefMgr';
import { RefLoader } from './RefLoader';

beforeEach(() => resetInstances());

test('assets: an unknown one is shown as the test picture, and the small icon only where there is one', () => {
  RefLoader.it.put({
    AssetsTypeRef: [
      { refId: 0, type: '' },
      { refId: 1, type: 'png' },
    ],
    AssetsGroupRef: [
      { refId: 0, group: '' },
      { refId: 1, group: 'icon/function' },
    ],
    AssetsRef: [
      { refId: 1, group: 1, name: 'test', type: 1 },
      { refId: 100, group: 1, name: '3402', type: 1 },
      { refId: 101, group: 0, name: 'plain', type: 0 },
    ],
    ItemRef: [
      { refId: 7, type: 1, icon: 100, minIcon: 101 },
      { refId: 8, type: 1, icon: 100, minIcon: 0 },
    ],
  });
  const { it } = AssetsRefMgr;
  expect([100, '100', 101, 0, '', null, -3, 99999].map(id => it.getAsset(id))).toEqual([
    'icon/function/3402.png',
    'icon/function/3402.png',
    'plain',
    ...Array(5).fill('icon/function/test.png'),
  ]);
  expect([it.getItemIcon(7), it.getItemIcon(7, false), it.getItemIcon(8), it.getItemIcon(9)]).toEqual([
    'plain',
    'icon/function/3402.png',
    'icon/function/3402.png',
    'icon/function/test.png',
  ]);
  expect([-1, 6, 9].map(quality => it.getGoodsQuality(quality).slice(-6, -4))).toEqual(['01', '07', '01']);
});

test('items, heroes and levels: lists by kind keep the order of the file', () => {
  RefLoader.it.put({
    ItemRef: [4, 2, 9].map(refId => ({ refId, type: refId === 2 ? 0 : 8 })),
    ItemRewardRef: [
      { type: 3, itemRefId: 50, rewardId: 9 },
      { type: 1, itemRefId: 50, rewardId: 4 },
      { type: 3, itemRefId: 50, rewardId: 2 },
    ],
    GeneralSkillGroupRef: [
      { generalId: 1, type: 2, order: 1 },
      { generalId: 1, type: 1, order: 1 },
      { generalId: 1, type: 2, order: 2 },
    ],
    GeneralLvRef: [
      { generalId: 1, lv: 1 },
      { generalId: 1, lv: 2 },
    ],
    PlayerLevelRef: [{ lv: 1 }, { lv: 2 }],
  });
  expect(ItemRefMgr.it.getItemRefs(8).map(ref => ref.refId)).toEqual([4, 9]);
  expect(ItemRefMgr.it.getRewardIdsByType(3)).toEqual(['50']);
  expect(ItemRefMgr.it.getRewardsByType(3, 50).map(ref => ref.rewardId)).toEqual([9, 2]);
  const groups = GeneralRefMgr.it.getGeneralSkillGroupRefs(1);
  expect(groups.map(group => group.map(ref => ref.order))).toEqual([[1], [1, 2]]);
  expect([GeneralRefMgr.it.getMaxLevel(1), GeneralRefMgr.it.getGeneralLvRefs(2)]).toEqual([2, []]);
  expect([0, 1, 2, 3].map(level => PersonalityRefMgr.it.getPlayerLevelRef(level)?.lv)).toEqual([
    undefined,
    1,
    2,
    undefined,
  ]);
});
