import type { Source } from './Source';

const entry = 'src/main.ts';
const shared = ['engine', 'mvc', 'frame', 'net', 'login'];
/** Features that the login screen needs itself, and records of the game that these speak of. */
const needed = [
  ...['player/fn', 'player/notice', 'player/player', 'player/popup', 'items/item'],
  ...['view/early.ts', 'view/common', 'view/login', 'view/notice', 'view/tips'],
];
const leaves = ['src/world/scene/SceneRefMgr.ts', 'src/instance/ins/InsRefMgr.ts', 'src/world/box/boxBonus.ts'];

/**
 * The page's first script holds what `main.ts` needs before it runs. It must not grow with the game: other features follow
 * while the login screen stands. Names the import that would pull one in.
 */
export function findEarlyFeatures(sources: Source[]): string[] {
  const byPath = new Map(sources.map(source => [source.path, source]));
  const seen = new Set([entry]);
  const faults: string[] = [];
  for (const path of seen) {
    const views = /^import \{[^}]*\} from '#mui';/m.exec(byPath.get(path)?.text ?? '');
    if (views)
      faults.push(
        `${path}:${byPath.get(path)!.lineAt(views.index)}: shows before the login, so its views are in #mui/early`,
      );
    for (const { target, kind, line } of byPath.get(path)?.imports ?? []) {
      if (kind !== 'static' || seen.has(target)) continue;
      if (isAllowed(target)) seen.add(target);
      else faults.push(`${path}:${line}: puts ${target} into the page's first script; import its type, see lateProxy`);
    }
  }
  return faults;
}

function isAllowed(path: string): boolean {
  const [, folder, feature] = path.split('/');
  return shared.includes(folder) || !feature || needed.includes(`${folder}/${feature}`) || leaves.includes(path);
}
