import type { WindowSamples } from '#gallery/windows';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { MountVO } from '#hero/mount/MountVO';

const turtle = 3000001;

export const samples: WindowSamples = {
  MountMain: () => undefined,
  MountInfo: () => [turtle, MountRefMgr.it.getMountRefs()],
  MountSelectGeneral: () => Object.assign(new MountVO(), { refId: turtle }),
};
