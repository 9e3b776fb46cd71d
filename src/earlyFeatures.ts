/** What the login needs, from the page's first script on. Everything else stands in `features`, and follows. */
export { frameFeature } from '#frame/frameFeature';
export { netFeature } from '#net/feature';
export { accountFeature } from './login/account/feature';
export { behaviourFeature } from './login/behaviour/feature';
export { chainFeature } from './login/chain/feature';
export { eventsFeature } from './login/events/feature';
export { kitFeature } from './login/kit/feature';
export { fnFeature } from './player/fn/feature';
export { noticeFeature } from './player/notice/feature';
export { playerFeature } from './player/player/feature';
export { popupFeature } from './player/popup/feature';
