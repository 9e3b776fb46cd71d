import { tabFrame } from '../../kit';

/** The team's window: itself, its tower below the sea, its great match, its shop. */
export default () => tabFrame('res5');
