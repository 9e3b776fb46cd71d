import type { FeatureViews } from '#frame/Feature';
import { RPFriendCtrl } from '#social/friend/RPFriendCtrl';
import { FriendMain } from './FriendMain';

export default { windows: [FriendMain], redPoints: [RPFriendCtrl] } satisfies FeatureViews;
