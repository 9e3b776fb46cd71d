import { startHost } from '#engine/browser/startHost';

// `#MountMain` is a window, `?entry=controls` anything else.
if (location.hash) await (await import('./visit')).visit();
else {
  startHost();
  const entry = new URLSearchParams(location.search).get('entry');
  if (entry) await (await import('./bareStage')).showEntry(entry);
  else await (await import('./contents')).showContents();
}
