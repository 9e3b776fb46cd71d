import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** The oldest browsers that play the game: those of phones from 2021. */
export const oldest = ['safari15', 'chrome90', 'firefox90'];

/** Younger than these browsers, and not among what `src/engine/browser/missing.ts` adds. */
const tooNew =
  /\.(toSorted|toReversed|toSpliced|isWellFormed|toWellFormed|isSubsetOf|isSupersetOf|isDisjointFrom|symmetricDifference|union|intersection|difference|with|checkVisibility|showModal|createConicGradient)\(|\.(values|keys|entries)\(\)\.(map|filter|take|drop|flatMap|reduce|toArray|forEach|some|every|find)\(|\b(Object|Map)\.groupBy\(|\bPromise\.(withResolvers|try)\(|\bArray\.fromAsync\(|\bAbortSignal\.(any|timeout)\(|\bURL\.(canParse|parse)\(|\bRegExp\.escape\(|\bUint8Array\.from(Base64|Hex)\(|\bnew (BroadcastChannel|(Dec|C)ompressionStream)\(|\bnavigator\.locks\b|\brequestIdleCallback\(|\bscheduler\.(postTask|yield)\(|\(\?<[=!]|\(\?(?=[ims-])[ims]*(-[ims]+)?:|\bRegExp\([^()]*,\s*["'`][dgimsy]*v[dgimsy]*["'`]\)/;

/** All three have them; esbuild minds that their lists of letters differ. */
const supported = { 'regexp-unicode-property-escapes': true };

/** Some browsers want more of them than others. */
const withoutBrackets = (line: string) => line.replace(/[()\s]/g, '');

/** What keeps a script from running there; null when nothing does. */
export async function findTooNew(code: string): Promise<string | null> {
  const { transform } = await import('esbuild');
  const form = async (target: string | string[]) =>
    (await transform(code, { target, supported, logLevel: 'silent' })).code;
  const [as, needed] = await Promise.all([form('esnext'), form(oldest)]);
  const lines = needed.split('\n').map(withoutBrackets);
  const other = as.split('\n').find((line, index) => withoutBrackets(line) !== lines[index]);
  if (other !== undefined) return `syntax: ${other.trim().slice(0, 120)}`;
  const found = tooNew.exec(code);
  return found && `function: ${code.slice(Math.max(0, found.index - 40), found.index + 40)}`;
}

/** The published page is checked for the oldest browsers, and says in words when one of them, or the line, is not up to it. */
export function oldBrowsers(): Plugin {
  let isPublished = false;
  const source = readFileSync('tools/early.js', 'utf8');
  // All code waits for it. Under a name of its own the browser keeps it, and need not ask whether it has changed.
  const fileName = `code/early-${createHash('sha1').update(source).digest('hex').slice(0, 8)}.js`;
  return {
    name: 'old-browsers',
    apply: 'build',
    configResolved({ mode }) {
      isPublished = mode === 'release';
    },
    async generateBundle(_options, bundle) {
      this.emitFile({ type: 'asset', fileName, source });
      if (!isPublished) return;
      for (const file of Object.values(bundle)) {
        const fault = file.type === 'chunk' && (await findTooNew(file.code));
        if (fault) this.error(`${file.fileName} does not run in ${oldest.join(', ')}: ${fault}`);
      }
    },
    transformIndexHtml: {
      order: 'post',
      handler: () => [{ tag: 'script', attrs: { src: `./${fileName}` }, injectTo: 'body' }],
    },
  };
}
