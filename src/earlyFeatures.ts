import type { Feature } from '#frame/Feature';
import { frameFeature } from '#frame/frameFeature';
import { netFeature } from '#net/feature';
import { accountFeature } from './login/account/feature';
import { behaviourFeature } from './login/behaviour/feature';
import { chainFeature } from './login/chain/feature';
import { eventsFeature } from './login/events/feature';
import { kitFeature } from './login/kit/feature';
import { fnFeature } from './player/fn/feature';
import { noticeFeature } from './player/notice/feature';
import { playerFeature } from './player/player/feature';
import { popupFeature } from './player/popup/feature';

/** What the login needs, from the page's first script on. Everything else stands in `features`, and follows. */
export const earlyFeatures: readonly Feature[] = [
  frameFeature,
  netFeature,
  accountFeature,
  behaviourFeature,
  chainFeature,
  eventsFeature,
  kitFeature,
  fnFeature,
  noticeFeature,
  playerFeature,
  popupFeature,
];
