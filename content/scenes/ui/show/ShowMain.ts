import {
  box,
  button,
  cell,
  chatLine,
  colour,
  crewHead,
  iconButton,
  image,
  label,
  type Piece,
  page,
  panel,
  picture,
  purse,
  quality,
  redDot,
  row,
  sign,
  taskScroll,
  text,
  thinBar,
} from '../../kit';
import { flagship } from '../fn/FnCellExt';
import mainTop from '../main/MainT';
import miniMap from '../miniMap/MiniMap';

/** A medal on the wooden bar. */
function medal(icon: string, name: string, { calls = false, note = '' } = {}): Piece {
  const whole = image('ui/main/medal.png', 102).put(image(`ui/function/${icon}.png`, 70));
  whole.put(label(name, text.onWood, { size: 28 }), { bottom: -44 });
  if (note)
    whole.put(panel('jgg_31', 54, 30).put(label(note, text.name, { size: 19 }), { top: 3 }), { right: -5, top: 80 });
  return calls ? whole.put(redDot('dot-call'), { right: -2, top: -4 }) : whole;
}

/** Functions at the right edge, which can be folded away. */
function folded(): Piece {
  const signs = [
    sign('Daily', '任务', { calls: true, size: 60 }),
    sign('Email', '邮件', { calls: true, size: 60 }),
    sign('Rank', '排行榜', { size: 60 }),
    sign('Friend', '好友', { size: 60 }),
  ];
  const whole = panel('smoke', 88, signs.length * 94 + 46);
  signs.forEach((each, index) => void whole.put(each, { top: 12 + index * 94 }));
  return whole.put(picture('arrow-down', 36, 26), { bottom: 9 });
}

/** Something new in the bag that can be used at once. */
const quickUse = () =>
  panel('card', 186, 118)
    .put(cell({ item: 'chest-silver', quality: 'blue', count: '3', size: 84 }), { left: 12, top: 15 })
    .put(label('银宝箱', text.name, { size: 22, fill: quality.blue.ink }), { left: 102, top: 18 })
    .put(button('使用', { size: 'small', colour: 'blue', width: 76 }).set({ labelSize: 22 }), { left: 100, top: 52 })
    .put(iconButton('ui/gg/close.png', 40), { right: -8, top: -20 });

/** A short piece of news in the strip that is kept free for it, between the head of the screen and the heroes. */
const news = () =>
  panel('toast', 420, 54).put(
    row([
      picture('attribute-power', 40),
      label('战力提升', text.onWood),
      label('+320', text.count, { size: 28, fill: colour.goodOnDark }),
    ]),
  );

/** What lies over the world for somebody who has come halfway. */
export default () => {
  const whole = page()
    .put(mainTop().as('uiTop'), { left: 0, top: 6 })
    .put(purse('diamond', '3280'), { right: 14, top: 26 })
    .put(purse('gold', '36.4万'), { right: 196, top: 26 })
    .put(taskScroll("击败红钳蟹 <font color='#d3271b'>(3/5)</font>", 'gold', '2000'), { left: 10, top: 140 })
    .put(sign('FirstCharge', '首充好礼', { calls: true, fill: colour.gold }), { left: 12, top: 252 })
    .put(sign('ActivityMain', '活动', { calls: true }), { left: 12, top: 366 })
    .put(sign('SevenLogin', '七日登录'), { left: 12, top: 480 })
    .put(sign('limitTimeGift', '限时礼包', { time: '01:42:09', calls: true }), { right: 14, top: 84 })
    .put(sign('GuildBoss', '船团巨兽', { time: '00:18:36' }), { right: 14, top: 206 })
    .put(sign('FnPreview', '航程预告'), { right: 14, top: 328 })
    .put(news(), { top: 246 })
    .put(miniMap().as('miniMap'), { left: 12, bottom: 350 })
    .put(sign('Home', '回港', { size: 64 }), { left: 182, bottom: 380 });
  const bars = (first: number, second: number): [Piece, Piece] => [thinBar('gold', first), thinBar('blue', second)];
  const crew = [
    crewHead('beilu', 'orange', bars(1, 0.7)),
    crewHead('luosha', 'purple', bars(0.4, 1)),
    crewHead('tiemao', 'purple', bars(0.8, 0.2)),
    crewHead('xiaojin', 'blue', bars(0.6, 0.5)),
    crewHead('laohai', 'green', bars(0, 0), '00:12'),
  ];
  whole
    .put(row(crew, 6), { left: 12, bottom: 246 })
    .put(chatLine('世界', '罗莎:一起打章鱼王吧！', 410, '5'), { left: 12, bottom: 200 })
    .put(quickUse(), { left: 430, bottom: 210 })
    .put(folded(), { right: 9, bottom: 204 });
  const bar = box(712, 190)
    .put(image('ui/main/bar.png', 712, 190))
    .put(medal('GeneralMain', '船员', { calls: true, note: '5/6' }), { left: 33, top: 26 })
    .put(medal('Bag', '背包'), { left: 165, top: 26 })
    .put(medal('Shop', '商城'), { right: 165, top: 26 })
    .put(medal('More', '更多', { calls: true }), { right: 33, top: 26 })
    .put(flagship(), { top: -30 });
  return whole.put(bar, { bottom: 2 });
};
