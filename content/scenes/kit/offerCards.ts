// The two cards that last a month: the same face in silver and in gold.
import { colour, text } from '../../theme/tokens';
import { row } from './layout';
import { box, Piece } from './Piece';
import { button, image, itemIcon, label, panel, picture, stamp } from './pieces';
import { rewards } from './shared';

const [width, height] = [326, 640];

/** What comes at once, what comes each day, two more rights, and the price. */
export function monthlyCard(metal: 'silver' | 'gold'): Piece {
  const isGold = metal === 'gold';
  const right = (name: string, words: string) =>
    row([picture('tick', 28), label(words, text.body, { size: 20 }).as(name)], 6, 'top');
  const atOnce = row([
    label('购买奖励', text.name, { size: 23 }),
    itemIcon('diamond', 38),
    label('300', text.heading, { fill: '#b35407' }).as('lbNum'),
  ]);
  const place = (part: Piece) => box(width, part.height || 40).put(part);
  return new Piece('View', width, height)
    .put(panel(isGold ? 'jgg_31' : 'jgg_32', width, height), { left: 0, top: 0 })
    .put(image('ui/effect/glow.png', 250).set({ mouseEnabled: false }), { top: -60 })
    .put(image(isGold ? 'icon/item/sun.png' : 'icon/item/moon.png', 120), { top: -12 })
    .put(
      image(`ui/monthlyCard/title-${isGold ? 2 : 1}.png`, 234, 78)
        .as('imgTile')
        .set({ anchorX: 0.5, anchorY: 0.5 }),
      { left: width / 2, top: 140 },
    )
    .put(place(atOnce), { left: 0, top: 186 })
    .put(panel('well', 290, 150), { top: 240 })
    .put(label('每天再领', text.caption, { size: 20 }), { top: 248 })
    .put(rewards(2, 0.8).as('listItem').set({ centerX: 0 }), { top: 276 })
    .put(right('lbFunDesc1', '自动跳过广告'), { left: 22, top: 408 })
    .put(right('lbFunDesc2', '每天多开5个宝箱'), { left: 22, top: 448 })
    .put(place(label('未激活', text.name, { size: 22, fill: colour.inkSoft }).as('labPeriod')), { left: 0, top: 500 })
    .put(place(label('月卡剩余天数:29天', text.name, { size: 22, fill: colour.good }).as('labDayPeriod')), {
      left: 0,
      top: 500,
    })
    .put(button('30元', { width: 230 }).as('btnPur'), { top: 544 })
    .put(stamp('已领取', 'stamp-green').as('imgPur'), { left: 93, top: 552 });
}
