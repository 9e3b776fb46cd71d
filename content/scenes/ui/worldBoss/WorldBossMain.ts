import { tabFrame } from '../../kit';

/** Beasts that all captains hunt together. */
export default () => tabFrame('res5');
