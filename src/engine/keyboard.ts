type Listener = (key: string) => void;

const listeners = new Set<Listener>();

/** Keys by the names that browsers give them ("F10", "q"). The page, or a test, calls `press`. */
export const keyboard = {
  onDown(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  press(key: string) {
    for (const listener of [...listeners]) listener(key);
  },
};
