import type { Container } from 'pixi.js';
import { FrameAnimation } from '#engine/animation/FrameAnimation';
import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';

const scale = 1 / 4;

/**
 * What a view looks like by itself, with all figures at the beginning of what they do. What lies around it comes back
 * before the next frame.
 */
export function smallPicture(view: Node = stage): HTMLCanvasElement {
  const around = allAround(view);
  for (const each of around) each.renderable = false;
  calm(view);
  const { renderer } = stage;
  renderer!.render({ container: stage });
  const page = renderer!.canvas as HTMLCanvasElement;
  const small = paper(stage.width * scale, stage.height * scale);
  const context = small.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(page, 0, 0, small.width, small.height);
  for (const each of around) each.renderable = true;
  return small;
}

const paper = (width: number, height: number) => Object.assign(document.createElement('canvas'), { width, height });

/** Side by side, as a data URL. */
export function inARow(pictures: readonly HTMLCanvasElement[]): string {
  const [{ width, height }] = pictures;
  const row = paper(width * pictures.length, height);
  const context = row.getContext('2d')!;
  for (const [place, picture] of pictures.entries()) context.drawImage(picture, place * width, 0);
  return row.toDataURL();
}

function allAround(view: Node): Container[] {
  const around: Container[] = [];
  for (let node: Container = view; node.parent; node = node.parent)
    around.push(...node.parent.children.filter(each => each !== node && each.renderable));
  return around;
}

function calm(node: Container) {
  if (node instanceof Skeleton && node.isPlaying && node.animationName) node.play(node.animationName);
  if (node instanceof FrameAnimation && node.isPlaying) node.play();
  for (const child of node.children) calm(child);
}
