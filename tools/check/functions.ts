import '#engine/headless';
import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { proxyOrder } from '#frame/start/proxyOrder';
import {
  activityFnOf,
  commandClasses,
  installFeatures,
  loadViews,
  pageOf,
  proxyNames,
  redPointNames,
} from '#frame/start/registry';
import { interestsOf } from '#mvc/Reactions';
import { redPointOrder } from '#player/redpoint/redPointOrder';
import { net } from '#protocol';
import { kinds } from '../../content/tables/activities/kinds';
import { fnRef, isLater } from '../../content/tables/player/functions';
import { features } from '../../src/features';

const table = 'content/tables/player/functions.ts:1';

/** What players can open leads somewhere, and what a feature shows can be opened: nothing stays away unnoticed. */
export async function findFunctionFaults(): Promise<string[]> {
  installFeatures(features);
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
    ...kinds
      .filter(([type, , fnId]) => type in net.CmdEnumActivityType && fnId in EFnId && !isLater({ refId: fnId }))
      .filter(([type, , fnId]) => activityFnOf(type) !== fnId)
      .map(
        ([type, , fnId]) =>
          `content/tables/activities/kinds.ts:1: no feature says that ${nameOf(fnId)} shows ${net.CmdEnumActivityType[type]} (\`activities\` in its feature.ts)`,
      ),
    ...proxyNames()
      .filter(name => !proxyOrder.some(each => each === name))
      .map(name => `src/frame/start/proxyOrder.ts:1: has no place for ${name}, without which no game starts`),
    ...redPointNames()
      .filter(name => !redPointOrder.some(each => each === name))
      .map(name => `src/player/redpoint/redPointOrder.ts:1: has no place for ${name}, which would never start`),
  ];
}

const nameOf = (fnId: number) => EFnId[fnId] ?? String(fnId);
