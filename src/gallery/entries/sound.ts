import { clock } from '#engine/clock';
import type { Stage } from '#engine/Stage';
import { sounds } from '#engine/sound/Sounds';
import { Label } from '#engine/text/Label';

const music = (name: string) => `res/music/${name}.mp3`;

const acts: [title: string, run: () => void][] = [
  ['Play the login music', () => sounds.playMusic(music('denglu'))],
  ['Play the main music', () => sounds.playMusic(music('dh'))],
  ['Stop the music', () => sounds.stopMusic()],
  ['Mute the music, or not', () => (sounds.musicMuted = !sounds.musicMuted)],
  ['Music softer', () => (sounds.musicVolume = sounds.musicVolume / 2 || 1)],
  ['Click', () => sounds.playSound('res/sound/Click.mp3')],
  ['Click three times', () => sounds.playSound('res/sound/Click.mp3', 3)],
];

export const sound = {
  name: 'sound',
  show(stage: Stage) {
    const line = (text: string, y: number) =>
      stage.addChild(Object.assign(new Label(), { text, x: 60, y, fontSize: 32, color: '#ffd23f' }));
    for (const [index, [title, run]] of acts.entries()) line(title, 80 + index * 80).on('click', run);
    const state = line('', 80 + acts.length * 80);
    clock.loop(100, state, () => {
      state.text = sounds.channels.map(({ url, position }) => `${url} ${Math.round(position / 100) / 10}`).join('\n');
    });
  },
};
