import { guildIcon } from '../../kit';

/** The flag of a guild. */
export default () => guildIcon();
