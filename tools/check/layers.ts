import { cycleThrough, findCycles, type Graph } from './cycles';
import type { Import, Source } from './Source';

/** Every folder of `src/` that is not named here holds features. */
const heights: Record<string, number> = { engine: 0, mvc: 1, frame: 2, net: 2, view: 4 };
const features = 3;
const top = 5;

const folderOf = (path: string) => path.split('/')[1];

/**
 * A feature's own `feature.ts` binds it into the client, so it may name its windows; only the list of features reads it.
 * What windows are opened with for a picture, the gallery alone reads.
 */
function heightOf(path: string): number {
  if (/\/(feature|samples)\.ts$/.test(path) || path.split('/').length < 3 || folderOf(path) === 'gallery') return top;
  return heights[folderOf(path)] ?? features;
}

/** Imports run down, and no file needs itself before it is there. Returns file:line: sentence. */
export function findLayerFaults(sources: Source[]): string[] {
  return [
    ...climbs(sources),
    ...rings(sources),
    ...earlyBases(sources),
    ...twins(sources),
    ...strays(sources),
    ...forgotten(sources),
    ...detours(sources),
  ];
}

/**
 * Nobody knows what lies above him, not even its types: whoever is higher fills them into a map that the lower one keeps,
 * as `NotificationBodies`, `JumpData` and `HigherTypes`.
 */
function climbs(sources: Source[]): string[] {
  return sources.flatMap(({ path, imports }) =>
    imports
      .filter(({ target }) => heightOf(target) > heightOf(path))
      .map(({ target, line }) => `${path}:${line}: ${folderOf(path)} lies below ${target}, so it may not import it`),
  );
}

function rings(sources: Source[]): string[] {
  const alone = ['engine', 'mvc'].flatMap(folder => findCycles(graphOf(sources, [folder])));
  const between = findCycles(graphOf(sources, ['frame', 'net'])).filter(cycle => new Set(cycle.map(folderOf)).size > 1);
  return [...alone, ...between].map(
    cycle => `${placeOf(sources, cycle)}: imports run in a ring: ${cycle.join(' -> ')}`,
  );
}

/** A class must exist before another extends it, whichever file is loaded first. */
function earlyBases(sources: Source[]): string[] {
  const graph = graphOf(sources);
  return sources.flatMap(source => {
    const found: string[] = [];
    for (const match of source.text.matchAll(
      /^(?:export )?(?:default )?(?:abstract )?class (\w+)(?:<.*>)? extends (\w+)/gm,
    )) {
      const [, name, base] = match;
      const target = source.imports.find(each => each.names.includes(base))?.target;
      const cycle = target && cycleThrough(graph, source.path, target);
      if (cycle)
        found.push(
          `${source.path}:${source.lineAt(match.index)}: ${name} extends ${base}, whose file needs this one first: ${cycle.join(' -> ')}`,
        );
    }
    return found;
  });
}

/** One form for all: files of other folders are named from the top. */
function detours(sources: Source[]): string[] {
  return sources.flatMap(({ path, imports }) =>
    imports
      .filter(({ target, request }) => request.startsWith('.') && isFar(path, target))
      .map(({ target, line }) => `${path}:${line}: import it as '#${target.slice('src/'.length, -'.ts'.length)}'`),
  );
}

const isFar = (path: string, target: string) =>
  target.startsWith('src/') &&
  path.split('/').length > 2 &&
  target.split('/').length > 2 &&
  folderOf(path) !== folderOf(target);

/** A feature that the list does not name would quietly be missing from the game. */
function strays(sources: Source[]): string[] {
  const lists = sources.filter(({ path }) => ['src/features.ts', 'src/earlyFeatures.ts'].includes(path));
  if (!lists.length) return [];
  const named = new Set(lists.flatMap(({ imports }) => imports.map(({ target }) => target)));
  return sources
    .filter(({ path }) => path.endsWith('/feature.ts') && !named.has(path))
    .map(({ path }) => `${path}:1: is not in src/features.ts`);
}

/**
 * What the game finds by name only is there when its feature lists it: windows, red points, commands. Others import a
 * proxy as well, so its feature itself must name it.
 */
function forgotten(sources: Source[]): string[] {
  const needed = targetsOf(sources);
  const inFeatures = targetsOf(sources.filter(({ path }) => /feature\.ts$/i.test(path)));
  return sources
    .filter(({ path, text }) =>
      / {2}static readonly NAME = '\w+Proxy'/.test(text)
        ? !inFeatures.has(path)
        : !needed.has(path) && /^ {2}static readonly (NAME|hears)\b/m.test(text),
    )
    .filter(({ path }) => folderOf(path) !== 'gallery')
    .map(({ path }) => `${path}:1: is in no feature.ts and no views.ts, so it is never there`);
}

const targetsOf = (sources: Source[]) => new Set(sources.flatMap(({ imports }) => imports.map(({ target }) => target)));

/** Some file systems take names that differ only by case for one. */
function twins(sources: Source[]): string[] {
  const first = new Map<string, string>();
  return sources.flatMap(({ path }) => {
    const twin = first.get(path.toLowerCase());
    first.set(path.toLowerCase(), path);
    return twin ? [`${path}:1: is the same file as ${twin} where case does not count`] : [];
  });
}

/** What must be loaded before what: static imports of values, in all of `src/` or between some folders. */
function graphOf(sources: Source[], folders?: string[]): Graph {
  const counts = (path: string) => !folders || folders.includes(folderOf(path));
  const isNeeded = ({ kind, target }: Import) => kind === 'static' && counts(target);
  return new Map(
    sources
      .filter(({ path }) => counts(path))
      .map(({ path, imports }) => [path, imports.filter(isNeeded).map(each => each.target)]),
  );
}

function placeOf(sources: Source[], [from, to]: string[]): string {
  const line = sources.find(({ path }) => path === from)?.imports.find(({ target }) => target === to)?.line;
  return `${from}:${line ?? 1}`;
}
