import { image, label, Piece, panel, text } from '../../../kit';
import bossHp from '../../ins/BossHp';
import { damageBoard } from '../../worldBoss/wbBattleTop';

/** A floor of the team's tower: how long one may still fight today, the beast's life, who has done most. */
export default () => {
  const time = new Piece('View', 430, 80, { mouseEnabled: false })
    .put(panel('smoke', 430, 46), { left: 0, top: 0 })
    .put(image('ui/ins/clock.png', 34), { left: 10, top: 5 })
    .put(label('本日剩余挑战时长:', text.count, { size: 20 }).as('lblTips'), { left: 52, top: 11 })
    .put(label('00:28:00', text.count, { size: 25, fill: '#ffe27a' }).as('lblTime'), { left: 246, top: 8 })
    .put(label('第21层', text.onWood, { size: 22 }).as('lblTile'), { left: 8, top: 54 });
  return new Piece('View', 440, 300, { mouseThrough: true })
    .put(time.as('insTime'), { left: 0, top: 0 })
    .put(bossHp().as('wbBossHp'), { top: 80 })
    .put(damageBoard().as('wbBoard'), { left: 408, top: 196 });
};
