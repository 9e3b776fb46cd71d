import { tabFrame } from '../../kit';

/** Battles between two camps, and the shop for those who have earned honour in them. */
export default () => tabFrame('res5');
