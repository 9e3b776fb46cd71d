import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { attributeIcon } from '../common/showAttributes';

/** A line for each attribute of a gem; its parts lie in a box. */
export function listGemAttributes(list: List, attrs: string) {
  list.renderHandler = (line: Node, index) => {
    const [name, value, id] = list.getItem(index);
    const part = <N extends Node>(called: string) => line.getNodeByName('box')!.getNodeByName(called) as N;
    part<Image>('imgIcon').skin = attributeIcon(id);
    part<Label>('lblName').text = name;
    part<Label>('lblAttr').text = value;
  };
  list.array = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(attrs));
}
