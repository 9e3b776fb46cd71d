import { monthlyCard } from '../../../../kit';

/** The silver card. */
export default () => monthlyCard('silver');
