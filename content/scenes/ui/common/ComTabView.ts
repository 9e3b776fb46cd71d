import { tabFrame } from '../../kit';

/** The window of many functions: its pages are all that differs. */
export default () => tabFrame();
