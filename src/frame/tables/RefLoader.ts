import { clock } from '#engine/clock';
import { files } from '#engine/load/files';
import { single } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { WxLocalFile } from '../assets/WxLocalFile';
import { Dictionary } from '../containers/Dictionary';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { services } from '../services';
import { isMiniGame } from '../settings/ClientConst';
import { type PackedTable, unpackTable } from './packed';
import type { Row, TableName } from './TableRows';

type Fields = Record<string, unknown>;
type Order<R> = (one: R, other: R) => number;

const preRef = 'ref/preRef.json';
const nRefCount = 5;
const mainRefs = Array.from({ length: nRefCount }, (_, number) => `ref/ref${number}.json`);

const fieldsOf = (row: unknown) => row as Fields;
const sleep = (ms: number) => new Promise<void>(resolve => clock.after(ms, resolve));

/**
 * Holds the configuration tables until their managers take them. Each table is handed out once, to its one manager. A
 * file that is missing or damaged is logged by its name; the others count all the same, and no load ever fails.
 */
export class RefLoader {
  private readonly tables = new Map<string, Fields[]>();
  private readonly loaded = new Set<string>();
  /** Files that nobody could fetch at the last try. */
  private readonly lost = new Set<string>();
  private preLoaded = false;
  private mainLoaded = false;

  static get it(): RefLoader {
    return single(RefLoader);
  }

  get isLoadPreRef(): boolean {
    return this.preLoaded;
  }

  /** True once the load has ended, also if a file is missing. */
  get isLoadMainRef(): boolean {
    return this.mainLoaded;
  }

  // ---- loading

  /** The tables that are needed before the login: up to three tries. */
  async loadPreRef() {
    if (this.loaded.has(preRef)) SysLog.log('preRef.json加载完成(重复)');
    else {
      let read = await this.loadFile(preRef);
      for (let tries = 1; !read && tries < 3; tries++) {
        await sleep(100);
        read = await this.loadFile(preRef);
      }
      this.preLoaded = read;
      SysLog.log('preRef.json加载完成');
    }
    services.events.sendClientEvent('loading_preref', null, this.preLoaded ? 1 : 2);
  }

  /** Nobody could fetch them; damaged ones have come. */
  get lacksPreRef(): boolean {
    return this.lost.has(preRef);
  }

  /** Asks for those of the others that are not there. False when one cannot be had now. */
  async fetchMainRef(): Promise<boolean> {
    await Promise.all(this.missingRefs.map(path => this.loadFile(path)));
    return !mainRefs.some(path => this.lost.has(path));
  }

  private get missingRefs(): string[] {
    return mainRefs.filter(path => !this.loaded.has(path));
  }

  /** All others, side by side; one that fails is tried once more. */
  async loadMainRef() {
    const missing = this.missingRefs;
    if (missing.length || !this.mainLoaded) {
      await Promise.all(missing.map(async path => (await this.loadFile(path)) || this.loadFile(path)));
      services.events.sendClientEvent('loading_ref');
      await sleep(100);
      this.mainLoaded = true;
      SysLog.log('配置表加载完成');
    }
    AppFacade.it.sendNotification(NotifyName.LoadingProgress, 20);
  }

  /** A table with a file of its own. */
  async loadSingleRef(name: string) {
    const path = `ref/${name}.json`;
    if (!this.loaded.has(path)) await this.loadFile(path);
  }

  private async loadFile(path: string): Promise<boolean> {
    const text = await files.read(services.config.testRefUrl(path), 'text');
    this.lost.delete(path);
    if (text === null) {
      this.lost.add(path);
      SysLog.error(`表格文件加载失败: ${path}`);
      return false;
    }
    try {
      for (const [name, table] of Object.entries(JSON.parse(text))) this.keep(path, name, table as PackedTable);
    } catch (error) {
      SysLog.error(`表格文件已损坏: ${path}`, error);
      return false;
    }
    this.loaded.add(path);
    WxLocalFile.updateUrlAccess(path);
    return true;
  }

  private keep(path: string, name: string, table: PackedTable) {
    try {
      this.tables.set(name, unpackTable(table));
    } catch (error) {
      SysLog.error(`表格已损坏: ${name} (${path})`, error);
    }
  }

  /** Gives tables that come from no file; the local back end and tests have theirs at hand. */
  put(tables: { [N in TableName]?: readonly Partial<Row<N>>[] }) {
    for (const [name, rows] of Object.entries(tables)) this.tables.set(name, [...(rows as Fields[])]);
  }

  clear() {
    this.tables.clear();
    this.loaded.clear();
    this.lost.clear();
    this.preLoaded = false;
    this.mainLoaded = false;
  }

  // ---- handing out

  /** Looks at a table and leaves it here. */
  get<N extends TableName>(name: N): Row<N>[] | null {
    return (this.tables.get(name) as Row<N>[] | undefined) ?? null;
  }

  gain<N extends TableName>(name: N): Row<N>[] | null {
    const rows = this.get(name);
    this.tables.delete(name);
    return rows;
  }

  /** The only row of a table; an empty one when the table is missing. */
  gainSingle<N extends TableName>(name: N): Row<N> {
    const row = this.gain(name)?.[0];
    if (!row) this.complain(name);
    return row ?? ({} as Row<N>);
  }

  each<N extends TableName>(
    name: N,
    visit: (row: Row<N>, index: number, count: number) => void,
    order?: Order<Row<N>>,
  ) {
    const rows = this.gain(name);
    if (!rows) return this.complain(name);
    if (order) rows.sort(order);
    rows.forEach((row, index) => {
      visit(row, index, rows.length);
    });
  }

  private complain(name: string) {
    SysLog.error(`配置重复获取或不存在:${name}`);
  }

  /** The row whose field is k stands at k - base. */
  gainArr<N extends TableName>(name: N, field = 'refId', base = 1): Row<N>[] {
    const list: Row<N>[] = [];
    this.each(name, row => {
      list[Number(fieldsOf(row)[field]) - base] = row;
    });
    return list;
  }

  /** By a key such as "${ refId }_${ order }". Of equal keys the later row holds. */
  gainDict<N extends TableName>(name: N, template = '${ refId }', order?: Order<Row<N>>): Dictionary<Row<N>> {
    if (isMiniGame) return RefLoader.formatRefD2(this.gain(name), RefLoader.keyStr2keyArr(template));
    const dict = new Dictionary<Row<N>>();
    this.each(name, row => dict.set(renderKey(template, fieldsOf(row)), row), order);
    return dict;
  }

  /** The same with a list for each key; `indexField` tells a row's place in its list. */
  gainDictArr<N extends TableName>(
    name: N,
    template = '${ refId }',
    indexField?: string,
    order?: Order<Row<N>>,
  ): Dictionary<Row<N>[]> {
    if (isMiniGame) return RefLoader.formatRefD2(this.gain(name), RefLoader.keyStr2keyArr(template), true);
    const dict = new Dictionary<Row<N>[]>();
    const place = (row: Row<N>) => (indexField ? Number(fieldsOf(row)[indexField]) : undefined);
    this.each(name, row => void dict.set2Arr(renderKey(template, fieldsOf(row)), row, place(row)), order);
    return dict;
  }

  gainDictDict<N extends TableName>(name: N, outer = 'refId', inner = ''): Dictionary<Dictionary<Row<N>>> {
    const dict = new Dictionary<Dictionary<Row<N>>>();
    this.each(name, row => {
      const fields = fieldsOf(row);
      dict.set2Dict(fields[outer] as string, fields[inner] as string | undefined, row);
    });
    return dict;
  }

  // ---- for rows from anywhere, such as those inside activity records

  static formatRefD2<R>(rows: readonly R[] | null, fields: string[]): Dictionary<R>;
  static formatRefD2<R>(rows: readonly R[] | null, fields: string[], asList: true): Dictionary<R[]>;
  static formatRefD2<R>(rows: readonly R[] | null, fields: string[], asList = false): Dictionary<R | R[]> {
    const dict = new Dictionary<R | R[]>();
    for (const row of rows ?? []) {
      const key = RefLoader.value2Key(row, fields);
      if (asList) (dict as Dictionary<R[]>).set2Arr(key, row);
      else dict.set(key, row);
    }
    return dict;
  }

  static value2Key(row: unknown, fields: string[]): string {
    return fields.map(field => String(fieldsOf(row)[field])).join('_');
  }

  static keyStr2keyArr(template: string): string[] {
    return template.split('_').map(piece => piece.replace('${', '').replace('}', '').trim());
  }
}

/** Fills in the fields; all else in the template stays. */
const renderKey = (template: string, row: Fields) =>
  template.replace(/\$\{\s*(\w+)\s*\}/g, (_, field) => String(row[field]));
