import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { TeamProxy } from './TeamProxy';

export const teamFeature: Feature = {
  proxies: [TeamProxy],
  fights: { [EInsType.TeamArena]: { judged: 'heroes' }, [EInsType.TeamBoss]: { judged: 'crew' } },
};
