// What tests and benchmarks do inside the running game. Only local pages have it.
export { signIn } from './signIn';
export { closeWindows, forgottenTimers, showWindow, windowNames } from './windows';
