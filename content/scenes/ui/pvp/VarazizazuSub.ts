import { signUpPage } from '../../kit';
import lineUp from '../arena/ArenaLineupSub';

/** Blue and red fleets among the islands. */
export default () =>
  signUpPage({
    ground: 'single/varazizazu/archipelago.jpg',
    title: 'single/varazizazu/title.png',
    fnId: 5401,
    lineUp: lineUp(),
  });
