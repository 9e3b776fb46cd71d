import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { MapFacade } from '../facade/MapFacade';
import { surroundings } from '../map/surroundings';
import { HuntCmd } from './HuntCmd';
import { SceneProxy } from './SceneProxy';

let showsMarks = false;

export const sceneFeature: Feature = {
  proxies: [SceneProxy],
  commands: [HuntCmd],
  views: async () => (await import('#view/map/views')).default,
  install() {
    Object.assign(surroundings, {
      mapWindow: () => MapFacade.it.mapWindow,
      objLayer: () => MapFacade.it.objLayer,
      effectLayer: () => MapFacade.it.effectLayer,
      showNpcMonsterLayer: () => showsMarks,
      isRegionUnlock: (regionId: number, sceneId: number) => SceneProxy.re.isRegionUnlock(regionId, sceneId),
    });
    provide('map', { showNpcMonsterLayer: shown => void (showsMarks = shown) });
  },
};
