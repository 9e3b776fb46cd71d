/** Things that one can fell or mine: the prop that they look like, and their row in `SceneLootRef`. */
export const loot = {
  fellTree: { prop: 'tree1', refId: 1 },
  fellLogs: { prop: 'logs', refId: 2 },
  mineIron: { prop: 'oreIron', refId: 3 },
  mineGold: { prop: 'oreGold', refId: 4 },
  mineGem: { prop: 'oreGem', refId: 5 },
} as const;
