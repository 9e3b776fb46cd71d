import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { GuideMgr } from '#player/guide/GuideMgr';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { whoFights } from '../map/SquadCamera';
import { LoginDialog } from './LoginDialog';

// These come with the game, not with the page.
provide('popUps', {
  isForPlayer: eventId => LoginDialogMgr.it.isForPlayer(eventId),
  isPlayerBusy: () => GuideMgr.it.isRunning() || MapFacade.it.mapMoving || whoFights().length > 0,
});

export default { windows: [LoginDialog] } satisfies FeatureViews;
