import { Piece, row } from '../../kit';
import { counter } from './InsRes';
import insTime from './InsTime';

export const topWidth = 440;

/** The time that is left, and how many monsters and bosses are dead. */
export const timeAndKills = () =>
  row([insTime().as('insTime'), counter().as('monsterDead'), counter().as('bossDead')], 10);

/** What stands at the upper edge of most fights; below it, what can be gathered there. */
export default () =>
  new Piece('View', topWidth, 140, { mouseThrough: true })
    .put(timeAndKills(), { top: 0 })
    .put(new Piece('List', topWidth, 46, { repeatY: 1, spaceX: 8 }).as('listRes'), { left: 0, top: 92 });
