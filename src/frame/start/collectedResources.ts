import { addresses } from '#engine/load/addresses';

const collected = new Set<string>();

/** For developers: notes every file that is asked for, atlases in place of their pictures. */
export function collectResources() {
  addresses.onAddress = path => {
    if (!path.includes('version.json')) collected.add(addresses.atlasOf(path) ?? path);
  };
}

export function printCollected() {
  if (collected.size) console.info(JSON.stringify([...collected]));
}
