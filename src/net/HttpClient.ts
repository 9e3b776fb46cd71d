import { clock } from '#engine/clock';

export interface PostOptions {
  /** Content type of the body; form fields without it. */
  type?: string;
  /** In ms. */
  timeout?: number;
  headers?: Record<string, string>;
  /** Nobody waits for the answer: on a slow line it lets others go first. */
  isPatient?: boolean;
}

const formType = 'application/x-www-form-urlencoded;charset=UTF-8';

/** One POST, text in and text out. Tests put their own in its place. */
export const http = {
  /** Fails when nothing comes back in time, or anything but success. */
  async post(
    url: string,
    body: string,
    { type = formType, timeout, headers, isPatient }: PostOptions = {},
  ): Promise<string> {
    const abort = new AbortController();
    const cancel = timeout && clock.after(timeout, () => abort.abort(new Error(`No answer within ${timeout} ms`)));
    try {
      const response = await fetch(url, {
        method: 'POST',
        body,
        headers: { 'Content-Type': type, ...headers },
        signal: abort.signal,
        priority: isPatient ? 'low' : 'auto',
      });
      if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
      return await response.text();
    } finally {
      if (cancel) cancel();
    }
  },
};
