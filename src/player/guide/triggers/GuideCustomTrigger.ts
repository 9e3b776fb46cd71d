import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GuideTrigger } from '../GuideTrigger';

/** Begins when the window that its step names is open. */
export class GuideCustomTrigger extends GuideTrigger {
  initCheck() {
    this.check();
  }

  canTrigger(): boolean {
    return !!this.step?.isCurView();
  }

  private check() {
    if (this.canTrigger()) this.activate();
  }

  protected addEvent() {
    AppFacade.dsp.on(NotifyName.MediatorOpen, this, this.check);
  }

  protected removeEvent() {
    AppFacade.dsp.offCaller(this);
  }
}
