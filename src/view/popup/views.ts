import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { GuideMgr } from '#player/guide/GuideMgr';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { whoFights } from '../map/SquadCamera';
import { LoginDialog } from './LoginDialog';

// These come with the game, not with the page.
provide('popUps', {
  isForPlayer: eventId => LoginDialogMgr.it.isForPlayer(eventId),
  // The world also stops when all of the crew have fallen: what he reads then is part of the main screen, and no window.
  isPlayerBusy: () =>
    GameSetting.isGameStop || GuideMgr.it.isRunning() || MapFacade.it.mapMoving || whoFights().length > 0,
});

export default { windows: [LoginDialog] } satisfies FeatureViews;
