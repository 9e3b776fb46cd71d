/*
 * Compares the cost of a screen of 120 cells and 360 pictures built from the engine's controls
 * with the same screen in bare pixi. Each side supplies the steps build, change and end; one
 * driver times them and draws in between with a shared renderer. The two take turns within a
 * round, so slow spells of the machine are likely to touch both. The steps fill lists of times,
 * which are reduced to one figure each at the end.
 */
import { Container, Sprite, WebGLRenderer } from 'pixi.js';
import { Box } from '#engine/controls/Box';
import { Image } from '#engine/controls/Image';
import { loader } from '#engine/load/Loader';
import { pictures } from '#engine/load/pictures';
import { Stage } from '#engine/Stage';
import type { Report } from '../../tools/bench/Figure';

/** A main screen: rows of cells, each with three pictures, one of which hangs on the cell's corner. */
const rows = 12;
const columns = 10;
const rounds = 80;
/**
 * The order matters: it sets each picture's place in the atlas and its place among a cell's
 * children, so 1 is the icon and 2 the dot.
 */
const names = ['frame', 'icon', 'dot'];

interface Steps {
  build(): void;
  change(frame: number): void;
  end(): void;
}

/**
 * Milliseconds, one entry a round; change and draw hold the sum over the round's frames.
 */
interface Times {
  build: number[];
  change: number[];
  draw: number[];
  end: number[];
}

const titles: Record<keyof Times, string> = {
  build: 'build',
  change: '60 frames of changes',
  draw: 'draw these frames',
  end: 'tear down',
};

/** The same screen is built, changed, drawn and torn down by our nodes and by pixi's own. */
export async function run(report: Report) {
  // Must come first, as both screens look up their pictures by name while they are built.
  await loadPictures();
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, skipExtensionImports: true });
  const stage = new Stage();
  const root = new Container();
  const ours: Times = { build: [], change: [], draw: [], end: [] };
  const bare: Times = { build: [], change: [], draw: [], end: [] };
  for (let round = 0; round < rounds; round++) {
    play(ourScreen(stage), ours, () => renderer.render({ container: stage }));
    play(bareScreen(root), bare, () => renderer.render({ container: root }));
    await new Promise(requestAnimationFrame); // lets the browser paint what it was told
  }
  let [sum, reference] = [0, 0];
  for (const step of Object.keys(titles) as (keyof Times)[]) {
    const [value, other] = [usual(ours[step]), usual(bare[step])];
    report(`main screen: ${titles[step]}`, value, 'ms', other);
    if (step === 'draw') continue; // both sides share pixi's own
    sum += value;
    reference += other;
  }
  report('scene layer against bare pixi, without drawing', sum, 'ms', reference);
}

async function loadPictures() {
  // Three squares side by side at x 0, 20 and 40, which fit into the canvas of 64.
  const frames = Object.fromEntries(names.map((name, index) => [name, { x: index * 20, y: 0, width: 20, height: 20 }]));
  const atlas = JSON.stringify({ image: 'a.webp', resolution: 1, frames });
  const image = Object.assign(document.createElement('canvas'), { width: 64, height: 64 });
  image.getContext('2d')!.fillRect(0, 0, 64, 64);
  // Replaces the loader's source for the rest of the page's life: the canvas for the image, the
  // atlas text for any other address.
  loader.source = async address => (address === 'a.webp' ? image : atlas);
  await loader.load('a.atlas');
}

/**
 * Takes one screen through its whole life. Drawing is timed apart from the changes and covers 62
 * calls: one after the build, one for each of the 60 frames and one after the teardown.
 */
function play(steps: Steps, times: Times, draw: () => void) {
  times.build.push(timed(steps.build));
  let [changing, drawing] = [0, timed(draw)];
  for (let frame = 0; frame < 60; frame++) {
    changing += timed(() => steps.change(frame));
    drawing += timed(draw);
  }
  times.change.push(changing);
  times.end.push(timed(steps.end));
  times.draw.push(drawing + timed(draw));
}

function timed(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

/** The mean of the quicker half, in which nobody else wanted the processor. The page's clock is too coarse for a median. */
function usual(times: number[]): number {
  // Sorts the given list in place. Of 80 rounds the quickest 40 are averaged.
  const quick = times.sort((one, other) => one - other).slice(0, times.length / 2);
  return quick.reduce((sum, time) => sum + time, 0) / quick.length;
}

/**
 * Makes the steps for one screen, to be used once: build fills cells, change relies on them, and
 * end destroys the screen.
 */
function ourScreen(stage: Stage): Steps {
  const cells: Box[] = [];
  const screen = new Box();
  return {
    build() {
      screen.size(720, 1280);
      for (let row = 0; row < rows; row++) {
        const line = new Box().size(700, 100);
        line.y = row * 100;
        for (let column = 0; column < columns; column++) {
          const cell = new Box().size(64, 90);
          cell.x = column * 70;
          for (const name of names) cell.addChild(pictureOf(name));
          line.addChild(cell);
          cells.push(cell);
        }
        screen.addChild(line);
      }
      stage.addChild(screen);
    },
    change(frame) {
      // A frame touches every fourth cell, 30 of the 120, starting one further each time. Frame 5
      // takes cells 1, 5, 9 and so on, and over 60 frames a cell has 15 turns.
      for (let index = frame % 4; index < cells.length; index += 4) {
        const cell = cells[index];
        cell.y = frame % 7;
        cell.alpha = 1 - (frame % 5) / 10;
        const dot = cell.children[2];
        dot.visible = !dot.visible;
        (cell.children[1] as Image).skin = names[(frame + index) % 3];
      }
    },
    end: () => screen.destroy(),
  };
}

function pictureOf(name: string): Image {
  const image = new Image();
  image.skin = name;
  // Sets the dot against the right edge of its cell, which is why the cells need a size.
  if (name === 'dot') image.right = 0;
  return image;
}

/**
 * Must mirror the other screen in structure, positions and changes, or the comparison loses its
 * meaning.
 */
function bareScreen(root: Container): Steps {
  const cells: Container[] = [];
  const screen = new Container();
  return {
    build() {
      for (let row = 0; row < rows; row++) {
        const line = new Container();
        line.y = row * 100;
        for (let column = 0; column < columns; column++) {
          const cell = new Container();
          cell.x = column * 70;
          for (const name of names) {
            const sprite = new Sprite(pictures.get(name)!);
            // Worked out by hand, as a plain container has no layout: 64 - 20 puts the dot at 44.
            if (name === 'dot') sprite.x = 64 - sprite.width;
            cell.addChild(sprite);
          }
          line.addChild(cell);
          cells.push(cell);
        }
        screen.addChild(line);
      }
      root.addChild(screen);
    },
    change(frame) {
      for (let index = frame % 4; index < cells.length; index += 4) {
        const cell = cells[index];
        cell.y = frame % 7;
        cell.alpha = 1 - (frame % 5) / 10;
        const dot = cell.children[2];
        dot.visible = !dot.visible;
        (cell.children[1] as Sprite).texture = pictures.get(names[(frame + index) % 3])!;
      }
    },
    // Without the option pixi would only detach the children. The textures are kept, and the next
    // round uses them again.
    end: () => screen.destroy({ children: true }),
  };
}
