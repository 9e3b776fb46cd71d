import { crewHead, thinBar } from '../../kit';

/** One of the crew in the fight: face, life and rage. */
export default () =>
  crewHead('beilu', 'orange', [thinBar('green', 0.72).as('prgHp'), thinBar('gold', 0.5).as('prgAnger')]);
