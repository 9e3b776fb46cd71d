import { beforeEach, expect, test, vi } from 'vitest';
import { files } from '#engine/load/files';
import { freshStage, pass } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { SysLog } from '../log/loggers';
import { packTable } from './packed';
import { RefLoader } from './RefLoader';

interface TestRow {
  refId: number;
  order: number;
  name: string;
}
declare module './TableRows' {
  interface TableRows {
    TestRef: TestRow;
    OtherRef: TestRow;
  }
}

const rows: TestRow[] = [
  { refId: 1, order: 2, name: 'one' },
  { refId: 4, order: 1, name: 'four' },
  { refId: 4, order: 2, name: 'again' },
];
const names = ['refId', 'order', 'name'];
let served: Record<string, string> = {};
let errors: unknown[][] = [];

beforeEach(() => {
  freshStage();
  resetInstances();
  errors = [];
  vi.spyOn(SysLog, 'error').mockImplementation((...words) => void errors.push(words));
  files.retries = 0;
  files.source = async address => served[address] ?? Promise.reject(new Error('missing'));
});

async function loadMain() {
  let done = false;
  void RefLoader.it.loadMainRef().then(() => {
    done = true;
  });
  for (let tries = 0; !done && tries < 50; tries++) await pass(50);
  return RefLoader.it;
}

test('damaged and missing files stop neither the load nor the tables of the others', async () => {
  served = {
    'ref/ref0.json': JSON.stringify({ TestRef: packTable(names, rows), OtherRef: [3, 'refId', 'order', 'name', 1] }),
    'ref/ref1.json': '{"Cut": [',
  };
  const loader = await loadMain();
  expect(loader.isLoadMainRef).toBe(true);
  expect(loader.get('OtherRef')).toBeNull();
  expect(loader.gain('TestRef')).toEqual(rows);
  const told = errors.map(([text]) => text).join(' ');
  for (const file of ['OtherRef', 'ref/ref1.json', 'ref/ref4.json']) expect(told).toContain(file);
});

test('a table is handed out once, in the form that its manager asks for', async () => {
  const table = JSON.stringify({ TestRef: packTable(names, rows) });
  const fresh = async () => {
    resetInstances();
    served = { 'ref/ref0.json': table };
    return loadMain();
  };
  const dict = (await fresh()).gainDict('TestRef', ' ${ refId }_${order}');
  expect(dict.keys).toEqual([' 1_2', ' 4_1', ' 4_2']);
  const lists = (await fresh()).gainDictArr('TestRef', undefined, 'order');
  expect(lists.get(4)?.[2]?.name).toBe('again');
  expect((await fresh()).gainDictDict('TestRef', 'refId', 'order').get(4)?.get(1)?.name).toBe('four');
  const loader = await fresh();
  const array = loader.gainArr('TestRef');
  expect([array.length, array[1], array[3].name]).toEqual([4, undefined, 'again']);
  errors = [];
  expect(loader.gainDict('TestRef').size).toBe(0);
  expect(errors).toEqual([['配置重复获取或不存在:TestRef']]);
});
