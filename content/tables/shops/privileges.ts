// Privilege cards: more of what one may do each day, and fights that go on by themselves.
import '#shop/privilege/PrivilegeRefMgr';
import { table } from '../table';
import { product } from '../values';

/** The kinds of instances that each card lets fight by themselves, by their functions. */
const cards = [
  { price: 30, desc: '经验副本、黄金城可以自动战斗', fights: [3004, 3001] },
  { price: 45, desc: '矿场、元素试炼可以自动战斗', fights: [3002, 3003] },
  { price: 68, desc: '云霄塔可以自动战斗', fights: [2800] },
];

table(
  'PrivilegeRef',
  cards.map(({ price, desc }, index) => ({
    refId: index + 1,
    day: 30,
    renewalDay: 25,
    productId: product('PrivilegeType', index + 1, price),
    desc,
  })),
);

table(
  'PrivilegeFuncRef',
  cards.flatMap(({ fights }, card) =>
    fights.map((fnId, index) => ({
      refId: (card + 1) * 100 + index,
      privilegeRefId: card + 1,
      type: 0,
      subType: 0,
      effect: 0,
      fnId,
      auto: 1,
    })),
  ),
);
