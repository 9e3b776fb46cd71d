// What tests and benchmarks do inside the running game. Only local pages have it.
import { GameSetting } from '#frame/settings/GameSetting';

export { signIn } from './signIn';
export { closeWindows, forgottenTimers, showWindow, windowNames } from './windows';

/** The fights of the open world stand still. */
export const isMapWaiting = () => GameSetting.isGameStop;
