/** The arena's stages from the lowest: crest and name. */
export const arenaStages: readonly (readonly [crest: string, name: string])[] = [
  ['bronze', '铜牌水手'],
  ['silver', '银牌水手长'],
  ['gold', '金牌舵手'],
  ['emerald', '翠玉大副'],
  ['amethyst', '紫晶船长'],
  ['ruby', '红玉提督'],
  ['sea', '七海传奇'],
];
