import { guildRank } from '../../kit';

/** A guild when all is over. */
export default () => guildRank();
