import type { FightRules } from '#combat/FightRules';
import { isLeader, tagOfCamp } from '#combat/nameTags';

/** What holds on the field in both battles of camps. One name a crew is enough, in its camp's colour. */
export const campRules: FightRules = {
  judged: 'camps',
  showsLives: true,
  nameTag: hero => (isLeader(hero) ? tagOfCamp(hero) : null),
};
