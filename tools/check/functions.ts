import '#engine/headless';
import { readdirSync, readFileSync } from 'node:fs';
import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { activityFnOf, commandClasses, installFeatures, loadViews, pageOf } from '#frame/start/registry';
import { interestsOf } from '#mvc/Reactions';
import { net } from '#protocol';
import { allFeatures as answering } from '../../backend/Backend';
import { Feature } from '../../backend/Feature';
import { fnRef, isLater, shownActivities } from '../../content/tables/player/functions';
import * as features from '../../src/features';

const table = 'content/tables/player/functions.ts:1';

/** What players can open leads somewhere, and what a feature shows can be opened: nothing stays away unnoticed. */
export async function findFunctionFaults(): Promise<string[]> {
  installFeatures(Object.values(features));
  await loadViews();
  const heard = new Set([...commandClasses()].flatMap(({ hears }) => interestsOf(hears)));
  const parentOf = new Map(fnRef.map(({ refId, parentId }) => [refId, parentId]));
  const subsOf = (parent: number) => fnRef.filter(({ parentId }) => parentId === parent);
  const hasScreen = (fnId: number) => !!pageOf(fnId) || heard.has(getOpenName(fnId));
  /** Some windows show all their parts at once; where some part has a page, each needs one. */
  const leads = (fnId: number): boolean => {
    const parent = parentOf.get(fnId) ?? 0;
    return hasScreen(fnId) || (!!parent && !subsOf(parent).some(({ refId }) => pageOf(refId)) && leads(parent));
  };
  return [
    ...fnRef
      .filter(row => row.name && !isLater(row) && !leads(row.refId) && !subsOf(row.refId).some(row => leads(row.refId)))
      .map(
        ({ refId, name }) => `${table}: ${nameOf(refId)} (${name}) leads nowhere: no page, and nobody hears its name`,
      ),
    ...fnRef
      .filter(row => isLater(row) && hasScreen(row.refId))
      .map(({ refId, name }) => `${table}: ${nameOf(refId)} (${name}) has its screen, and is still marked "later"`),
    ...findLostActivities(),
    ...(await findSilent()),
  ];
}

/** A feature and the table agree on what comes and goes with an activity: otherwise its function never opens. */
function findLostActivities(): string[] {
  const inTable = new Map<number, number>(shownActivities.map(({ type, fnId }) => [type, fnId]));
  return Object.entries(net.CmdEnumActivityType).flatMap(([name, type]) => {
    const [row, fnId] = [inTable.get(Number(type)), activityFnOf(Number(type))];
    if (row === fnId) return [];
    return row
      ? `${table}: no feature says that ${nameOf(row)} shows ${name} (\`activities\` in its feature.ts)`
      : `${table}: no row says that ${nameOf(fnId!)} shows ${name} (\`shows\`)`;
  });
}

/** Features of the back end that its list does not name: they would answer nobody. */
async function findSilent(): Promise<string[]> {
  const files = readdirSync('backend', { recursive: true, encoding: 'utf8' })
    .map(file => `backend/${file.replaceAll('\\', '/')}`)
    .filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .filter(file => readFileSync(file, 'utf8').includes(' = new Feature('));
  const modules = await Promise.all(files.map(file => import(`../../${file}`)));
  return files
    .filter((_, index) =>
      Object.values(modules[index]).some(each => each instanceof Feature && !answering.includes(each)),
    )
    .map(file => `${file}:1: is not in backend/features.ts`);
}

const nameOf = (fnId: number) => EFnId[fnId] ?? String(fnId);
