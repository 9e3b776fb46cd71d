import { Graphics } from 'pixi.js';
import { Skeleton } from '#engine/animation/Skeleton';
import type { Stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import type { Entry } from '../bareStage';
import { openContent } from '../openContent';

/** A figure in its cell; it plays all its animations in turn. */
async function addFigure(stage: Stage, path: string, x: number, y: number, width: number, height: number) {
  const figure = stage.addChild(new Skeleton());
  await new Promise<void>(resolve => figure.load(path, () => resolve()));
  const { x: left, y: top, width: across, height: up } = figure.bodyBounds;
  const scale = Math.min(0.9, (width - 8) / across, (height - 30) / up);
  figure.scale.set(scale);
  figure.position.set(x + width / 2 - (left + across / 2) * scale, y + height - 24 - (top + up) * scale);
  const label = Object.assign(new Label(), { fontSize: 13, color: '#17340c', x: x + 4, y: y + height - 18 });
  stage.addChild(label);
  const names = figure.animationNames;
  const playNext = (index: number) => {
    label.text = `${path.split('/').pop()!.replace('.sk', '')} ${names[index]}`;
    figure.play(index, false, () => playNext((index + 1) % names.length));
  };
  playNext(0);
}

/** All animated figures of a folder, `spine/<folder>/`. */
const folder = (name: string, columns: number): Entry => ({
  name: `world: ${name}`,
  async show(stage) {
    await openContent();
    stage.addChild(new Graphics().rect(0, 0, stage.width, stage.height).fill('#7cc24a'));
    const files = Object.keys(await (await fetch('version.json')).json()).filter(path =>
      path.startsWith(`spine/${name}/`),
    );
    const rows = Math.ceil(files.length / columns);
    const [width, height] = [stage.width / columns, Math.min(280, stage.height / rows)];
    await Promise.all(
      files.map((path, index) =>
        addFigure(stage, path, (index % columns) * width, Math.floor(index / columns) * height, width, height),
      ),
    );
  },
});

export const world = [
  folder('hero', 4),
  folder('monster', 4),
  folder('boss', 2),
  folder('pet', 3),
  folder('mount', 2),
  folder('npc', 4),
  folder('map', 2),
  folder('effect', 4),
  folder('buff', 4),
  folder('trajectory', 4),
  folder('scene', 2),
];
