import type { WindowSamples } from '#gallery/windows';
import { EquipVO } from '#hero/equip/EquipVO';

const captain = 1000001;
const blade = { equipId: '1', equipRefId: 5030114, generalId: captain, randomAttrRefIds: [401, 203], lock: true };

export const samples: WindowSamples = {
  EquipList: () => [1, captain],
  EquipInfo: () => Object.assign(new EquipVO(), blade),
};
