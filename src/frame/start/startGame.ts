import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { stage } from '#engine/Stage';
import { AppFacade } from '../AppFacade';
import type { Feature } from '../Feature';
import { NotifyName } from '../names/NotifyName';
import { iosNative, isNative } from '../settings/ClientConst';
import { GameSetting } from '../settings/GameSetting';
import { hasQueryStr } from '../settings/toBoolean';
import { listenToBackKey } from './backKey';
import { collectResources } from './collectedResources';
import { bindDeveloperKeys } from './developerKeys';
import { joinFeatures } from './joinFeatures';
import { installFeatures, setLaterFeatures } from './registry';
import { StartupCmd } from './StartupCmd';
import { statPanel } from './statPanel';
import { showToolTips } from './toolTips';

/**
 * Starts the client in one synchronous call. The stage is there and drawn already. With `all` the features are only those
 * that the login needs; the others are fetched while its screen stands, and join before anybody enters the game.
 */
export function startGame(features: readonly Feature[], all?: () => Promise<readonly Feature[]>) {
  clock.frameRate = iosNative ? 30 : 60;
  stage.input.multiTouch = false;
  stage.input.afterRelease = target => AppFacade.it.sendCustomEvent(NotifyName.GlobalClick, target);
  readStartFlags();
  statPanel.detailed = GameSetting.debugPanel || hasQueryStr('debug');
  if (statPanel.detailed || GameSetting.stat || hasQueryStr('stat')) statPanel.show(true);
  if (GameSetting.enableToolTip) showToolTips();
  listenToBackKey();
  if (!isNative) bindDeveloperKeys();
  if (GameSetting.collectRes) collectResources();
  installFeatures(features);
  setLaterFeatures(all && (async () => joinFeatures(await all())));
  AppFacade.it.registerCommand(NotifyName.Startup, StartupCmd);
  AppFacade.it.startup();
}

function readStartFlags() {
  if (hasQueryStr('label')) GameSetting.showLabel = true;
  if (hasQueryStr('mapClickPos')) GameSetting.mapClickPos = true;
  if (hasQueryStr('guide')) GameSetting.enableGuide = false;
  const speed = Number(host.storage.get('gmMoveSpeedRate') || Number.NaN);
  if (Number.isFinite(speed)) GameSetting.gmMoveSpeedRate = speed;
}
