import { tabFrame } from '../../kit';

/** All shops in one window. The first currency in its head goes by the shop. */
export default () => tabFrame('res5');
