// What must hold for the rows of all tables. Each finding begins with the table, the row and the column.
import { EAttrType } from '#frame/enums/EAttrType';
import type { Cell, TableName } from '#frame/tables/TableRows';
import { Names } from './ids';
import { keyOf, type Rules, sortedTables, type Table } from './table';

/** Columns that name rows of another table wherever they appear, by one id or several joined by "#". */
const references: Readonly<Record<string, string>> = {
  ...fill('AssetsRef', 'icon minIcon obtainIcon head card bg img spine miniMap skLeft skCenter skRight'),
  ...fill('ItemRef', 'itemRefId rewardId bindItem itemId costItem costItemId'),
  ...fill('FnRef', 'fnId functionId parentId eventId'),
  ...fill('SpineStyleRef', 'ani model spineId'),
  ...fill('GeneralRef', 'generalId generals'),
  ...fill('MonsterRef', 'monsterId bossMonster'),
  ...fill('SceneRef', 'sceneId newHandSceneId mainSceneId'),
  ...fill('SkillRef', 'skill skillId skillRefId'),
  ...fill('InsRef', 'insId'),
  ...fill('MapRef', 'mapId'),
  ...fill('SystemDescRef', 'ruleId'),
};
const goodsColumn = /(reward|cost|price|gift|goods|need)$/i;
const attributesColumn = /^(attrs|initAttr)$/;
const goods = /^1_(\d+)_\d+(_1)?$/;
/** Who stands where: monster, x, y. */
const foe = /^(\d+)_\d+_\d+$/;
const attribute = /^(\d+)_-?\d+(\.\d+)?(_\d+)?$/;
/** Functions below are screens of the client without a row. */
const firstFunction = 100;

/** `isFile` tells whether the game has a picture or skeleton. */
export function checkTables(isFile: (path: string) => boolean): string[] {
  const findings: string[] = [];
  const tables = sortedTables();
  const ids = new Map<string, Set<number>>();
  for (const [name, { rows, rules }] of tables) {
    const [key] = keyOf(rules);
    ids.set(name, new Set(rows.map(row => Number(row[key]))));
  }

  for (const [name, table] of tables) {
    const tell = (row: Record<string, Cell>, column: string, fault: string) =>
      findings.push(`${name} ${labelOf(name, row, table.rules)}, ${column}: ${fault}`);
    checkShape(table, tell);
    for (const row of table.rows)
      for (const [column, cell] of Object.entries(row)) {
        const names: Record<string, TableName | undefined> = { ...references, ...table.rules.names };
        const target = names[column];
        for (const fault of faultsOf(column, cell, target)) tell(row, column, fault);
      }
  }
  return findings;

  function faultsOf(column: string, cell: Cell, target?: string): string[] {
    if (target)
      return String(cell)
        .split('#')
        .map(Number)
        .filter(Boolean)
        .flatMap(id => missing(target, id));
    if (typeof cell !== 'string' || !cell) return [];
    if (goodsColumn.test(column)) return pieces(cell, goods, 'goods', id => missing('ItemRef', id));
    if (column === 'refreshConfig') return pieces(cell, foe, 'foes', id => missing('MonsterRef', id));
    if (attributesColumn.test(column))
      return pieces(cell, attribute, 'attributes', id => (EAttrType[id] ? [] : [`there is no attribute ${id}`]));
    return [];
  }

  function missing(target: string, id: number): string[] {
    const known = ids.get(target);
    // A table that is not there yet comes with its feature.
    if (!known || (target === 'FnRef' && id < firstFunction)) return [];
    const name = Names.all.find(({ table }) => table === target)?.nameOf(id);
    if (!known.has(id)) return [`${target} has no row ${name ? `"${name}"` : id}`];
    return target === 'AssetsRef' && name && !isFile(name) ? [`there is no file ${name}`] : [];
  }
}

type Tell = (row: Record<string, Cell>, column: string, fault: string) => void;

function checkShape({ rows, rules }: Table, tell: Tell) {
  const key = keyOf(rules);
  const columns = Object.keys(rows[0] ?? {}).length;
  const seen = new Set<string>();
  for (const row of rows) {
    const id = key.map(column => row[column]).join(' ');
    if (key.length && seen.has(id)) tell(row, key.join(), 'this row is there twice');
    seen.add(id);
    if (Object.keys(row).length !== columns) tell(row, 'all', 'other columns than the first row');
    for (const [column, cell] of Object.entries(row))
      if (!isCell(cell)) tell(row, column, `${cell} is neither a number nor a text`);
    for (const column of rules.filled ?? []) if (!row[column]) tell(row, column, 'is empty');
  }
}

const isCell = (cell: unknown) =>
  Number.isFinite(cell) ||
  typeof cell === 'string' ||
  (Array.isArray(cell) && cell.every(each => typeof each === 'string'));

function pieces(cell: string, form: RegExp, what: string, check: (id: number) => string[]): string[] {
  return cell.split('#').flatMap(piece => {
    const match = form.exec(piece);
    return match ? check(Number(match[1])) : [`"${piece}" is not how ${what} are written`];
  });
}

function labelOf(table: string, row: Record<string, Cell>, rules: Rules): string {
  const name = Names.all.find(each => each.table === table)?.nameOf(Number(row.refId));
  return name
    ? `"${name}"`
    : keyOf(rules)
        .map(column => row[column])
        .join(' ') || JSON.stringify(row).slice(0, 60);
}

function fill(table: string, columns: string): Record<string, string> {
  return Object.fromEntries(columns.split(' ').map(column => [column, table]));
}
