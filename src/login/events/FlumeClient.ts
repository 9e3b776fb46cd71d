import { randomOf } from '#engine/random';
import { GameSetting } from '#frame/settings/GameSetting';
import { http } from '#net/HttpClient';
import { UrlConfig } from '../account/UrlConfig';
import { LogQueue } from './LogQueue';
import { LogTimer } from './LogTimer';
import type { LogVO } from './LogVO';

const batchSize = 20;
const options = { type: 'text/plain;charset=UTF-8', timeout: 6000, isPatient: true };

/**
 * Brings records to the log service: in the game in batches, before it one by one, so that an ended start is known up to
 * its last step. A batch that fails is tried once more, on another address if there is one.
 */
export class FlumeClient {
  static urls: string[] = [];
  /** Empty: there is no service, and records are dropped. */
  static url = '';
  private static readonly logQueue = new LogQueue();
  private static readonly logTimer = new LogTimer(() => FlumeClient.send());

  static init() {
    FlumeClient.resetUrl(UrlConfig.flumeUrl);
    FlumeClient.logTimer.resetTimer();
  }

  static resetUrl(list: string[] = []) {
    FlumeClient.urls = list;
    FlumeClient.url = list.length ? randomOf(list) : '';
  }

  static useOtherUrl(failed = FlumeClient.url) {
    const { urls } = FlumeClient;
    const others = urls.filter(url => url !== failed);
    if (!urls.length) FlumeClient.url = '';
    else if (others.length) FlumeClient.url = randomOf(others);
  }

  static append(record: LogVO, immediate = false) {
    if (!FlumeClient.url) return;
    FlumeClient.logQueue.enqueue(record);
    const waits = !immediate && GameSetting.isEnterGame && !GameSetting.isLocal;
    if (FlumeClient.logQueue.size() < (waits ? batchSize : 1)) return;
    FlumeClient.logTimer.resetTimer();
    FlumeClient.send();
  }

  static send() {
    const { url, logQueue } = FlumeClient;
    if (!url || !logQueue.size()) return;
    const headers = { product: UrlConfig.productCode };
    const batch = Array.from({ length: logQueue.size() }, () => ({
      headers,
      body: JSON.stringify(logQueue.dequeue()),
    }));
    void FlumeClient.post(url, JSON.stringify(batch));
  }

  private static async post(url: string, body: string) {
    try {
      await http.post(url, body, options);
    } catch {
      FlumeClient.useOtherUrl(url);
      if (FlumeClient.url) await http.post(FlumeClient.url, body, options).catch(() => {});
    }
  }
}
