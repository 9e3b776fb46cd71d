import { host } from '#engine/host';
import { addViews, installFeatures, loadViews } from '#frame/start/registry';
import { earlyViews } from '#view/early';
import { allEntries } from './bareStage';
import { sampleNames } from './windows';

declare global {
  /** For browser tests: the names of all entries. */
  var gallery: string[];
}

/** All that there is to see. */
export async function showContents() {
  for (const views of earlyViews) addViews(views);
  installFeatures(Object.values(await import('../features')));
  await loadViews();
  const names = (await allEntries()).map(({ name }) => name);
  const isScene = (name: string) => name.startsWith('ui/');
  const linkOf = (entry: string) => `?${new URLSearchParams({ ...Object.fromEntries(host.query), entry })}`;
  const main = document.createElement('main');
  main.append(
    ...chapter('Windows', sampleNames()),
    ...chapter(
      'Pieces, figures, islands',
      names.filter(name => !isScene(name)),
      linkOf,
    ),
    ...chapter('Scenes without their code', names.filter(isScene), linkOf),
  );
  document.body.append(main);
  addEventListener('hashchange', () => location.reload());
  globalThis.gallery = names;
}

/** Names to choose from, in the order of the alphabet. */
export function chapter(title: string, names: readonly string[], linkOf = (name: string) => `#${name}`) {
  const head = document.createElement('h2');
  head.textContent = title;
  const list = document.createElement('ul');
  for (const name of [...names].sort()) {
    const link = document.createElement('a');
    link.href = linkOf(name);
    link.textContent = name;
    const item = document.createElement('li');
    item.append(link);
    list.append(item);
  }
  return [head, list];
}
