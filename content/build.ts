// Makes the sample game: `npx tsx content/build.ts` builds what is stale, with a step's name only that step.
import { fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { copyFile, link, mkdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { AtlasFile, AtlasTable, NextFiles, VersionTable } from '../src/engine/load/formats';
import { withLock } from '../tools/lock';
import { ended, giveUp, room, sideBySide } from '../tools/machine';
import { Progress } from '../tools/Progress';
import { forgetOld, keptFiles, listFiles } from './kept';
import { inOrder, islandFiles, laterFiles } from './loadOrder';
import { hashOf, modulesOf, packagesOf } from './modules';
import { settleNumbers } from './tables/numberFiles';

/** In bytes; longer ones are worth a request of their own. */
const longestText = 50_000;

/** One part of the game. The folder `content/<name>/` has it in its `build.ts`, as `export const step: Step`. */
export interface Step {
  name: string;
  /** Files whose change makes the result stale, besides the step's own folder and the modules that it imports. */
  inputs?: string[];
  /** Gives numbers to new names, and so has to run each time. */
  numbers?: true;
  /** Takes less time than to start a process for it. */
  light?: true;
  /** What else makes it stale, as a text that changes with it. */
  state?(): string;
  /**
   * Writes its files into the folder `out`, which is empty and stands for the root of the game's resources. Import
   * big helpers in here (`await import('./paint')`) and not at the top: each start of the game reads this file.
   */
  build(out: string): Promise<void>;
}

const root = fileURLToPath(new URL('..', import.meta.url));
const game = join(root, 'generated/game');
const cache = join(root, '.cache/content');

/** What a step made, and from what. */
interface Result {
  inputs: string;
  files: Record<string, { size: number; time: number; hash: string }>;
}

/** A step that has to run, and the state of its sources. */
interface Task {
  step: Step;
  inputs: string;
}

/** What a step takes at least, in gigabytes. */
const size = 1.2;

/**
 * Brings `generated/game/` up to date. When a step fails, its last good files stay in the game, and the error comes at
 * the end. Where it has none the game would not be whole, and stays as it was.
 */
export const buildContent = (): Promise<void> =>
  withLock('content', async () => {
    await mkdir(cache, { recursive: true });
    settleNumbers(join(root, 'content/tables/ids'));
    const steps = await findSteps();
    const problems = await run(steps.flatMap(findTask));
    if (steps.every(({ name }) => existsSync(recordOf(name)))) await assemble(steps.map(({ name }) => name));
    forgetOld();
    if (problems.length) throw new Error(problems.join('\n'));
  });

/** Runs the steps side by side, each in a process of its own, and returns what went wrong. */
async function run(tasks: Task[]): Promise<string[]> {
  const progress = new Progress('content', tasks.length);
  const works = tasks.map(task => (share: number) => progress.follow(task.step.name, make(task, share)));
  const results = await sideBySide(works, size);
  return results.flatMap(result =>
    result.status === 'rejected' ? [String(result.reason.message ?? result.reason)] : [],
  );
}

async function findSteps(): Promise<Step[]> {
  const folders = readdirSync(join(root, 'content')).filter(name =>
    existsSync(join(root, 'content', name, 'build.ts')),
  );
  return Promise.all(
    folders.map(async name => (await import(pathToFileURL(join(root, 'content', name, 'build.ts')).href)).step),
  );
}

const recordOf = (name: string) => join(cache, `${name}.json`);

/** What is to be done for a step: nothing, if its files are there and come from the same sources. */
function findTask(step: Step): Task[] {
  const record = recordOf(step.name);
  const inputs = hashInputs(step);
  const known: Result | undefined = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : undefined;
  return known?.inputs === inputs && isWhole(join(cache, step.name), known) ? [] : [{ step, inputs }];
}

async function make({ step, inputs }: Task, share: number): Promise<void> {
  const folder = join(cache, step.name);
  const fresh = `${folder}.new`;
  await rm(fresh, { recursive: true, force: true });
  await mkdir(fresh, { recursive: true });
  const build = (out: string) => (step.light ? step.build(out) : runApart(step.name, out, share));
  if (step.numbers) await build(fresh);
  else await keptFiles(fresh, inputs, [step.name], build);
  const files: Result['files'] = {};
  for (const path of listFiles(fresh)) {
    const { size, mtimeMs } = statSync(join(fresh, path));
    files[path] = { size, time: mtimeMs, hash: hash(readFileSync(join(fresh, path))).slice(0, 8) };
  }
  await rm(folder, { recursive: true, force: true });
  await rename(fresh, folder);
  await writeFile(recordOf(step.name), JSON.stringify({ inputs, files } satisfies Result));
}

function hashInputs({ name, inputs = [], state }: Step): string {
  const folder = join(root, 'content', name);
  const own = listFiles(folder)
    .filter(file => !file.endsWith('.test.ts'))
    .map(file => join(folder, file));
  const modules = modulesOf(own.filter(file => file.endsWith('.ts')));
  const sum = createHash('sha1').update(JSON.stringify([state?.(), packagesOf(modules)]));
  for (const file of new Set([...inputs.map(input => join(root, input)), ...own, ...modules]))
    sum.update(`${relative(root, file)} ${hashOf(file)}
`);
  return sum.digest('hex');
}

function isWhole(folder: string, { files }: Result): boolean {
  return Object.entries(files).every(([path, { size, time }]) => {
    const found = statSync(join(folder, path), { throwIfNoEntry: false });
    return found?.size === size && found.mtimeMs === time;
  });
}

/** What a thread that paints takes, and all else in its process; in gigabytes. */
const painter = { thread: 0.15, rest: 0.6 };

/**
 * Painting takes and frees big pieces of memory all the time. On Linux most of its time would go into asking the system
 * for each anew. In bytes: pieces that are kept, and how much may lie idle.
 */
const keepsMemory = { MALLOC_MMAP_THRESHOLD_: String(2 ** 25), MALLOC_TRIM_THRESHOLD_: String(2 ** 26) };

function runApart(name: string, out: string, share: number): Promise<void> {
  const child = fork(fileURLToPath(import.meta.url), [name, out], {
    cwd: root,
    execArgv: ['--import', 'tsx'],
    env: {
      ...process.env,
      ...keepsMemory,
      CONTENT_SHARE: String(share),
      UV_THREADPOOL_SIZE: String(room(painter.thread, painter.rest, share)),
    },
  });
  return ended(child, `The content step "${name}"`);
}

/**
 * Lays the files of all steps together. Each lies there twice, by its own name and by one with a hash of its content
 * ("res/atlas/ui/gg.3fa9c1d2.webp"), which `version.json` tells and which may be kept by browsers for ever. The second
 * name is a link and takes no room.
 */
async function assemble(names: string[]): Promise<void> {
  const records = await Promise.all(names.map(name => readFile(recordOf(name), 'utf8')));
  const stamp = join(cache, 'assembled');
  const present = hash(records.join() + islandFiles + laterFiles + longestText);
  const isThere = existsSync(join(game, 'version.json')) && existsSync(stamp);
  if (isThere && (await readFile(stamp, 'utf8')) === present) return;
  const wanted = new Map<string, string>();
  const versions: VersionTable = {};
  const atlases: AtlasTable = {};
  const add = (source: string, path: string, sum: string) => {
    if (versions[path]) throw new Error(`Two steps make ${path}`);
    versions[path] = path.replace(/\.\w+$/, ending => `.${sum}${ending}`);
    wanted.set(path, source);
    wanted.set(versions[path], source);
  };
  for (const [index, name] of names.entries()) {
    const { files }: Result = JSON.parse(records[index]);
    for (const [path, { hash: sum }] of Object.entries(files).sort()) {
      add(join(cache, name, path), path, sum);
      if (path.endsWith('.atlas')) {
        const atlas: AtlasFile = JSON.parse(await readFile(join(cache, name, path), 'utf8'));
        atlases[path] = Object.keys(atlas.frames);
      }
    }
  }
  const table = JSON.stringify(atlases);
  const [island, later] = [islandFiles, laterFiles].map(files => inOrder(files, Object.keys(versions)));
  const texts: NextFiles['texts'] = {};
  for (const path of [...island, ...later]) {
    const source = wanted.get(path)!;
    if (/\.(json|atlas|sk)$/.test(path) && statSync(source).size < longestText)
      texts[path] = await readFile(source, 'utf8');
  }
  const order = JSON.stringify({ island, later, texts } satisfies NextFiles);
  for (const [file, text] of Object.entries({ 'fileconfig.json': table, 'next.json': order })) {
    await writeFile(join(cache, file), text);
    add(join(cache, file), file, hash(text).slice(0, 8));
  }

  await rm(join(game, 'version.json'), { force: true }); // without it the game is not taken for whole
  for (const path of existsSync(game) ? listFiles(game) : []) {
    if (!wanted.has(path)) await rm(join(game, path));
  }
  for (const [path, source] of wanted) await place(source, join(game, path));
  await writeFile(join(game, 'version.json'), JSON.stringify(versions));
  await writeFile(stamp, present);
}

async function place(source: string, target: string): Promise<void> {
  if (statSync(target, { throwIfNoEntry: false })?.ino === statSync(source).ino) return;
  await mkdir(dirname(target), { recursive: true });
  await rm(target, { force: true });
  await link(source, target).catch(() => copyFile(source, target)); // some disks know no links
}

const hash = (content: string | Buffer) => createHash('sha1').update(content).digest('hex');

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [name, out] = process.argv.slice(2);
  if (name) {
    const { step }: { step: Step } = await import(`./${name}/build`);
    await step.build(out ?? join(root, 'generated', name)).catch(giveUp);
  } else {
    await buildContent();
  }
}
