import { guildRank } from '../../kit';

/** A guild from the fourth on. */
export default () => guildRank();
