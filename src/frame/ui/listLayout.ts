import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { getUIByUIMap } from './sceneParts';

/** Makes the list as large as what is in it. */
export function setListSize(list: List): [width: number, height: number] {
  const count = list.array?.length ?? 0;
  const [cell] = list.cells;
  const columns = Math.min(count, list.repeatX);
  const rows = Math.ceil(count / list.repeatX);
  list.size(
    (cell?.width ?? 0) * columns + list.spaceX * Math.max(columns - 1, 0),
    (cell?.height ?? 0) * rows + list.spaceY * Math.max(rows - 1, 0),
  );
  return [list.width, list.height];
}

/** The same for scaled cells, so many a row; fewer than a row make it narrower, so that it can stand in the middle. */
export function listItemToCenter(list: List, perRow = 4, width?: number) {
  const count = list.array?.length ?? 0;
  const [cell] = list.cells;
  if (!count || !cell) return;
  const columns = perRow || 4;
  const rows = Math.ceil(count / columns);
  const gap = list.spaceX + cell.width * (1 - cell.scaleX);
  list.width =
    count < columns
      ? cell.width * cell.scaleX * count + gap * (count - 1)
      : (width ?? cell.width * columns + list.spaceX * (columns - 1));
  list.height = cell.height * cell.scaleY * rows + list.spaceY * (rows - 1);
}

function isAtEnd(list: List): boolean {
  const { value = 0, min = 0, max = 0 } = list.scrollBar ?? {};
  return (value === max && max > min) || max <= 1;
}

/** Runs now with 0, then with each change of the scroll bar; `update` follows at the end of the frame. */
function followScroll(list: List, update: () => void, onChange?: (value: number) => void) {
  const changed = (value: number) => {
    onChange?.(value);
    clock.callLater(list, update);
  };
  changed(0);
  if (list.scrollBar) list.scrollBar.changeHandler = changed;
}

/** An arrow at the lower edge, as long as there is more to see below. */
export function addListArrow(list: List, onChange?: (value: number) => void, given?: Node, skin = 'ui/gg/gg_45.png') {
  const arrow = given ?? list.getNodeByName('imgArrow') ?? makeArrow(list, skin);
  if (!arrow) return;
  const update = () => {
    arrow.visible = !isAtEnd(list);
    if (!arrow.visible) list.scrollBar?.stopScroll();
  };
  followScroll(list, update, onChange);
}

function makeArrow(list: List, skin: string): Node | null {
  const part = getUIByUIMap('ui/common/ListArrow', 'ListArrow');
  const image = part?.findNode('imgArrow') as Image | null;
  if (!part || !image) return null;
  Object.assign(part, { name: 'imgArrow', bottom: 0, mouseEnabled: false });
  image.skin = skin;
  return list.addChild(part);
}

/** Arrows beside a list that scrolls sideways: the right one, and if asked for the left one. */
export function addListArrowH(list: List, withLeft = false, offsetY = 0) {
  const arrow = (name: string, props: Partial<Image>) => {
    const there = list.getNodeByName(name);
    if (there) return there;
    const image = Object.assign(new Image(), { skin: 'ui/gg/gg_07.png', name, mouseEnabled: false });
    return list.addChild(Object.assign(image, props));
  };
  const right = arrow('imgArrow', { right: -35, centerY: offsetY, angle: -180, scaleX: 0.5, scaleY: 0.5 });
  const left = withLeft ? arrow('imgArrowLeft', { left: 15, centerY: offsetY }) : null;
  followScroll(list, () => {
    right.visible = !isAtEnd(list);
    if (left) left.visible = (list.scrollBar?.value ?? 0) > 0;
  });
}
