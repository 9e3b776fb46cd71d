import type { Container } from 'pixi.js';
import { FrameAnimation } from '#engine/animation/FrameAnimation';
import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';

const scale = 1 / 4;

/**
 * What a view looks like by itself, with all figures at the beginning of what they do, as a data URL. What lies around it
 * comes back before the next frame.
 */
export function smallPicture(view: Node = stage): string {
  const around = allAround(view);
  for (const each of around) each.renderable = false;
  calm(view);
  const { renderer } = stage;
  renderer!.render({ container: stage });
  const page = renderer!.canvas as HTMLCanvasElement;
  const small = document.createElement('canvas');
  Object.assign(small, { width: stage.width * scale, height: stage.height * scale });
  const context = small.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(page, 0, 0, small.width, small.height);
  for (const each of around) each.renderable = true;
  return small.toDataURL();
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
