import type { Sprite } from '#combat/actor/Sprite';
import type { NameTag } from '#combat/nameTags';
import { Label } from '#engine/text/Label';

const name = 'uiShowName';
/** Above the bar of hit points; pixels. */
const above = 46;

/** The first colour and text stay for as long as somebody has his body. */
export function showNameTag({ display }: Sprite, tag: NameTag | null) {
  if (!display) return;
  let label = display.getChildByName(name) as Label | null;
  if (!label && tag) {
    label = display.addChild(new Label());
    Object.assign(label, { name, text: tag.text, color: tag.colour, fontSize: 38, stroke: 4, strokeColor: '#000' });
    label.position.set(-label.width / 2, display.posHead[1] - above - label.height);
  }
  if (label) label.visible = !!tag;
}
