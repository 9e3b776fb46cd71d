import {
  board,
  box,
  button,
  closeButton,
  colour,
  crewWidth,
  figure,
  goodsCell,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  plaque,
  row,
  scenery,
  space,
  text,
  timePill,
  wideDialog,
} from '../../kit';

const beachHeight = 400;

/** More than one crew can carry. */
function beach(): Piece {
  const whole = scenery('single/guild/market.jpg', crewWidth, beachHeight, { size: [720, 500], cut: 30 })
    .put(image('ui/effect/rays.png', 460).set({ alpha: 0.8, mouseEnabled: false }), { top: -40 })
    .put(itemIcon('chest-gold', 250), { top: 70 });
  const around: [string, number, number][] = [
    ['luosha', 40, 0.98],
    ['xiaojin', 466, 0.98],
    ['tiemao', 116, 1.08],
    ['beilu', 392, 1.08],
  ];
  for (const [index, [name, left, scale]] of around.entries())
    whole.put(figure(`spine/hero/${name}.sk`, 136, 200, scale), { left, top: index < 2 ? 108 : 150 });
  return whole.put(timePill('lblTime', 262), { left: 16, top: 64 });
}

interface Offer {
  title: string;
  good: string;
  name: string;
  count: string;
  caption: string;
  act: Piece;
}

const offer = ({ title, good, name, count, caption, act }: Offer, look: 'card' | 'card-on') =>
  panel(look, 292, 344)
    .put(
      picture(look === 'card' ? 'band-blue' : 'band', 220, 54).put(label(title, text.count, { size: 25 }), { top: 6 }),
      { top: -10 },
    )
    .put(goodsCell(0.9).as(good), { top: 54 })
    .put(label('团购宝箱', text.name, { width: 270, align: 'center', size: 24 }).as(name), { top: 172 })
    .put(
      row([label(caption, text.caption, { size: 20 }), label('0/1', text.name, { fill: colour.good }).as(count)], 6),
      { top: 212 },
    )
    .put(act, { bottom: 28 });

/** Whoever buys gets his pack; when enough have bought, all of them get something more. */
export default () => {
  const vip = picture('tag-hot', 118, 36)
    .as('imgVip')
    .set({ mouseEnabled: false })
    .put(label('VIP+60', text.count, { size: 19 }).as('lblVipExp'), { left: 12, top: 4 });
  const offers = box(600, 344)
    .put(
      offer(
        {
          title: '先买',
          good: 'good2',
          name: 'lblName2',
          count: 'lbl2',
          caption: '船团特惠',
          act: button('¥6', { width: 210 }).as('btn2'),
        },
        'card',
      ).put(vip, { right: 4, top: 46 }),
      { left: 0, top: 0 },
    )
    .put(
      offer(
        {
          title: '人齐再领',
          good: 'good1',
          name: 'lblName1',
          count: 'lbl1',
          caption: '已购买人数',
          act: button('领取', { width: 210 }).as('btn1'),
        },
        'card-on',
      ),
      { right: 0, top: 0 },
    );
  const buyer = new Piece('Box', 190, 34).put(
    new Piece('HBox', 190, 34, { space: 4, align: 'middle' })
      .named('hbox')
      .add(picture('tick', 24), label('罗莎', text.caption, { size: 20 }).named('lblTips')),
    { left: 0, top: 0 },
  );
  const buyers = new Piece('List', 580, 72, { repeatX: 3, spaceX: 4, spaceY: space.hair, vScrollBarSkin: '' });
  const rule = '船团特惠购买人数达到要求购买船团特惠的成员即可领取团购奖励，倒计时结束后进度重置';
  const page = panel('parchment', crewWidth, 588)
    .put(offers, { top: 42 })
    .put(
      panel('well', 600, 96)
        .put(buyers.as('list').add(buyer), { top: 12 })
        .put(label('还没有人买，等你开个头', text.body).as('lblNone').set({ visible: false }), { top: 34 }),
      { top: 400 },
    )
    .put(label(rule, text.caption, { width: 590, align: 'center', size: 19, leading: 5 }), { top: 510 });
  return board(wideDialog, 1020)
    .put(page, { top: beachHeight + 10 })
    .put(beach(), { top: 22 })
    .put(plaque('船团团购'), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 });
};
