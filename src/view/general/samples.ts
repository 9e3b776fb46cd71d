import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import type { WindowSamples } from '#gallery/windows';

const captain = 1000001;

export const samples: WindowSamples = {
  GeneralMain: () => undefined,
  GeneralRole: () => ({ data: captain }),
  GeneralBattle: () => ({ isReplaceFight: true, replaceGeneralId: captain }),
  GeneralProp: () => captain,
  SkillDetails: () => GeneralRefMgr.it.getGeneralSkillGroupRefs(captain)[0],
  DevilFruit: () => captain,
};
