import { tabFrame } from '../../kit';

/** The crew, and what belongs to all of them. */
export default () => tabFrame();
