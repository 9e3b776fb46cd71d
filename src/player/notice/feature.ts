import type { Feature } from '#frame/Feature';
import './bodies';
import { NoticeCmd } from './NoticeCmd';
import { NoticeProxy } from './NoticeProxy';

/** Its views come with the login screen's. */
export const noticeFeature: Feature = {
  proxies: [NoticeProxy],
  commands: [NoticeCmd],
  popUps: { NoticeMediator: 'notice' },
};
