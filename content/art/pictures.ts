// All drawings of the interface by path, as plain data: a screen's layout asks here for the size of a picture.
import type { Drawings } from './drawing';
import { eventPictures } from './events';
import { drawnOnly, firstPictures, mainPictures } from './firstPictures';
import { attributeIcons } from './icons/attributes';
import { functionIcons } from './icons/functions';
import { headPictures } from './icons/heads';
import { items, smallItems } from './icons/items';
import { voyageTitles } from './icons/voyage';
import { others, own } from './named';
import { arena } from './pieces/arena';
import { battles } from './pieces/battles';
import { buttonPieces } from './pieces/buttons';
import { cells } from './pieces/cells';
import { controls } from './pieces/controls';
import { effects } from './pieces/effects';
import { fightPieces } from './pieces/fight';
import { frames } from './pieces/frames';
import { guide } from './pieces/guide';
import { guild } from './pieces/guild';
import { loginScreen } from './pieces/loginScreen';
import { mainScreen } from './pieces/mainScreen';
import { marks } from './pieces/marks';
import { nothing } from './pieces/nothing';
import { mapMarks, talk, talkGrounds, talkMarks } from './pieces/people';
import { posters } from './pieces/posters';
import { recruit } from './pieces/recruit';
import { reins } from './pieces/reins';
import { manger } from './pieces/stable';
import { stall } from './pieces/stall';
import { talents } from './pieces/talents';
import { team } from './pieces/team';
import { tower } from './pieces/tower';
import { suit } from './pieces/wardrobe';

const drawn: Record<string, Drawings> = {
  'ui/jgg': { ...frames, ...talkGrounds },
  'ui/gg': { ...buttonPieces, ...controls, ...marks, ...talkMarks, ...attributeIcons },
  'ui/itemBox': cells,
  'ui/login': loginScreen,
  'ui/main': mainScreen,
  'ui/guide': guide,
  'ui/pirateReport': posters,
  'ui/talent': talents,
  'ui/tower': tower,
  'ui/guild': guild,
  'ui/team': team,
  'ui/worldBoss': battles,
  'ui/arena': arena,
  'ui/stall': stall,
  'ui/suit': suit,
  'ui/ins': fightPieces,
  'ui/function': functionIcons,
  'ui/effect': effects,
  'ui/lottery': recruit,
  'ui/mount': { ...reins, 'ui/mount/manger': manger },
  'ui/voyage': voyageTitles,
  'ui/chat': talk,
  'ui/map': mapMarks,
  'ui/nothing': nothing,
  ...eventPictures,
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
  for (const path of mainPictures) atlasOf.set(path, 'ui/main');
  for (const path of firstPictures) atlasOf.set(path, 'ui/first');
  const result: Record<string, Drawings> = {};
  for (const [path, drawing] of Object.entries(pictures)) {
    if (drawnOnly.has(path)) continue;
    const atlas = atlasOf.get(path) ?? path.slice(0, path.lastIndexOf('/'));
    result[atlas] ??= {};
    result[atlas][path] = drawing;
  }
  return result;
}
