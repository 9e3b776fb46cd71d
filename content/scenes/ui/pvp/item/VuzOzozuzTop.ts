import { campMark, campScore, campTime, label, Piece, text } from '../../../kit';
import bossHp from '../../ins/BossHp';
import { holder } from '../../worldBoss/wbBattleTop';

/** The upper edge of the battle for the volcano: the nearest beast, and whose it is. */
export default () =>
  new Piece('View', 440, 360, { mouseThrough: true })
    .put(campTime(370).as('uiTime'), { top: 0 })
    .put(campScore().as('uiTop'), { left: 0, top: 44 })
    .put(bossHp(false).as('uiBossHp'), { top: 142 })
    .put(label('熔岩蟹王', text.count, { size: 22, fill: '#ffe27a' }).as('lblBossName'), { left: 96, top: 152 })
    .put(holder().as('uiAtk'), { left: 46, top: 246 })
    .put(campMark(48), { left: 0, top: 266 });
