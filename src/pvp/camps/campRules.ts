import type { FightRules } from '#combat/FightRules';
import { tagOfCamp } from '#combat/nameTags';

/** What holds on the field in both battles of camps. */
export const campRules: FightRules = {
  judged: 'camps',
  showsLives: true,
  nameTag: tagOfCamp,
};
