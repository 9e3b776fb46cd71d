import { Piece } from '../../../kit';
import bossHp from '../../ins/BossHp';
import { timeAndKills, topWidth } from '../../ins/InsFbTop';

/** Time and kills, and the boss of the floor below them. */
export default () =>
  new Piece('View', topWidth, 180, { mouseThrough: true })
    .put(timeAndKills(), { top: 0 })
    .put(bossHp().as('wbBossHp'), { top: 80 });
