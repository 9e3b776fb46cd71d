import { page } from '../../kit';
import panel from './ArenaPreSub';

/** The page of matches. */
export default () =>
  page({ mouseThrough: true }).add(panel().as('uiPre').set({ left: 0, right: 0, top: 0, bottom: 0 }));
