import { signUpPage } from '../../kit';
import lineUp from '../arena/ArenaLineupSub';

/** The same before the volcano, and its beasts. */
export default () =>
  signUpPage({
    ground: 'single/varazizazu/szg_bg_01.jpg',
    title: 'single/varazizazu/szg_01.png',
    fnId: 5402,
    lineUp: lineUp(),
  });
