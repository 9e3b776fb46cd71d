import { cpSync, existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { build, type Rolldown } from 'vite';
import { generate } from './generate';
import { brotli, isPackable } from './packed';

/** Makes `dist/`: the page to publish, with the content beside it. `npm run build other.json` takes other servers. */
const settings = (process.env.SERVERS ??= process.argv[2] ?? 'servers.json');
if (!existsSync(settings)) {
  console.error(`There is no file ${settings} with the addresses of the servers`);
  process.exit(1);
}

const problems = await generate();
if (problems.length) {
  console.error(problems.join('\n'));
  process.exit(1);
}
const { output } = (await build({ mode: 'release', logLevel: 'warn' })) as Rolldown.RolldownOutput;
if (existsSync('generated/game')) cpSync('generated/game', 'dist', { recursive: true });
await packFor(output.map(file => file.fileName));
writeFileSync('dist/licences.txt', notices(output));
console.log(`dist/ is ready to be published, with the servers of ${settings}.`);
if (readFileSync(settings, 'utf8').includes('example.com'))
  console.log('These are still examples: put your own there.');

/** Servers can hand out the packed twin of a text, `.br`, and need not pack it for each player. */
async function packFor(page: string[]) {
  const table = 'dist/version.json';
  const content = existsSync(table) ? ['version.json', ...Object.values(JSON.parse(readFileSync(table, 'utf8')))] : [];
  const texts = [...page, ...(content as string[])].filter(isPackable);
  await Promise.all(
    texts.map(async path => writeFileSync(`dist/${path}.br`, await brotli(readFileSync(`dist/${path}`)))),
  );
}

/** What the makers of shipped packages and art ask to be passed on. */
function notices(output: Rolldown.RolldownOutput['output']): string {
  const modules = output.flatMap(file => (file.type === 'chunk' ? Object.keys(file.modules) : []));
  const packages = modules.flatMap(
    path =>
      path
        .match(/.*node_modules\/((?:@[^/]+\/)?[^/]+)/)
        ?.slice(0, 2)
        .join('|') ?? [],
  );
  const texts = [...new Set(packages)].sort().map(entry => {
    const [folder, name] = entry.split('|');
    return `${name}\n\n${licenceIn(folder)}`;
  });
  const art = 'content/LICENCES.md';
  if (existsSync(art)) texts.push(readFileSync(art, 'utf8').trim());
  return `${texts.join(`\n\n${'-'.repeat(80)}\n\n`)}\n`;
}

function licenceIn(folder: string): string {
  const file = readdirSync(folder).find(name => /^licen[cs]e/i.test(name));
  if (file) return readFileSync(`${folder}/${file}`, 'utf8').trim();
  const { license, author } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'));
  return `${license}, ${author?.name ?? author ?? 'its authors'}`;
}
