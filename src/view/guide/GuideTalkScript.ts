import { Script } from '#engine/Script';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { tran } from '#frame/texts/translate';
import { HTMLDivScript } from '../common/HTMLDivScript';
import type { GuideDialog } from './GuideDialog';

const fadeTime = 100;
const letterTime = 50;

/** Makes a bubble speak: at once, or letter by letter. */
export class GuideTalkScript extends Script {
  private talks = 0;

  private get dialog(): GuideDialog {
    return this.node as GuideDialog;
  }

  private get words(): HTMLDivScript {
    return this.dialog.htmlContent.getScript(HTMLDivScript)!;
  }

  async talk(text: string, typewriter = true) {
    this.clearTalk();
    const { dialog, words, talks } = this;
    dialog.isDelay = dialog.isTalking = true;
    if (!typewriter) words.setHtml(tran(text));
    dialog.imgStyleBg.alpha = 0;
    await new Promise<void>(done => void tween(dialog.imgStyleBg, { alpha: 1 }, fadeTime, { done }));
    if (typewriter && talks === this.talks) await words.playBy(tran(text), false, letterTime);
    if (talks === this.talks) dialog.isTalking = false;
  }

  /** What was begun ends without an end. */
  clearTalk() {
    this.talks++;
    const { dialog } = this;
    dialog.isDelay = dialog.isTalking = false;
    stopTweens(dialog.imgStyleBg);
    dialog.imgStyleBg.alpha = 1;
    this.words.clearAni();
  }
}
