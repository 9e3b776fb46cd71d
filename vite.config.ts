import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig, type Plugin } from 'vite';
import { firstFiles, inOrder } from './content/loadOrder.ts';
import type { Servers } from './src/frame/settings/build';
import { contentPolicy } from './tools/contentPolicy.ts';
import { oldBrowsers, oldest } from './tools/oldBrowsers.ts';

/** The settings file's `connect` names what else the page may call: game servers, accounts, content on other hosts. */
type ServerSettings = Servers & { connect: string[] };

const pages: Record<string, string[]> = { release: ['index.html'], bench: ['tools/bench/page.html'] };

/**
 * What a page needs at once travels in one piece. The page's own first module stays apart: it may await a later chunk,
 * which would wait for it in turn if both lay in one file or led to each other.
 */
const start = {
  name: 'start',
  tags: ['$initial' as const],
  test: (id: string) => !/[\\/]main\.ts$|\.html$|[\\/]src[\\/]gallery[\\/]/.test(id),
  includeDependenciesRecursively: false,
};

/** What is fetched while the login screen stands is fetched as a whole: few big files instead of one a feature. */
const later = {
  name: 'game',
  test: /[\\/](src[\\/](?!engine|gallery|main)|generated[\\/]protocol)/,
  includeDependenciesRecursively: false,
};

/**
 * Mode `release` makes the page to publish, for the servers of `servers.json` (SERVERS names another file). Every other
 * mode makes a local page, which takes all services from its own origin and has a gallery beside it. MINIFY makes it as
 * small as the published one, to be measured.
 */
export default defineConfig(({ mode }) => {
  const release = mode === 'release';
  const isMeasured = mode in pages;
  const isSmall = !!process.env.MINIFY;
  const settings = release ? readServers(process.env.SERVERS ?? 'servers.json') : null;
  return {
    base: './',
    publicDir: false,
    cacheDir: '.cache/vite',
    define: { RELEASE: String(release), SERVERS: JSON.stringify(settings?.servers ?? null) },
    plugins: [
      viewsInOne(),
      policyTag(settings?.connect),
      serviceLinks(settings?.servers),
      rendererLinks(),
      contentLinks(),
      oldBrowsers(),
    ],
    build: {
      target: oldest,
      assetsDir: 'code',
      modulePreload: { polyfill: false },
      chunkSizeWarningLimit: 2000,
      minify: (isMeasured && !process.env.PROFILE) || isSmall,
      rolldownOptions: {
        // Fields are set, not defined one by one: that makes every object four times as fast.
        transform: { assumptions: { setPublicClassFields: true } },
        input: pages[mode] ?? ['index.html', ...(isSmall ? [] : ['gallery.html'])],
        output: { codeSplitting: { groups: mode === 'bench' ? [] : [start, later] } },
      },
    },
  };
});

function readServers(file: string) {
  const { connect, ...servers }: ServerSettings = JSON.parse(readFileSync(file, 'utf8'));
  const addresses = [...Object.values(servers.api), ...Object.values(servers.log)];
  // Those of developers lie on the player's own computer, which is none of the page's business.
  const isPublic = (address: string) => !/^\w+:\/\/(localhost|127\.)/.test(address);
  return { servers, connect: [...new Set([...addresses, ...connect])].filter(isPublic) };
}

/** The policy stands in the page itself, so that it holds wherever the page is served. */
function policyTag(connect?: string[]): Plugin {
  return {
    name: 'content-policy',
    transformIndexHtml: () => [
      {
        tag: 'meta',
        attrs: { 'http-equiv': 'Content-Security-Policy', content: contentPolicy(connect) },
        injectTo: 'head-prepend',
      },
    ],
  };
}

/** The code's first questions go to these servers: a line to them takes several round trips, and is ready by then. */
function serviceLinks(servers?: Servers): Plugin {
  const first = servers && { hw: servers.api.release, hw_hk: servers.api.overseas }[servers.productCode];
  return {
    name: 'service-links',
    transformIndexHtml: () =>
      first ? [{ tag: 'link', attrs: { rel: 'preconnect', crossorigin: true, href: new URL(first).origin } }] : [],
  };
}

/**
 * Each feature imports its own views, and all are wanted at the same time. They come as one module: a line to each would
 * be a request for each, though their code travels together.
 */
function viewsInOne(): Plugin {
  const all = '\0all-views';
  return {
    name: 'views-in-one',
    apply: 'build',
    enforce: 'pre',
    resolveId: id => (id === all ? id : null),
    load(id) {
      if (id !== all) return null;
      const folders = readdirSync('src/view').filter(name => existsSync(`src/view/${name}/views.ts`));
      return folders
        .map(name => `export * as ${name} from ${JSON.stringify(resolve(`src/view/${name}/views.ts`))};`)
        .join('\n');
    },
    transform(code, id) {
      if (!/[\\/]feature\.ts$/.test(id)) return null;
      return code.replace(/import\('#view\/(\w+)\/views'\)/g, `import(${JSON.stringify(all)}).then(all => all.$1)`);
    },
  };
}

/** The renderer is a chunk of its own, since only one of two is needed; the page fetches the usual one from the first. */
function rendererLinks(): Plugin {
  return {
    name: 'renderer-links',
    transformIndexHtml: {
      order: 'post',
      handler(page, { bundle = {} }) {
        const renderer = Object.values(bundle).find(file => file.type === 'chunk' && file.name === 'webgl');
        if (renderer?.type !== 'chunk') return [];
        const files = [renderer.fileName, ...renderer.imports].filter(file => !page.includes(file));
        return files.map(file => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `./${file}` },
        }));
      },
    },
  };
}

/** The login screen's own files lie beside the page. It asks for them as soon as its code is there. */
function contentLinks(): Plugin {
  const table = 'generated/game/version.json';
  return {
    name: 'content-links',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(_page, { filename }) {
        if (!filename.endsWith('index.html') || !existsSync(table)) return [];
        const versions: Record<string, string> = JSON.parse(readFileSync(table, 'utf8'));
        return inOrder(firstFiles, Object.keys(versions)).map(path => ({
          tag: 'link',
          attrs: {
            // Pictures and letters would hold up the code: `tools/early.js` turns this into 'preload' when it has come.
            rel: /\.(json|atlas|sk)$/.test(path) ? 'preload' : 'after-code',
            fetchpriority: 'low',
            as: path.endsWith('.ttf') ? 'font' : 'fetch',
            crossorigin: true,
            href: `./${versions[path]}`,
          },
          injectTo: 'head',
        }));
      },
    },
  };
}
