import {
  barText,
  box,
  button,
  claimed,
  colour,
  image,
  itemIcon,
  label,
  Piece,
  page,
  panel,
  picture,
  progress,
  rewards,
  row,
  sideArrow,
  text,
} from '../../../kit';

/** The player's own level, on dark ground. */
function level(): Piece {
  const light = box(214, 160, { clips: true }).put(image('ui/effect/rays.png', 240), { left: -30, top: -40 });
  return panel('plate', 696, 168)
    .put(light.set({ alpha: 0.8 }), { left: 4, top: 4 })
    .put(image('ui/function/Vip.png', 132), { left: 24, top: 14 })
    .put(row([label('VIP', text.big, { size: 50 }), label('3', text.big, { size: 50 }).as('lbVip')], 4), {
      left: 186,
      top: 16,
    })
    .put(progress(462, 'gold', 0.64, barText('320/500').as('lbVipNum')).as('proVip'), { left: 186, top: 84 })
    .put(label('', text.onWood, { size: 21, fill: colour.sand, strokeWidth: 4 }).as('lbNext'), { left: 190, top: 122 });
}

/** What the level brings. It grows with the screen. */
function rights(): Piece {
  const name = label('VIP3专属特权', text.title, { stroke: '#7a1313', strokeWidth: 9 });
  const edges = { left: 0, right: 0, bottom: 0 };
  const list = new Piece('List', 624, 426, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('listVipDesc');
  return box(696, 570)
    .add(panel('parchment', 696, 530).set({ ...edges, top: 40 }))
    .add(image('ui/function/Vip.png', 260).set({ centerX: 0, bottom: 24, alpha: 0.22, mouseEnabled: false }))
    .add(list.set({ left: 36, top: 122, bottom: 18 }))
    .put(picture('ribbon', 500, 121).put(name.as('lbVipTq'), { top: 20 }), { top: 0 })
    .put(box(64, 64).put(sideArrow('left')).as('btnLeft'), { left: 4, top: 34 })
    .put(box(64, 64).put(sideArrow('right')).as('btnRight'), { right: 4, top: 34 });
}

function gift(): Piece {
  return panel('card-on', 696, 210)
    .put(label('VIP3专属礼包', text.heading, { fill: '#b35407' }).as('lbVipGift'), { left: 28, top: 20 })
    .put(rewards(4, 0.8).as('listItem'), { left: 16, top: 72 })
    .put(
      box(200, 40).put(row([itemIcon('diamond', 34).as('imgVipItem'), label('680', text.name).as('lbVipPurNum')], 4)),
      { right: 20, top: 46 },
    )
    .put(button('购买', { size: 'large', width: 190 }).as('btnPur'), { right: 24, top: 96 })
    .put(claimed().as('imgPur'), { right: 48, top: 108 })
    .put(label('VIP等级不足', text.name, { fill: colour.inkSoft }).as('lbNotLock'), { right: 50, top: 120 });
}

/** One level at a time; arrows lead to the others. */
export default () =>
  page()
    .add(level().set({ centerX: 0, top: 106 }))
    .add(rights().as('imgbg1').set({ x: 12, top: 294, bottom: 238 }))
    .add(gift().as('imgbg2').set({ x: 12, bottom: 14 }));
