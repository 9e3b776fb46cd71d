import { label, Piece, panel, text } from '../../../kit';
import { damageBoard } from '../../worldBoss/wbBattleTop';

/** The teams' great match: the own crew, the time, and how many still stand in each team. */
export default () =>
  new Piece('View', 440, 300, { mouseThrough: true })
    .put(
      panel('smoke', 320, 46).put(label('准备开战', text.count, { size: 24, fill: '#ffe27a' }).as('lblTime'), {
        top: 8,
      }),
      {
        left: 0,
        top: 0,
      },
    )
    .put(label('', text.count, { size: 24 }).as('lblDesc'), { left: 8, top: 54 })
    .put(new Piece('List', 400, 98, { repeatY: 1, spaceX: 6 }).as('list'), { left: 0, top: 88 })
    .put(damageBoard('存活人数').as('uiBoard'), { left: 408, top: 196 });
