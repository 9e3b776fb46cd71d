import { rankRow } from '../../kit';

/** Somebody's place in an event, from the fourth on. */
export default () => rankRow();
