// Guilds in the order of what they have done to a beast.
import { text } from '../../theme/tokens';
import { guildIcon } from './crews';
import { row } from './layout';
import { Piece } from './Piece';
import { label, panel } from './pieces';

/** A guild's row on a board. */
export const guildRank = (look = 'card', width = 598): Piece =>
  new Piece('View', width, 96)
    .put(panel(look, width, 92).as('img'), { left: 0, top: 0 })
    .put(label('4', text.heading, { fill: '#b35407' }).set({ width: 60, align: 'center' }).as('lblRank'), {
      left: 10,
      top: 26,
    })
    .put(guildIcon(78).as('guildIcon'), { left: 76, top: 6 })
    .put(
      row(
        [label('橘帆船团', text.name).as('lblName'), label('[橘子湾]', text.caption, { size: 19 }).as('lblServer')],
        6,
      ),
      { left: 156, top: 28 },
    )
    .put(label('1840万', text.name, { fill: '#b35407' }).as('lblScore'), { right: 20, top: 28 });
