import type { Page } from 'playwright-core';

/** What the browser notes for its own tools, such as each request since it is watched: not the page's. */
const isNote = (text: string) => /^blink::(NetworkResourcesData|XHRReplayData|ScriptTimingInfo)/.test(text);

/** Bytes of all living things but compiled code, which grows for minutes. */
export const livingBytes = async (page: Page): Promise<number> => (await livingThings(page)).bytes;

/** The same, and how many pictures are among them, painted ones as well. */
export async function livingThings(page: Page): Promise<{ bytes: number; pictures: number }> {
  const session = await page.context().newCDPSession(page);
  const parts: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => parts.push(chunk));
  await session.send('Runtime.discardConsoleEntries'); // they hold on to all messages
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await session.detach();
  const { snapshot, nodes, strings } = JSON.parse(parts.join('')) as {
    snapshot: { meta: { node_fields: string[]; node_types: string[][] } };
    nodes: number[];
    strings: string[];
  };
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size, name] = ['type', 'self_size', 'name'].map(field => fields.indexOf(field));
  const [code, thing] = ['code', 'object'].map(kind => types[type].indexOf(kind));
  const isPicture = (text: string) => text === 'ImageBitmap' || text === 'HTMLCanvasElement';
  let [bytes, pictures] = [0, 0];
  for (let node = 0; node < nodes.length; node += fields.length) {
    if (nodes[node + type] !== code && !isNote(strings[nodes[node + name]])) bytes += nodes[node + size];
    if (nodes[node + type] === thing && isPicture(strings[nodes[node + name]])) pictures++;
  }
  return { bytes, pictures };
}
