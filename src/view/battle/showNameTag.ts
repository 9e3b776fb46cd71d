import type { Sprite } from '#combat/actor/Sprite';
import type { IDisplay } from '#combat/displays';
import type { NameTag } from '#combat/nameTags';
import { Image } from '#engine/controls/Image';
import { Label } from '#engine/text/Label';
import { watchName } from './spaceNames';

const name = 'uiShowName';
/** Above the bar of hit points; pixels. */
const above = 46;
/** Where a crew stands, its name is read once; on its others it only says whose they are. */
const small = 0.6;

const glowName = 'targetGlow';
/** Of the figure's height. */
const glowSize = 1.5;

/** The first colour and text stay for as long as somebody has his body. */
export function showNameTag({ display }: Sprite, tag: NameTag | null) {
  if (!display) return;
  let label = display.getNodeByName(name) as Label | null;
  if (!label && tag) {
    label = display.addChild(new Label());
    Object.assign(label, { name, text: tag.text, color: tag.colour, fontSize: 38, stroke: 4, strokeColor: '#000' });
    watchName(label);
  }
  if (label && tag) {
    const size = tag.isSmall ? small : 1;
    label.scale.set(size);
    label.position.set((-label.width / 2) * size, display.posHead[1] - above - label.height * size);
  }
  if (label) label.visible = !!tag;
  showGlow(display, !!tag?.isTarget);
}

function showGlow(display: IDisplay, isShown: boolean) {
  const glow = display.getNodeByName(glowName);
  if (!isShown) glow?.destroy();
  if (glow || !isShown) return;
  const size = display.cfgHeight * glowSize;
  const light = display.addChildAt(new Image(), 0);
  Object.assign(light, { skin: 'world/glow/gold.png', name: glowName, width: size, height: size, blendMode: 'add' });
  light.position.set(-size / 2, display.posBody[1] - size / 2);
}
