import {
  box,
  button,
  iconButton,
  itemIcon,
  joinServer,
  label,
  Piece,
  panel,
  picture,
  placePage,
  rewards,
  roundSign,
  row,
  stretched,
  text,
} from '../../kit';
import card from './WbSpine';

const horizon = 640;

/** One kind of beasts: the chosen one before the sun, all others below it. */
export default () => {
  const { whole, body } = placePage('single/worldBoss/sea.jpg', horizon, 760, 76);
  body.put(card().as('uiBoss'), { left: 0, top: 98 });
  const rules = iconButton('ui/gg/help.png', 48);
  body
    .put(rules.as('imgTips'), { left: 20, top: 108 })
    .put(iconButton('ui/gg/help.png', 48).as('imgTips3').set({ visible: false }), { left: 20, top: 108 })
    .put(roundSign('Rank', '排名奖励', 'btnReward', 84), { right: 20, top: 190 })
    .put(roundSign('GeneralMain', '战绩', 'btnLog', 84), { right: 20, top: 320 })
    .put(roundSign('Vip', '多倍挑战', 'btnVipSetting', 84), { left: 20, top: 190 })
    .put(roundSign('PirateReport', '悬赏榜', 'btnCrb', 84).set({ visible: false }), { left: 20, top: 190 });
  body.add(stretched(panel('parchment', 696, 300), horizon + 16, 178));
  const list = new Piece('List', 664, 270, { repeatX: 1, spaceY: 2, vScrollBarSkin: '', selectEnable: true });
  body.add(stretched(list.as('listBoss').set({ itemRender: 'view/worldBoss/item/WbItem' }), horizon + 30, 190));
  const price = row([itemIcon('token-boss', 36), label('5/1', text.name, { size: 24 }).as('lblCount')], 4);
  const tries = picture('field', 150, 44);
  tries.exact = false;
  tries.put(price, { left: 12, top: 4 }).put(iconButton('ui/gg/plus-green.png', 36).as('imgAdd'), { right: 3, top: 4 });
  const foot = box(696, 160)
    .put(panel('plate', 350, 150), { left: 0, top: 0 })
    .put(label('掉落', text.onWood, { size: 22 }), { left: 20, top: 12 })
    .put(rewards(4, 0.62).as('listReward'), { left: 6, top: 44 })
    .put(tries, { left: 448, top: 2 })
    .put(button('进入', { size: 'large', width: 320 }).as('btnEnter'), { right: 4, top: 56 });
  body.put(foot, { bottom: 8 });
  return whole.add(joinServer(true).set({ centerX: 0, top: 178 }));
};
