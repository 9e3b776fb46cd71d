/** Which gems are to be taken apart. */
export class GemDecVO {
  readonly selectTypes: number[] = [];
  readonly selectLevels: number[] = [];

  setTypeData(type: number) {
    toggle(this.selectTypes, type);
  }

  setLevelData(level: number) {
    toggle(this.selectLevels, level);
  }
}

function toggle(list: number[], value: number) {
  // Choosing twice undoes the choice: with [1, 3], 3 leaves [1], while 2 gives [1, 3, 2].
  const index = list.indexOf(value);
  if (index < 0) list.push(value);
  else list.splice(index, 1);
}
