// A figure at one moment of an animation, as SVG: for contact sheets, and to judge figures without the game.
import '../../../src/engine/headless';
import { SkeletonTemplate } from '../../../src/engine/animation/SkeletonTemplate';
import { placeSize } from '../../../src/engine/Mosaic';
import { embed } from '../drawing';
import { type Figure, findPart, skeletonOf } from './Figure';
import { type Part, paintPart } from './Part';

const templates = new WeakMap<Figure, SkeletonTemplate>();
const painted = new WeakMap<Part, Promise<Buffer>>();

/** `moment` runs from 0 at the beginning of the animation to 1 at its end. */
export async function still(figure: Figure, animation: string | number = 0, moment = 0): Promise<string> {
  let template = templates.get(figure);
  if (!template) templates.set(figure, (template = new SkeletonTemplate(figure.path, skeletonOf(figure))));
  const index = template.indexOf(animation);
  const pose = template.poseAt(index, template.durationOf(index) * moment);
  const shapes = template.slots.map(async ({ image: own, blendMode }, slot) => {
    const image = pose.images?.[slot] ?? own;
    const [a, b, c, d, x, y, alpha] = pose.slots.subarray(slot * placeSize, (slot + 1) * placeSize);
    if (!image || alpha < 0.01) return '';
    const part = findPart(figure, image.slice('world/'.length, -'.png'.length).replace(`${figure.path}/`, ''));
    if (!painted.has(part)) painted.set(part, paintPart(part));
    const blend = blendMode === 'add' ? 'style="mix-blend-mode:screen"' : '';
    const picture = embed(await painted.get(part)!, ...part.box);
    return `<g transform="matrix(${a} ${b} ${c} ${d} ${x} ${y})" opacity="${alpha}" ${blend}>${picture}</g>`;
  });
  return (await Promise.all(shapes)).join('');
}
