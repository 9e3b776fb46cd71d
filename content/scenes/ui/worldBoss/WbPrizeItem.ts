import { rewardCard } from '../../kit';

/** What a place on the board of a beast brings. */
export default () => rewardCard();
