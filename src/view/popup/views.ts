import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { GuideMgr } from '#player/guide/GuideMgr';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { whoFights } from '../map/SquadCamera';
import { LoginDialog } from './LoginDialog';

// These come with the game, not with the page.
provide('popUps', {
  isForPlayer: eventId => LoginDialogMgr.it.isForPlayer(eventId),
  isPlayerBusy: () => GuideMgr.it.isRunning() || whoFights().length > 0,
});

export default { windows: [LoginDialog] } satisfies FeatureViews;
