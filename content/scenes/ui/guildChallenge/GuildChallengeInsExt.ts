import { box, colour, iconButton, image, label, Piece, panel, row, tabButton, text } from '../../kit';
import bossHp from '../ins/BossHp';
import insTime from '../ins/InsTime';

/** The upper edge of the guilds' hunt: time, the beast's life, who has done most, and a horn for all. */
export default () => {
  const small = (words: string, fill = '#ffffff') => label(words, text.count, { size: 19, strokeWidth: 3, fill });
  const line = new Piece('View', 196, 27)
    .put(small('1.橘帆船团').as('lbl1'), { left: 4, top: 2 })
    .put(small('268万').as('lbl2'), { right: 4, top: 2 });
  const tabs = new Piece('Tab', 200, 40, { space: 4 }).as('tab');
  for (const [index, name] of ['船团', '成员'].entries())
    tabs.put(tabButton(name, 98).set({ height: 40, labelSize: 20 }).named(`item${index}`), {
      left: index * 102,
      top: 0,
    });
  const own = row(
    [small('我的船团:').as('lblTips'), small('3', colour.gold).as('lbMyRank'), small('1840万').as('lbMyScore')],
    10,
  );
  const board = panel('smoke', 212, 214)
    .put(tabs, { top: 6 })
    .put(new Piece('List', 196, 108, { repeatX: 1 }).as('list').add(line), { top: 52 })
    .put(own, { bottom: 12 });
  const sign = (icon: string, name: string, field: string) =>
    iconButton('ui/main/sign.png', 76)
      .put(image(`ui/function/${icon}.png`, 50).set({ mouseEnabled: false }))
      .put(box(76, 28), { bottom: -26 }) // the name takes taps as well
      .put(label(name, text.onWood, { size: 20 }), { bottom: -24 })
      .as(field);
  return new Piece('View', 440, 300, { mouseThrough: true })
    .put(insTime().as('insTime'), { left: 0, top: 0 })
    .put(bossHp(false).as('wbBossHp'), { top: 80 })
    .put(board, { left: 396, top: 196 })
    .put(sign('Recruit', '鼓舞', 'btnBuff'), { left: 20, top: 186 })
    .put(sign('Rank', '排行', 'btnRank'), { left: 120, top: 186 })
    .put(label('全团伤害', text.count, { size: 19 }), { left: 210, top: 196 })
    .put(label('20%', text.count, { size: 22, fill: colour.goodOnDark }).as('lblBuff'), { left: 210, top: 222 });
};
