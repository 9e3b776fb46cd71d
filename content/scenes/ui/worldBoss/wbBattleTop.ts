import { button, colour, iconButton, label, Piece, panel, playerHead, row, text } from '../../kit';
import bossHp from '../ins/BossHp';
import insTime from '../ins/InsTime';

/** How many have hurt the beast, the worst first. Folded, only the player's own place is left of it. */
export const damageBoard = (title = '伤害榜'): Piece => {
  const small = (words: string, fill = '#ffffff') => label(words, text.count, { size: 19, strokeWidth: 3, fill });
  const line = new Piece('View', 186, 25)
    .put(small('1.罗莎').as('lbl1'), { left: 4, top: 2 })
    .put(small('268万').as('lbl2'), { right: 4, top: 2 });
  const own = row([small('我'), small('', colour.gold).as('lbMyRank'), small('').as('lbMyScore')], 10);
  const arrow = iconButton('ui/gg/arrow-down.png', 40, 29).set({
    anchorX: 0.5,
    anchorY: 0.5,
    angle: 180,
    bottom: -14,
    centerX: 0,
  });
  return new Piece('View', 204, 176)
    .add(panel('smoke', 204, 176).set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .add(label(title, text.onWood, { size: 20, fill: colour.gold }).set({ centerX: 0, y: 3 }))
    .add(new Piece('List', 186, 100, { repeatX: 1, x: 9, y: 30 }).as('list').add(line))
    .add(own.set({ centerX: 0, bottom: 14 }), arrow.as('btn'));
};

/** Who holds the beast now, and the way to take it from him. */
export const holder = (): Piece =>
  new Piece('View', 300, 92)
    .put(panel('smoke', 300, 92))
    .put(playerHead(78).as('uiHead'), { left: 8, top: 7 })
    .put(label('独眼阿宽', text.count, { size: 21 }).as('lblName'), { left: 96, top: 12 })
    .put(label('是你在缠住它！', text.count, { size: 19, fill: colour.goodOnDark }).as('lblTips'), {
      left: 96,
      top: 50,
    })
    .put(label('正在攻击他', text.count, { size: 19, fill: colour.badOnDark }).as('lblTips2'), { left: 96, top: 50 })
    .put(button('抢过来', { colour: 'red', size: 'small', width: 112 }).set({ labelSize: 22 }).as('btnAtk'), {
      right: 8,
      top: 36,
    });

/** The upper edge of a hunt: time, the beast's life, and who has done most, or who holds it. */
export default () =>
  new Piece('View', 440, 300, { mouseThrough: true })
    .put(insTime().as('insTime'), { left: 0, top: 0 })
    .put(bossHp(false).as('wbBossHp'), { top: 80 })
    .put(damageBoard().as('wbBoard'), { left: 408, top: 196 })
    .put(holder().as('wbAtk').set({ visible: false }), { left: 20, top: 184 })
    .put(label('', text.count, { size: 21 }).as('lblDesc'), { top: 184 });
