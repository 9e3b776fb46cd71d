import applicant from '../../guild/GuildApplyItem';

/** Somebody who wants to belong to the team; he looks like those who ask at a guild. */
export default () => applicant();
