import { goodsCost } from '../../kit';

/** Held and needed amount of something. */
export default goodsCost;
