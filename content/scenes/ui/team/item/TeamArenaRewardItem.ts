import { rewardCard } from '../../../kit';

/** What a place in the great match brings. */
export default () => rewardCard();
