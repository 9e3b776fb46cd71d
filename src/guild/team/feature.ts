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
      nameTag: ({ camp }) => ({
        text: TeamProxy.re.getTeamName(camp),
        colour: TeamProxy.re.isMyTeamMember(camp) ? tagColours.own : tagColours.foe,
      }),
    },
    [EInsType.TeamBoss]: { judged: 'crew' },
  },
};
