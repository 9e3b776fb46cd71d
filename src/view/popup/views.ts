import type { FeatureViews } from '#frame/Feature';
import { provide } from '#frame/services';
import { LoginDialogMgr } from '#player/popup/LoginDialogMgr';
import { LoginDialog } from './LoginDialog';

// Its tables come with the game, not with the page.
provide('popUps', { isForPlayer: eventId => LoginDialogMgr.it.isForPlayer(eventId) });

export default { windows: [LoginDialog] } satisfies FeatureViews;
