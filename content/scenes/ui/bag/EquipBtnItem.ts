import { filterButton } from '../../kit';

/** One value by which pieces are chosen. */
export default filterButton;
