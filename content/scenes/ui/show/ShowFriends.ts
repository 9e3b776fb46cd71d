import {
  button,
  colour,
  column,
  dialog,
  face,
  iconButton,
  innerWidth,
  label,
  type Piece,
  panel,
  picture,
  redDot,
  row,
  space,
  spread,
  stamp,
  tabBar,
  text,
} from '../../kit';

const width = innerWidth(700);

interface Friend {
  head: string;
  frame: string;
  name: string;
  server?: string;
  guild: string;
  power: string;
  online?: true;
  /** He has sent something; one can send him something; both are done for today. */
  gift: 'get' | 'send' | 'sent';
}

const online = () =>
  row([picture('online', 22), label('在线', text.caption, { fill: colour.good, size: 20 })], 3).named('imgOnline');

const fact = (icon: string, words: string, fill: string = colour.inkSoft) =>
  row([picture(icon, 26), label(words, text.caption, { fill, size: 20 })], 4);

function friend({ head, frame, name, server, guild, power, online: here, gift }: Friend): Piece {
  const whole = panel('card', width, 124);
  whole.put(face(head, frame, 108), { left: 8, top: 6 });
  const who = [label(name, text.heading, { size: 27 })];
  if (server) who.push(label(`[${server}]`, text.caption, { size: 19 }));
  if (here) who.push(online());
  whole.put(row(who, space.small), { left: 126, top: 15 });
  whole.put(label(`大船团：${guild}`, text.caption, { size: 20 }), { left: 126, top: 53 });
  whole.put(fact('attribute-power', power, colour.ink), { left: 122, top: 82 });
  if (gift === 'sent') whole.put(stamp('已赠送', 'stamp-green'), { right: 76, top: 34 });
  else {
    const act = button(gift === 'get' ? '收礼' : '送礼', {
      colour: gift === 'get' ? 'gold' : 'blue',
      size: 'small',
      width: 122,
      calls: gift === 'get',
    });
    whole.put(act, { right: 84, top: 34 });
  }
  return whole.put(iconButton('ui/function/Settings.png', 48), { right: 20, top: 36 });
}

const count = (words: string, now: string, most: string) =>
  row([label(words, text.name), label(now, text.name, { fill: colour.good }), label(`/${most}`, text.name)], 0);

/** Who has sent something comes first, then who is there. */
export default () => {
  const friends = [
    friend({
      head: 'rosa',
      frame: 'frame-gold',
      name: '罗莎',
      guild: '橘子海盗团',
      power: '9.6万',
      online: true,
      gift: 'get',
    }),
    friend({
      head: 'goldie',
      frame: 'frame-crown',
      name: '小金',
      server: '花岛',
      guild: '七海远征队',
      power: '15.2万',
      gift: 'get',
    }),
    friend({
      head: 'boatswain',
      frame: 'frame-anchor',
      name: '铁锚',
      guild: '橘子海盗团',
      power: '8.8万',
      online: true,
      gift: 'send',
    }),
    friend({
      head: 'panda',
      frame: 'frame-flower',
      name: '胖达爱吃鱼',
      guild: '烤鱼同好会',
      power: '6.1万',
      online: true,
      gift: 'send',
    }),
    friend({ head: 'magician', frame: 'frame-shell', name: '占星的星芷', guild: '暂无', power: '5.4万', gift: 'sent' }),
    friend({ head: 'boy', frame: 'frame-wood', name: '小豆子', guild: '橘子海盗团', power: '2.3万', gift: 'sent' }),
  ];
  const tabs = tabBar(['好友', '添加', '申请', '黑名单'], 590);
  const counts = spread([count('好友：', '26', '50'), count('收礼：', '3', '20')], width - 24);
  const whole = dialog({
    title: '好友',
    width: 700,
    tabs,
    gap: 10,
    rows: [counts, column(friends, 10)],
    buttons: [button('一键清理', { colour: 'blue', width: 210 }), button('一键收礼', { width: 250, calls: true })],
  });
  whole.put(redDot(), { left: 174, top: 42 });
  return whole.put(redDot(), { left: 473, top: 42 });
};
