import { clock, Phase } from '../clock';
import { reportError } from '../errors';

/** What moves something in every frame until it is over. */
export interface Moving {
  over: boolean;
  advance(): void;
}

const running: Moving[] = [];

/** The first move comes in the next run of the frame's tweens. */
export function run(moving: Moving) {
  running.push(moving);
}

clock.always(Phase.Tweens, () => {
  const count = running.length;
  for (let index = 0; index < count; index++) {
    const moving = running[index];
    try {
      if (!moving.over) moving.advance();
    } catch (error) {
      reportError(error);
    }
  }
  let kept = 0;
  for (const moving of running) if (!moving.over) running[kept++] = moving;
  running.length = kept;
});
