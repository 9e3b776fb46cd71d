import { rankRow } from '../../kit';

/** Somebody's place in a rank race, from the fourth on. */
export default () => rankRow();
