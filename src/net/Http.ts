import { countAsWork } from '#engine/idle';
import { NetLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { formText } from './formText';
import { http } from './HttpClient';

type Fields = Record<string, unknown>;

interface Flight {
  /** Somebody in front of the screen waits for it. */
  awaited: boolean;
}

/** Calls to the web services around the game. */
export class Http {
  /** Requests in flight, the oldest first. What is not in here any more is not heard. */
  private static arr: Flight[] = [];

  static get isBusy(): boolean {
    return Http.arr.some(flight => flight.awaited);
  }

  /**
   * Resolves with the reply read as JSON, or null for an empty one. Fails when there is none, or none that can be read.
   * The screen stays free meanwhile; `showLoading` only says that the player waits for it.
   */
  // biome-ignore lint/suspicious/noExplicitAny: each service has replies of its own
  static post<T = any>(
    url: string,
    params?: Fields | null,
    showLoading = true,
    addProductCode = true,
  ): Promise<T | null> {
    const flight = { awaited: showLoading };
    Http.arr.push(flight);
    NetLog.debug(`发送http请求:${url}`);
    return new Promise((resolve, reject) => {
      const land = (settle: () => void) => {
        if (!Http.arr.includes(flight)) return;
        Http.arr = Http.arr.filter(each => each !== flight);
        settle();
      };
      const body = Http.appendFixArgs(params, addProductCode);
      http
        .post(url, body)
        .then(text => (text ? (JSON.parse(text) as T) : null))
        .then(
          reply => land(() => resolve(reply)),
          error =>
            land(() => {
              NetLog.error(`发送http请求失败:${url}:${error}`);
              reject(error);
            }),
        );
    });
  }

  /** The request's body. The product code is written into the caller's own record. */
  static appendFixArgs(params?: Fields | null, addProductCode = true): string {
    const fields = params ?? {};
    if (addProductCode) fields.productCode = services.config.productCode();
    return formText(fields);
  }

  /** At logout and server switch: nobody hears of requests in flight any more. */
  static dispose() {
    Http.arr = [];
  }
}

countAsWork(() => Http.isBusy, true);
