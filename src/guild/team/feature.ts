import { EInsType } from '#combat/enums';
import { tagColours } from '#combat/nameTags';
import type { Feature } from '#frame/Feature';
import { TeamCmd } from './TeamCmd';
import { TeamProxy } from './TeamProxy';

export const teamFeature: Feature = {
  proxies: [TeamProxy],
  commands: [TeamCmd],
  views: async () => (await import('#view/team/views')).default,
  fights: {
    [EInsType.TeamArena]: {
      judged: 'heroes',
      showsLives: true,
      nameTag(hero) {
        const colour = TeamProxy.re.isMyTeamMember(hero.camp) ? tagColours.own : tagColours.foe;
        return { text: TeamProxy.re.getTeamName(hero.camp), colour };
      },
    },
    [EInsType.TeamBoss]: { judged: 'crew' },
  },
};
