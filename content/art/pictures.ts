// All drawings of the interface by path, as plain data: a screen's layout asks here for the size of a picture.
import type { Drawings } from './drawing';
import { attributeIcons } from './icons/attributes';
import { functionIcons } from './icons/functions';
import { headPictures } from './icons/heads';
import { items, smallItems } from './icons/items';
import { others, own } from './named';
import { buttonPieces } from './pieces/buttons';
import { cells } from './pieces/cells';
import { controls } from './pieces/controls';
import { effects } from './pieces/effects';
import { frames } from './pieces/frames';
import { loginScreen } from './pieces/loginScreen';
import { mainScreen } from './pieces/mainScreen';
import { marks } from './pieces/marks';

const drawn: Record<string, Drawings> = {
  'ui/jgg': frames,
  'ui/gg': { ...buttonPieces, ...controls, ...marks, ...attributeIcons },
  'ui/itemBox': cells,
  'ui/login': loginScreen,
  'ui/main': mainScreen,
  'ui/function': functionIcons,
  'ui/effect': effects,
  'icon/itemMin': smallItems,
  'icon/head': headPictures,
  ...items,
};

/** By path without ending. */
export const pictures: Drawings = { ...Object.assign({}, ...Object.values(drawn)), ...own };
for (const [name, other] of Object.entries(others))
  for (const part of ['', '-on', '-off', '-fill', '-pressed', '-disabled'])
    if (pictures[other + part]) pictures[name + part] = pictures[other + part];

/** What is loaded together: `res/atlas/<key>.atlas`. A picture lies in its folder's atlas, unless said otherwise above. */
export const atlases: Record<string, Drawings> = groupByAtlas();

function groupByAtlas() {
  const atlasOf = new Map(
    Object.entries(drawn).flatMap(([atlas, each]) => Object.keys(each).map(path => [path, atlas])),
  );
  const result: Record<string, Drawings> = {};
  for (const [path, drawing] of Object.entries(pictures)) {
    const atlas = atlasOf.get(path) ?? path.slice(0, path.lastIndexOf('/'));
    result[atlas] ??= {};
    result[atlas][path] = drawing;
  }
  return result;
}
