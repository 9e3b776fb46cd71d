import type { WindowSamples } from '#gallery/windows';
import { TreasureRefMgr } from '#hero/treasure/TreasureRefMgr';

export const samples: WindowSamples = {
  TreasureInfo: () => {
    const refs = TreasureRefMgr.it.getTreasureRefs();
    return { refId: refs[0].refId, refs };
  },
};
