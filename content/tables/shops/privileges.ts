// Privilege cards: more of what one may do each day, and fights that go on by themselves.
import { PrivilegeEnum } from '#frame/enums/shared';
import '#shop/privilege/PrivilegeRefMgr';
import { privilegeCards } from '../../balance/offers';
import { table } from '../table';
import { product } from '../values';

/** What each card lets fight by itself, by the functions of the instances. */
const fights = [
  { fnIds: [3004, 3001], desc: '经验副本、黄金城可以自动战斗' },
  { fnIds: [3002, 3003], desc: '矿场、元素试炼可以自动战斗' },
  { fnIds: [2800], desc: '云霄塔可以自动战斗' },
];

const kinds = {
  instances: PrivilegeEnum.PrivilFuBen,
  resources: PrivilegeEnum.PrivilYw,
  boxes: PrivilegeEnum.PrivilYwBx,
};
const words = {
  instances: (count: number) => `每种副本每天多打${count}次`,
  resources: (percent: number) => `金币、烤肉、木材多得${percent}%`,
  boxes: (count: number) => `每天多开${count}个宝箱`,
};
type Effect = keyof typeof kinds;
const effectsOf = (index: number) => Object.entries(privilegeCards[index].effects) as [Effect, number][];

table(
  'PrivilegeRef',
  privilegeCards.map(({ price }, index) => ({
    refId: index + 1,
    day: 30,
    renewalDay: 25,
    productId: product('PrivilegeType', index + 1, price),
    desc: [fights[index].desc, ...effectsOf(index).map(([kind, effect]) => words[kind](effect))].join('<br/>'),
  })),
);

table(
  'PrivilegeFuncRef',
  privilegeCards.flatMap((_, index) => {
    const card = { privilegeRefId: index + 1, subType: 0 };
    const refId = card.privilegeRefId * 100;
    return [
      ...fights[index].fnIds.map((fnId, place) => ({
        ...card,
        refId: refId + place,
        type: 0,
        effect: 0,
        fnId,
        auto: 1,
      })),
      ...effectsOf(index).map(([kind, effect], place) => ({
        ...card,
        refId: refId + 50 + place,
        type: kinds[kind],
        effect,
        fnId: 0,
        auto: 0,
      })),
    ];
  }),
);
