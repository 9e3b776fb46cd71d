import { tabFrame } from '../../kit';

/** The pets, their skills and their handbook. */
export default () => tabFrame();
