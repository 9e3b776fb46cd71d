import { box, button, label, Piece, page, panel, plaque, text } from '../../kit';
import { arenaSign, fact } from './ArenaPreSub';

/** Who meets in the finals, the player's place there, and the way in. */
export default () => {
  const whole = page({ mouseThrough: true });
  const name = new Piece('View', 154, 36)
    .put(panel('well', 154, 36))
    .put(label('海风船长', text.body, { size: 19, fill: '#8c4a2f' }).as('lblName'), { top: 9 });
  const list = new Piece('List', 4 * 160 - 6, 8 * 38, { repeatX: 4, spaceX: 6, spaceY: 2, vScrollBarSkin: '' })
    .as('list')
    .add(name);
  const paper = panel('parchment', 690, 366).put(list, { top: 48 });
  whole.add(paper.set({ centerX: 0, top: 190 }));
  whole.add(plaque('决赛名单').set({ centerX: 0, top: 152, scaleX: 0.8, scaleY: 0.8, anchorX: 0.5 }));
  const own = fact('决赛排名', label('未上榜', text.count, { size: 24 }).as('lblRank'));
  whole.add(own.set({ centerX: 0, bottom: 118 }));
  whole.add(button('进入', { size: 'large', width: 340 }).as('btnEnter').set({ centerX: 0, bottom: 22 }));
  const room = box(92, 130).put(arenaSign('Rank', '排行榜', 'btnRank'), { left: 0, top: 0 });
  return whole.add(room.set({ right: 36, bottom: 40 }));
};
