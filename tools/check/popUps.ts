import '#engine/headless';
import { addViews, allPopUps, hasWindow, installFeatures, loadViews, popUpRank } from '#frame/start/registry';
import { popUpRanks } from '#frame/window/popUpRanks';
import { earlyViews } from '#view/early';
import { allTables } from '../../content/tables/all';
import * as features from '../../src/features';

const table = 'content/tables/player/popUps.ts:1';

/** What opens by itself is known to its feature, which says how urgent it is, and to the table, without which it never shows. */
export async function findPopUpFaults(): Promise<string[]> {
  installFeatures(Object.values(features));
  for (const views of earlyViews) addViews(views);
  await loadViews();
  const rows = [...(allTables().TaskQueueRef ?? [])].sort((one, other) => one.priority - other.priority);
  const listed = new Set(rows.map(({ name }) => name));
  const declared = new Set(allPopUps());
  const built = rows.map(({ name }) => name).filter(hasWindow);
  const placeOf = (name: string) => popUpRanks.indexOf(popUpRank(name));
  return [
    ...[...declared].filter(name => !listed.has(name)).map(name => `${table}: ${name} is missing, so it never opens`),
    ...[...declared]
      .filter(name => !hasWindow(name))
      .map(name => `src/features.ts:1: no feature has the window ${name}, which is to open by itself`),
    ...built
      .filter(name => !declared.has(name))
      .map(name => `${table}: no feature says how urgent ${name} is (\`popUps\` in its feature.ts)`),
    ...built
      .filter((name, index) => index > 0 && placeOf(name) < placeOf(built[index - 1]))
      .map(name => `${table}: ${name} is more urgent than what stands before it`),
  ];
}
