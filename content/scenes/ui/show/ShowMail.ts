import {
  box,
  button,
  colour,
  dialog,
  image,
  innerWidth,
  label,
  type Piece,
  panel,
  redDot,
  tabBar,
  text,
} from '../../kit';

const width = innerWidth(700);

interface Mail {
  title: string;
  time: string;
  left: string;
  gift?: true;
  done?: true;
}

/** A letter; what is done steps back. */
function mail({ title, time, left, gift, done }: Mail): Piece {
  const whole = panel(done ? 'card-disabled' : 'card', width, 122);
  whole.put(image(`ui/email/yj_0${done ? 3 : 2}_0${gift ? 2 : 1}.png`, 84).set(done ? { alpha: 0.75 } : {}), {
    left: 18,
    top: 16,
  });
  whole.put(label(title, text.heading, { size: 27, ...(done && { fill: colour.inkSoft }) }), { left: 122, top: 20 });
  whole.put(label(time, text.caption, { size: 20 }), { left: 122, top: 66 });
  whole.put(label(left, text.caption, { size: 20, fill: done ? colour.inkSoft : '#c05a10' }), { right: 24, top: 66 });
  if (!done) whole.put(redDot(), { right: -6, top: -8 });
  return whole;
}

/** Unread letters and waiting gifts first. */
export default () => {
  const letters = [
    mail({ title: '竞技场赛季奖励', time: '2026/12/23 05:00:00', left: '6天后过期', gift: true }),
    mail({ title: '船团试炼第一名', time: '2026/12/22 21:30:00', left: '6天后过期', gift: true }),
    mail({ title: '橘帆港冬日庆典开始啦', time: '2026/12/22 10:00:00', left: '13天后过期' }),
    mail({ title: '远航归来：沉船湾', time: '2026/12/22 08:20:16', left: '5天后过期', gift: true }),
    mail({ title: '罗莎送来的伴手礼', time: '2026/12/21 18:12:40', left: '5天后过期', gift: true, done: true }),
    mail({ title: '欢迎来到橘帆港', time: '2026/12/18 09:00:00', left: '2天后过期', done: true }),
  ];
  const list = box(width, letters.length * 134);
  letters.forEach((each, index) => void list.put(each, { left: 0, top: index * 134 }));
  const whole = dialog({
    title: '邮件',
    width: 700,
    tabs: tabBar(['普通邮件', '系统邮件'], 590),
    rows: [list],
    buttons: [
      button('一键删除', { colour: 'blue', width: 210 }).as('btnDel'),
      button('一键领取', { width: 250, calls: true }).as('btnReward'),
    ],
  });
  return whole.put(redDot(), { left: 334, top: 44 });
};
