import type { WindowSamples } from '#gallery/windows';

/** These belong to a fight, which a flow of their own plays. */
export const samples: WindowSamples = {
  InsMainView: null,
  InsMiniMapDialog: () => [true, true],
  BattleResultWin: null,
  BattleResultFail: null,
  SceneNpcBossDialog: null,
};
