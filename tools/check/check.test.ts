import { expect, test } from 'vitest';
import { findOwnTime } from './clockwork';
import { findEarlyFeatures } from './firstScript';
import { findLayerFaults } from './layers';
import { Source } from './Source';

/** Each file as `path: text`. */
const faults = (files: Record<string, string>) =>
  findLayerFaults(Object.entries(files).map(([path, text]) => new Source(path, text)));

test.each([
  ['the engine knows no game, not even its types', 'src/engine/Node.ts', "import type { A } from '#frame/A';", 1],
  ['the frame knows no feature', 'src/frame/A.ts', "\nimport { PetProxy } from '#hero/pet/PetProxy';", 2],
  ['nor its types', 'src/frame/A.ts', "import type { PetVO } from '#hero/pet/PetVO';", 1],
  ['not even later', 'src/frame/A.ts', "export const load = () => import('#hero/pet/PetProxy');", 1],
  ['or by passing it on', 'src/net/A.ts', "export { PetProxy } from '#hero/pet/PetProxy';", 1],
  ['a feature finds its windows by name', 'src/hero/pet/PetCmd.ts', "import { PetMain } from '#view/pet/PetMain';", 1],
  ['and names no type of theirs', 'src/hero/pet/PetCmd.ts', "import type { PetMain } from '#view/pet/PetMain';", 1],
])('%s', (_rule, path, text, line) => {
  expect(faults({ [path]: text })).toEqual([expect.stringMatching(`^${path}:${line}: .* lies below `)]);
});

test('what runs down, or binds a feature in, is fine', () => {
  expect(
    faults({
      'src/features.ts': "import { pet } from './hero/pet/feature';",
      'src/hero/pet/feature.ts': "export const views = () => import('#view/pet/views');",
      'src/view/pet/PetMain.ts': "import { PetProxy } from '#hero/pet/PetProxy';\nimport '#engine/Node';",
      'src/frame/A.ts': "import { send } from '#net/send';",
    }),
  ).toEqual([]);
});

test('rings are refused in the engine, and between frame and net when they are loaded', () => {
  expect(
    faults({
      'src/engine/A.ts': "import { b } from './B';",
      'src/engine/B.ts': "import type { A } from './A';\nimport { c } from './C';",
      'src/engine/C.ts': "import { a } from './A';",
    }),
  ).toEqual([expect.stringMatching(/^src\/engine\/A\.ts:1: .*A\.ts -> .*B\.ts -> .*C\.ts -> .*A\.ts$/)]);
  const net = (line: string) => ({ 'src/frame/A.ts': "import '#net/B';", 'src/net/B.ts': line });
  expect(faults(net("import '#frame/A';"))).toHaveLength(1);
  expect(faults(net("const later = () => import('#frame/A');"))).toEqual([]);
});

test('a class that others extend must not need them first', () => {
  const base = "import { Sword } from './Sword';\nexport class Item {}";
  const files = { 'src/items/Item.ts': base, 'src/items/Use.ts': "import { Sword } from './Sword';" };
  const sword = "import { Item } from './Item';\n\nexport class Sword<T extends object> extends Item {}";
  expect(faults({ ...files, 'src/items/Sword.ts': sword })).toEqual([
    expect.stringMatching(/^src\/items\/Sword\.ts:3: Sword extends Item, whose file needs this one first/),
  ]);
  expect(faults({ ...files, 'src/items/Sword.ts': sword.replace(' extends Item', '') })).toEqual([]);
});

test('the first script holds no feature that the login can do without, and no later view', () => {
  const files = {
    'src/main.ts': "import { A } from '#login/A';\nconst later = () => import('./features');",
    'src/features.ts': "import { pet } from './hero/pet/feature';",
    'src/login/A.ts': "import type { Pet } from '#hero/pet/Pet';\nimport { mui } from '#mui/early';",
  };
  const early = (text: string) =>
    findEarlyFeatures(Object.entries({ ...files, 'src/net/B.ts': text }).map(([path, each]) => new Source(path, each)));
  expect(early('')).toEqual([]);
  files['src/login/A.ts'] = "import { B } from '#net/B';";
  expect(early("import { Pet } from '#hero/pet/Pet';")).toEqual([expect.stringMatching(/^src\/net\/B\.ts:1: .*Pet/)]);
  expect(early("\nimport { mui } from '#mui';")).toEqual([expect.stringMatching(/^src\/net\/B\.ts:2: /)]);
});

test('other folders are named from the top', () => {
  const from = (request: string) => faults({ 'src/hero/pet/A.ts': `import { B } from '${request}';` });
  expect(from('../../items/item/B')).toEqual(["src/hero/pet/A.ts:1: import it as '#items/item/B'"]);
  expect([from('../mount/B'), from('#items/item/B')]).toEqual([[], []]);
});

test('a feature that nobody lists', () => {
  expect(faults({ 'src/features.ts': '', 'src/hero/pet/feature.ts': '' })).toEqual([
    'src/hero/pet/feature.ts:1: is not in src/features.ts',
  ]);
});

test('a window that its feature does not list', () => {
  const files = { 'src/view/pet/PetMain.ts': "class PetMain {\n  static readonly NAME = 'PetMain';\n}" };
  expect(faults(files)).toEqual([expect.stringMatching(/^src\/view\/pet\/PetMain\.ts:1: is in no /)]);
  expect(faults({ ...files, 'src/view/pet/views.ts': "import { PetMain } from './PetMain';" })).toEqual([]);
});

test('a proxy that others use, and no feature lists', () => {
  const proxy = "class PetProxy {\n  static readonly NAME = 'PetProxy';\n}";
  const files = { 'src/hero/pet/PetProxy.ts': proxy, 'src/hero/pet/pets.ts': "import { PetProxy } from './PetProxy';" };
  expect(faults(files)).toEqual([expect.stringMatching(/^src\/hero\/pet\/PetProxy\.ts:1: is in no feature/)]);
  expect(faults({ ...files, 'src/hero/pet/feature.ts': "import { PetProxy } from './PetProxy';" })).toEqual([]);
});

test('names that differ only by case', () => {
  expect(faults({ 'src/frame/Feature.ts': '', 'src/frame/feature.ts': '' })).toHaveLength(1);
});

test('time and chance are asked of the engine alone', () => {
  const text = `const a = Date.now();
const b = new Date(a);
const c = new Date();
window.setTimeout(() => {}, Math.random());
clock.after(1, () => setInterval(b.now, 5));
const text = 'setTimeout(Date.now())'; // requestAnimationFrame()`;
  const lines = (path: string) => findOwnTime(new Source(path, text)).map(fault => fault.split(':')[1]);
  expect(lines('src/hero/A.ts').sort()).toEqual(['1', '3', '4', '4', '5']);
  expect(lines('src/engine/clock.ts')).toEqual([]);
});
