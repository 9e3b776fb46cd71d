import type { WindowSamples } from '#gallery/windows';
import { TowerRefMgr } from '#pvp/tower/TowerRefMgr';

export const samples: WindowSamples = { TowerLineupDialog: () => TowerRefMgr.it.getTowerLevelRefs()[0] };
