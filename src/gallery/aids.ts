// What tests and benchmarks do inside the running game. Only local pages have it.
import { pictures } from '#engine/load/pictures';
import { GameSetting } from '#frame/settings/GameSetting';
import { PopUps } from '#player/popup/PopUps';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

export { openDoors } from './openDoors';
export { goOn, portray } from './portray';
export { signIn } from './signIn';
export { closeWindows, deafButtons, forgottenTimers, sampleNames, showWindow, windowNames } from './windows';

/** The fights of the open world stand still. */
export const isMapWaiting = () => GameSetting.isGameStop;

/** Whether a function, or something in it, has a red point. */
export const isCalling = (fnId: number) => RPMgr.isShow(RPPathMgr.prePath(fnId));

/** Ends all pictures that nobody shows. */
export const dropUnused = () => pictures.dropUnused();

/** A window will open by itself if the player goes on doing nothing. */
export const expectsWindow = () => PopUps.it.isCalling;
