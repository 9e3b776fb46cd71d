// All drawings of the interface by path, as plain data: a screen's layout asks here for the size of a picture.
import type { Drawings } from './drawing';
import { attributeIcons } from './icons/attributes';
import { functionIcons } from './icons/functions';
import { headPictures } from './icons/heads';
import { items, smallItems } from './icons/items';
import { buttonPieces } from './pieces/buttons';
import { cells } from './pieces/cells';
import { controls } from './pieces/controls';
import { effects } from './pieces/effects';
import { frames } from './pieces/frames';
import { loginScreen } from './pieces/loginScreen';
import { mainScreen } from './pieces/mainScreen';
import { marks } from './pieces/marks';

/** What is loaded together: `res/atlas/<key>.atlas`. */
export const atlases: Record<string, Drawings> = {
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

export const pictures: Drawings = Object.assign({}, ...Object.values(atlases));
