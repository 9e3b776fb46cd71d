import '#engine/headless';
import { EInsType } from '#combat/enums';
import { fightRules, hasFightMode, installFeatures, loadViews } from '#frame/start/registry';
import { allTables } from '../../content/tables/all';
import * as features from '../../src/features';

/** Whoever can be fought has rules for the field and for the screen: without them the client would judge by itself. */
export async function findFightFaults(): Promise<string[]> {
  installFeatures(Object.values(features));
  await loadViews();
  const played = new Map((allTables().InsRef ?? []).map(({ type, name }) => [type, name]));
  return [
    ...[...played.keys()].filter(type => !fightRules(type)).map(type => lacks(type, 'rules', 'feature.ts')),
    ...[...played.keys()]
      .filter(type => !hasFightMode(type) && !fightRules(type)?.isOnIslands)
      .map(type => lacks(type, 'a screen', 'views.ts')),
  ];
}

const lacks = (type: number, what: string, file: string) =>
  `src/features.ts:1: no feature gives ${what} to fights of the kind ${EInsType[type] ?? type} (\`fights\` in its ${file})`;
