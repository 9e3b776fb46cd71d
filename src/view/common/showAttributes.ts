import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { EAttrType } from '#frame/enums/EAttrType';

/** An attribute as the player reads it: name, value, and its `EAttrType`. */
export type AttributeRow = readonly [name: string, value: string, id: number];

/** Parts of a row; a row has those that its scene gives it. */
interface Row extends Node {
  imgIcon?: Image;
  lblName?: Label;
  lblValue?: Label;
  /** The arrow before the next value. */
  imgNext?: Node;
  lblNext?: Label;
}

/**
 * Fills a list with what somebody has now and, in green, what comes next. Without `next` he has reached the top. A row
 * that has only `lblName` says name and value in it.
 */
export function showAttributes(list: List, now: readonly AttributeRow[], next: readonly AttributeRow[] = []) {
  list.renderHandler = (row: Row, index) => {
    const [name, value, id] = list.getItem(index) as AttributeRow;
    const gain = next[index];
    if (row.imgIcon) row.imgIcon.skin = attributeIcon(id);
    if (row.lblName) row.lblName.text = row.lblValue ? name : name + value;
    if (row.lblValue) row.lblValue.text = value;
    if (row.lblNext) row.lblNext.text = gain?.[1] ?? '';
    if (row.imgNext) row.imgNext.visible = !!gain;
  };
  list.array = next.length ? next.map(([name, , id]) => now.find(row => row[2] === id) ?? [name, '0', id]) : [...now];
}

const kinds: Record<string, string> = {
  extDmg: 'damage',
  extPvpDmg: 'damage',
  dmgAdd: 'damage',
  deDmg: 'defence',
  dePvpDmg: 'defence',
  dmgSub: 'defence',
};

/** Rates and shares of an attribute have its picture. */
export function attributeIcon(id: number): string {
  const name = (EAttrType[id] ?? 'power')
    .replace(/(Per|Rate)$/, '')
    .replace(/^(fire|ice|thunder|soil|light|dark|poison)Sub$/, '$1')
    .replace(/^sec(.)/, (_, letter: string) => letter.toLowerCase());
  return `ui/gg/attribute-${kinds[name] ?? name}.png`;
}
