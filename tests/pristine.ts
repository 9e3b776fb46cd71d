import '#engine/headless';
import { displays } from '#combat/displays';
import { onError } from '#engine/errors';
import { host, memoryStorage } from '#engine/host';
import { files } from '#engine/load/files';
import { seedRandom } from '#engine/random';
import { forgetScenes } from '#engine/scene/scenes';
import { sounds } from '#engine/sound/Sounds';
import { freshStage } from '#engine/testing';
import { fonts } from '#engine/text/fonts';
import { FontMgr } from '#frame/fonts/FontMgr';
import * as loggers from '#frame/log/loggers';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { services } from '#frame/services';
import { readHost } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { forgetFeatures } from '#frame/start/registry';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ServersVO } from '#login/account/ServersVO';
import { UrlConfig } from '#login/account/UrlConfig';
import { UrlQueryVO } from '#login/account/UrlQueryVO';
import { LogEventMgr } from '#login/events/LogEventMgr';
import { setFacade } from '#mvc/Facade';
import { resetInstances } from '#mvc/instances';
import { Http } from '#net/Http';
import { ranks } from '#shop/shop/ShopProxy';
import { boxBonus } from '#world/box/boxBonus';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { mapTasks } from '#world/scene/mapTasks';

const throwLater = (error: unknown) =>
  queueMicrotask(() => {
    throw error;
  });

const things: object[] = [
  ...[host, files, sounds, GameSetting, DeviceMgr.dev, UrlConfig, ServersVO, LogEventMgr],
  ...[FontMgr, MapFacade, ScreenAdapter, TimeUtil],
  // What features above fill in for those below.
  ...[displays, cast, mapTasks, boxBonus, ranks],
  ...Object.values(services),
  ...Object.values(loggers),
];

/** Their switches, values and functions; what they hold is emptied by each in its own way. */
const kept = things.map(thing => {
  const fields = Object.entries(thing).filter(([, value]) => typeof value !== 'object' || value === null);
  return [thing, Object.fromEntries(fields)] as const;
});

/**
 * The client as it was before anybody used it. Test files of one process share their modules: what one leaves in them
 * must not reach the next.
 */
export function makePristine() {
  for (const [thing, fields] of kept) Object.assign(thing, fields);
  Object.assign(host, { storage: memoryStorage(), globals: {}, query: new URLSearchParams() });
  readHost();
  Object.assign(UrlConfig, { _url: new UrlQueryVO() });
  Http.dispose();
  Object.assign(fonts, { default: 'Arial', size: 24 });
  forgetFeatures();
  forgetScenes();
  resetInstances();
  setFacade(null);
  freshStage();
  seedRandom();
  onError(throwLater);
}
