import { readdirSync } from 'node:fs';
import { type Figure, isMissed, tableOf } from './bench/Figure';
import { measureInNode } from './bench/measureInNode';
import { measureInPage } from './bench/measureInPage';
import { generate } from './generate';

/** `npm run bench`, or only some: `npm run bench scene list`. Each runs alone, in a process of its own. */
const wanted = process.argv.slice(2);
const all = readdirSync('tests/bench').flatMap(file => file.match(/^(.*)\.ts$/)?.[1] ?? []);
const titleOf = (name: string) => name.replace(/\.page$/, '');
const unknown = wanted.find(title => !all.some(name => titleOf(name) === title));
if (unknown) {
  console.error(`There is no benchmark "${unknown}", only: ${all.map(titleOf).join(', ')}`);
  process.exit(2);
}
const names = all.filter(name => !wanted.length || wanted.includes(titleOf(name)));

for (const problem of await generate()) console.error(problem);
const figures: Figure[] = [];
let failed = false;
for (const name of names) {
  try {
    figures.push(...(await (name.endsWith('.page') ? measureInPage(name) : measureInNode(name))));
  } catch (error) {
    console.error(`The benchmark ${name} failed: ${error instanceof Error ? error.message : error}`);
    failed = true;
  }
}
console.log(tableOf(figures));
process.exit(failed || figures.some(isMissed) ? 1 : 0);
