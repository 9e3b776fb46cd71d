import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import type { NodeDescription, SceneFile } from '../../src/engine/load/formats';
import { partsOf, readScenes, splitScenes } from './readScenes';

const folder = fileURLToPath(new URL('../../generated/', import.meta.url));

/** Where the engine's types lie. */
const folders: Record<string, string> = {
  View: 'scene',
  Label: 'text',
  BitmapLabel: 'text',
  HtmlText: 'text',
  TextInput: 'text',
  Skeleton: 'animation',
  FrameAnimation: 'animation',
};

/**
 * Writes a class for each scene, with its parts as typed fields: `mui.ui.login.LoginMainUI`. What shows before the login
 * check has a file of its own (`#mui/early`), so that the page's first script holds no others.
 */
export async function generateViews(): Promise<void> {
  const scenes = await readScenes();
  await mkdir(folder, { recursive: true });
  await writeIfNew('earlyMui', viewsOf(splitScenes(scenes).preui, 'earlyMui'));
  await writeIfNew('mui', viewsOf(scenes));
}

async function writeIfNew(name: string, text: string) {
  const path = `${folder}${name}.ts`;
  if ((await readFile(path, 'utf8').catch(() => '')) !== text) await writeFile(path, text);
}

export function viewsOf(scenes: SceneFile, file = 'mui'): string {
  const used = new Set(['View']);
  const classes = new Map<string, string>();
  const typeOf = (node: NodeDescription): string => {
    const name = node.class?.split('/').at(-1) ?? node.type;
    if (node.class) classes.set(name, node.class);
    else used.add(name);
    const parts = node.type === 'View' ? partsOf(node) : [];
    return parts.length ? `${name} & { ${parts.map(part => `${part.var}: ${typeOf(part)}`).join('; ')} }` : name;
  };
  const views = Object.entries(scenes).map(([path, root]) => {
    const folder = path.split('/').slice(0, -1).join('.');
    const name = `${path.split('/').at(-1)}UI`;
    const fields = partsOf(root).map(part => `    declare ${part.var}: ${typeOf(part)};\n`);
    const build = `    constructor() {\n      super('${path}');\n    }\n`;
    return `export namespace ${folder} {\n  export class ${name} extends View {\n${fields.join('')}${build}  }\n}\n`;
  });
  const types = [...used].filter(name => name !== 'View' && !classes.has(name)).sort();
  return [
    '// Made from content/scenes by `npm run generate`.\n',
    "import { View } from '#engine/scene/View';\n",
    ...types.map(name => `import type { ${name} } from '#engine/${folders[name] ?? 'controls'}/${name}';\n`),
    ...[...classes].sort().map(([name, path]) => `import type { ${name} } from '#${path}';\n`),
    '\n',
    ...views,
    `\nexport * as mui from './${file}';\n`,
  ].join('');
}
