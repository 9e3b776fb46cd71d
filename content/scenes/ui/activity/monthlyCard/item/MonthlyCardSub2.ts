import { monthlyCard } from '../../../../kit';

/** The gold card. */
export default () => monthlyCard('gold');
