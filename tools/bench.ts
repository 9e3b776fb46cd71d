import { readdirSync } from 'node:fs';
import { type Figure, isMissed, tableOf } from './bench/Figure';
import { measureInNode } from './bench/measureInNode';
import { measureInPage } from './bench/measureInPage';
import { generate } from './generate';

/** `npm run bench`, or only some: `npm run bench scene text`. Each runs alone, in a process of its own. */
const wanted = process.argv.slice(2);
const names = readdirSync('tests/bench')
  .flatMap(file => file.match(/^(.*)\.ts$/)?.[1] ?? [])
  .filter(name => !wanted.length || wanted.includes(name.replace(/\.page$/, '')));

for (const problem of await generate()) console.error(problem);
const figures: Figure[] = [];
let failed = !names.length;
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
