import { conch } from '#frame/settings/ClientConst';

/** A class of the shell's own, called by method name with a JSON text. */
export interface NativeBridge {
  callWithBack(done: (answer: string) => void, method: string, payload: string): void;
  call(method: string, payload: string): void;
}

/** What the native app shell leaves for the client under the global name `conch`. */
export interface NativeShell {
  createBridge(className: string): NativeBridge;
  /** Of what the hook is told, the fifth is the error itself. */
  onError?(hook: (...details: unknown[]) => void): void;
  /** 1 tells errors only, 3 everything. */
  setDebugLevel?(level: number): void;
  /** The hook runs whenever the device's back key is pressed. */
  onBackKey?(hook: () => void): void;
  /** Closes the app. */
  exit?(): void;
}

export const nativeShell = () => conch as NativeShell | null;
