import { page } from '../kit';

/** Nothing: what the stage shows before the first screen. */
export default () => page();
