import { clock } from '../clock';
import { host, type TextStorage } from '../host';
import { keyboard } from '../keyboard';
import { copyText } from './copyText';

const pageStorage: TextStorage = {
  get(key) {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key, value) {
    try {
      localStorage.setItem(key, value);
    } catch {
      // full or forbidden: the value is forgotten
    }
  },
  remove(key) {
    try {
      localStorage.removeItem(key);
    } catch {
      // nothing to forget
    }
  },
};

/** Reads the page into `host` and lets the page's frames drive the clock. Called once, first of all. */
export function startHost() {
  const agent = navigator.userAgent;
  const ios = /iPhone|iPad|iPod/.test(agent) || (agent.includes('Macintosh') && navigator.maxTouchPoints > 1);
  const android = agent.includes('Android');
  const mobile = ios || android || agent.includes('Mobile');
  Object.assign(host, {
    address: location.href,
    query: new URLSearchParams(location.search),
    userAgent: agent,
    globals: globalThis,
    ios,
    android,
    mobile,
    mac: !ios && agent.includes('Macintosh'),
    pc: !mobile,
    pixelRatio: devicePixelRatio || 1,
    width: innerWidth,
    height: innerHeight,
    storage: pageStorage,
    copyText,
    openPage: (address: string) => void open(address, '_blank', 'noopener'),
    reload: () => location.reload(),
  });
  addEventListener('keydown', event => {
    // Keys that go into a text field are nobody else's business.
    if (!event.repeat && !(event.target as Element).matches?.('input, textarea')) keyboard.press(event.key);
  });
  clock.start({
    now: () => performance.now(),
    date: () => Date.now(),
    after(ms, run) {
      const id = setTimeout(run, ms);
      return () => clearTimeout(id);
    },
    frames(run) {
      const next = () => {
        requestAnimationFrame(next);
        run();
      };
      requestAnimationFrame(next);
    },
  });
}
