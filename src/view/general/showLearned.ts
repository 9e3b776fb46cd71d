import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { backOut, quadIn } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';

const size = 108;
/** Beside his head. */
const place = { x: 372, y: 96 };
const [growTime, readTime, flyTime] = [200, 650, 260];

/** A skill that he has just learned shows itself beside him, then goes where it can be read about. */
export function showLearned(figure: Node, icon: string, home?: Node) {
  const picture = figure.addChild(new Image());
  picture.skin = icon;
  picture.size(size, size).pivot.set(size / 2, size / 2);
  picture.position.set(place.x, place.y);
  picture.zOrder = 1001;
  picture.scale.set(0);
  const leave = () => {
    const end = home && figure.toLocal(home.toGlobal({ x: home.width / 2, y: home.height / 2 }));
    const there = end ?? picture.position;
    tween(picture, { x: there.x, y: there.y, scale: end ? 0.4 : 0 }, flyTime, {
      ease: quadIn,
      delay: readTime,
      done: () => picture.destroy(),
    });
  };
  tween(picture, { scale: 1 }, growTime, { ease: backOut, done: leave });
}
