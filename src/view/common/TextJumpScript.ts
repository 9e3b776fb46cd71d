import { clock } from '#engine/clock';
import { Script } from '#engine/Script';
import { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';

const between = 2;
const height = 25;
const rise = 300;

/** Letters that jump one after the other, again and again. They look like the label on which the script hangs. */
export class TextJumpScript extends Script {
  jumpText = '';
  autoPlay = true;
  private letters: Label[] = [];

  protected override onAwake() {
    this.flush(this.autoPlay);
  }

  flush(play = true) {
    clock.clear(this, this.wave);
    if (!play) return;
    if (!this.letters.length) this.makeLetters();
    clock.loop(3000, this, this.wave);
    this.wave();
  }

  private makeLetters() {
    const { font, fontSize, color, stroke, strokeColor } = this.node as Label;
    let x = 0;
    for (const text of this.jumpText) {
      const letter = Object.assign(new Label(), { font, fontSize, color, stroke, strokeColor, text, x });
      this.letters.push(this.node.addChild(letter));
      x += letter.width + between;
    }
    this.node.width = x;
  }

  private wave() {
    this.letters.forEach((letter, index) => {
      const done = () => void tween(letter, { y: 0 }, rise);
      tween(letter, { y: -height }, rise, { delay: 100 * index, replace: true, done });
    });
  }

  protected override onDestroy() {
    for (const letter of this.letters) letter.destroy();
    this.letters = [];
  }
}
