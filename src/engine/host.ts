/** Local storage of texts. One that is full or forbidden forgets, and stops nobody. */
export interface TextStorage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}

/**
 * What the client runs in. Read from the page once at start; tests and fake hosts set the fields. Ask here each time
 * instead of keeping a copy.
 */
export const host = {
  /** The page's address and the query behind it. */
  address: '',
  query: new URLSearchParams(),
  userAgent: '',
  /** What the page or shell left for the client under global names. */
  globals: {} as Record<string, unknown>,
  /** Runs in the native app shell. */
  native: false,
  /** The mini-game host by its short name ("wc", "tt" ...); empty elsewhere. */
  miniGame: '',
  ios: false,
  android: false,
  mobile: false,
  mac: false,
  pc: true,
  pixelRatio: 1,
  /** Size of the page's window, in the browser's pixels. */
  width: 720,
  height: 1280,
  storage: memoryStorage(),
  copyText: (_text: string): Promise<boolean> => Promise.resolve(false),
  openPage: (_address: string) => {},
  reload: () => {},
  /** Ends the app, or leaves the page. */
  exit: () => {},
  /** Called when the native shell's back key is pressed, or a phone's browser is told to go back. */
  onBackKey: () => {},
};

export function memoryStorage(entries: Record<string, string> = {}): TextStorage {
  const texts = new Map(Object.entries(entries));
  return {
    get: key => texts.get(key) ?? null,
    set: (key, value) => void texts.set(key, String(value)),
    remove: key => void texts.delete(key),
  };
}
