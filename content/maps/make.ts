import { mkdir, writeFile } from 'node:fs/promises';
import { type Picture, writeAtlas, writeSingle } from '../art/atlas';
import { type Part, paintPart } from '../figures/figure/Part';
import { firstApart } from '../figures/ground/firstThings';
import { allMaps, miniMapPath, piecesOf } from './archipelagos';
import { fog } from './fog';
import { MapWriter } from './MapWriter';
import { paintMiniMap } from './miniMap';
import { allPictures } from './props';
import { TileSets } from './TileSets';

/** Marks are only seen by whoever makes maps. */
const mark: Part = {
  box: [-16, -16, 32, 32],
  shapes: '<rect x="-14" y="-14" width="28" height="28" rx="6" fill="#ff3b6b" fill-opacity=".6"/>',
};

const painted = (parts: Record<string, Part>): Promise<Picture[]> =>
  Promise.all(
    Object.entries(parts).map(async ([name, part]) => ({
      path: `res/map/thing/${name}.png`,
      data: await paintPart(part),
    })),
  );

export async function makeMaps(out: string) {
  const folder = `${out}/res/map`;
  await mkdir(folder, { recursive: true });
  const pictures = await allPictures();
  const tileSets = new TileSets(pictures);
  const own: Record<string, Part> = { mark };
  for (const [name, { part, isOwn }] of Object.entries(pictures)) if (isOwn) own[name] = part;
  const [first, later] = firstApart(await painted(own));
  await writeAtlas(out, 'world/thing', first, { quality: 74, softness: true });
  await writeAtlas(out, 'world/thingLater', later, { quality: 84, softness: true });
  // Haze has no edges that could be sharp.
  const haze = await painted({ fog1: fog(1), fog2: fog(2), fog3: fog(3) });
  await writeAtlas(out, 'world/fog', haze, { quality: 84, softness: true, resolution: 1 });
  for (const [path, file] of Object.entries(tileSets.files))
    await writeFile(`${folder}/${path}`, JSON.stringify({ ...file, version: '1.10' }));
  const names = allMaps.flatMap(({ islands }) => islands.map(({ island }) => island.file));
  const twice = names.filter((name, index) => names.indexOf(name) !== index);
  if (twice.length) throw new Error(`Two islands have the same file: ${twice}`);
  for (const archipelago of allMaps) {
    const writer = new MapWriter(archipelago, pictures, tileSets);
    for (const piece of piecesOf(archipelago)) {
      const { file, sceneId } = piece.island;
      await writeFile(`${folder}/${file}.json`, JSON.stringify(writer.write(piece)));
      const data = await paintMiniMap(piece, writer.ground, writer.placed, pictures);
      await writeSingle(out, { path: miniMapPath(sceneId), data });
    }
  }
}
