// Bounty posters: one for each hero, hung up by camp.
import '#hero/pirateReport/PirateReportRefMgr';
import { EItemFnType } from '#frame/enums/shared';
import { grade, step } from '../../balance/balance';
import { asset, item } from '../ids';
import { items, Purple } from '../items/items';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';
import { crew } from './crew';

items({
  'bounty-scrap': {
    name: '悬赏残页',
    desc: '凑够了，就能拼出一张悬赏令。',
    quality: Purple,
    from: ['Ins', 'BindingDiamondShop', 'ArenaShop'],
    feature: EItemFnType.PirateReport,
  },
});

const camps: readonly [name: string, heroes: readonly string[]][] = [
  ['橘帆老友', ['beilu', 'tiemao', 'amu', 'guoguo', 'laohai']],
  ['南海快手', ['luosha', 'xiaojin', 'honglong', 'jinzhanggui', 'yeya']],
  ['远岸来客', ['feiyu', 'xueli', 'pangda', 'yindun', 'hupo']],
  ['星潮之子', ['xingzhi', 'langhua', 'qinge', 'shenshu', 'xiaodouzi']],
];
const topLevel = 10;
const posterId = (camp: number, place: number) => 100 * (camp + 1) + place + 1;
const count = camps.reduce((sum, [, heroes]) => sum + heroes.length, 0);

table(
  'PirateReportTypeRef',
  camps.map(([name, heroes], camp) => ({
    refId: camp + 1,
    name,
    icon: asset(`single/bg/camp-${camp + 1}.jpg`),
    defaultAttr: attrs({ attack: 0, hp: 0 }),
    upperRefId: camp,
    nextRefId: (camp + 2) % (camps.length + 1),
    generals: heroes.map(hero => item(`hero/${hero}`)).join('#'),
  })),
  { names: { upperRefId: 'PirateReportTypeRef', nextRefId: 'PirateReportTypeRef' } },
);

const posters = camps.flatMap(([, heroes], camp) =>
  heroes.map((hero, place) => ({ refId: posterId(camp, place), type: camp + 1, hero, quality: crew[hero].color })),
);

table(
  'PirateReportRef',
  posters.map(({ hero, ...poster }) => ({
    ...poster,
    name: crew[hero].name,
    icon: asset(`icon/generalCard/${hero}.png`),
  })),
  { names: { type: 'PirateReportTypeRef' } },
);

/** All of them together give what the way gives, so each has its part of the strength and of the price. */
table(
  'PirateReportLevelRef',
  posters.flatMap(({ refId, quality }) =>
    rowsFor(1, topLevel, level => {
      const { attrs: whole, cost } = step('poster', level, topLevel);
      const part = grade(quality) / count;
      return {
        refId,
        level,
        cost: reward(['bounty-scrap', Math.max(10, Math.round(cost / count))]),
        attrs: attrs({ attack: whole.attack * part, hp: whole.hp * part }),
      };
    }),
  ),
  { key: ['refId', 'level'], names: { refId: 'PirateReportRef' }, filled: ['cost', 'attrs'] },
);
