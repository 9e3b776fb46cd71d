import { clock } from '#engine/clock';
import type { Stage } from '#engine/Stage';
import { sounds } from '#engine/sound/Sounds';
import { Label } from '#engine/text/Label';
import { effects } from '../../../content/sounds/effects';
import { tunes } from '../../../content/sounds/music';

const acts: [title: string, run: () => void][] = [
  ['Stop the music', () => sounds.stopMusic()],
  ['Mute it, or not', () => (sounds.musicMuted = !sounds.musicMuted)],
  ['Music softer', () => (sounds.musicVolume = sounds.musicVolume / 2 || 1)],
  ['Click three times', () => sounds.playSound('res/sound/Click.mp3', 3)],
  ...Object.keys(tunes).map((name): (typeof acts)[number] => [
    `♪ ${name}`,
    () => sounds.playMusic(`res/music/${name}.mp3`, tunes[name].once ? 1 : 0),
  ]),
  ...Object.keys(effects).map((name): (typeof acts)[number] => [name, () => sounds.playSound(`res/sound/${name}.mp3`)]),
];

const rows = 16;

/** All music and sounds, to be tapped. */
export const sound = {
  name: 'sound',
  show(stage: Stage) {
    const line = (text: string, x: number, y: number) =>
      stage.addChild(Object.assign(new Label(), { text, x, y, fontSize: 26, color: '#ffd23f' }));
    for (const [index, [title, run]] of acts.entries())
      line(title, 30 + Math.floor(index / rows) * 235, 60 + (index % rows) * 64).on('click', run);
    const state = line('', 30, 60 + rows * 64);
    clock.loop(100, state, () => {
      state.text = sounds.channels.map(({ url, position }) => `${url} ${Math.round(position / 100) / 10}`).join('\n');
    });
  },
};
