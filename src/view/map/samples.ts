import type { WindowSamples } from '#gallery/windows';
import { BoxVO } from '#world/box/BoxVO';

export const samples: WindowSamples = {
  MapLoading: null,
  MapTask: () => 2,
  SceneBoxDialog: () => new BoxVO().setData({ uid: 1, refId: 201, expire: 0, x: 0, y: 0, sceneId: 2 }),
};
