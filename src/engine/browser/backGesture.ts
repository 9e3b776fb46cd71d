import { host } from '../host';

/** So often it is heard between two taps. */
const most = 4;

/**
 * A phone's gesture for "back" would leave the page, and the game with it. So steps that lead nowhere are laid over the
 * page in the browser's history, and whoever takes one back is heard. Browsers heed only those that come with a tap.
 */
export function listenToBackGesture() {
  let isLeaving = false;
  const layStep = () => {
    for (let step = Number(history.state); step < most; step++) history.pushState(step + 1, '');
  };
  addEventListener('touchend', layStep, true);
  addEventListener('popstate', () => (isLeaving ? history.back() : host.onBackKey()));
  host.exit = () => {
    isLeaving = true;
    history.back();
  };
}
