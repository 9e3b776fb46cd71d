import { packTable } from '#frame/tables/packed';
import { sortedTables, type Table } from './table';

/** Needed before the login. */
const early = [
  'CmdCodeRef',
  'FnOpenTips',
  'FnRef',
  'GlobalRef',
  'PreDescRef',
  'AssetsRef',
  'AssetsTypeRef',
  'AssetsGroupRef',
];
/** Loaded by themselves, when a feature asks for them. */
const alone = ['ShieldWordRef'];
const mainFiles = 5;

const pack = ({ rows }: Table) => packTable(Object.keys(rows[0] ?? { refId: 0 }), rows);

/** All tables as the client loads them: the text of each file by its path. */
export function packTables(): Record<string, string> {
  const tables = new Map<string, Table>(sortedTables());
  const texts: Record<string, string> = {};
  const take = (names: readonly string[]) => {
    const packed: Record<string, unknown> = {};
    for (const name of names) {
      const table = tables.get(name);
      if (table) packed[name] = pack(table);
      tables.delete(name);
    }
    return JSON.stringify(packed);
  };

  texts['ref/preRef.json'] = take(early);
  for (const name of alone) if (tables.has(name)) texts[`ref/${name}.json`] = take([name]);

  const sizes = new Map([...tables].map(([name, table]) => [name, JSON.stringify(pack(table)).length]));
  const share = [...sizes.values()].reduce((sum, size) => sum + size, 0) / mainFiles;
  const files: string[][] = Array.from({ length: mainFiles }, () => []);
  let before = 0;
  for (const [name, size] of sizes) {
    files[Math.min(mainFiles - 1, Math.floor((before + size / 2) / share))].push(name);
    before += size;
  }
  for (const [number, names] of files.entries()) texts[`ref/ref${number}.json`] = take(names);
  return texts;
}
