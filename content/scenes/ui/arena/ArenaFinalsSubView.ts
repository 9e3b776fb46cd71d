import { page } from '../../kit';
import panel from './ArenaFinalsSub';

/** The page of the finals. */
export default () =>
  page({ mouseThrough: true }).add(panel().as('uiFinals').set({ left: 0, right: 0, top: 0, bottom: 0 }));
