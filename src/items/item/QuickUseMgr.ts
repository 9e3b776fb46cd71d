import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { single } from '#mvc/instances';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Something is offered for use on the main screen. */
    QuickUseAdd: undefined;
  }
}

/** What the main screen offers for use with one tap: item ids, the oldest first. */
export class QuickUseMgr {
  private ids: number[] = [];

  static get it(): QuickUseMgr {
    return single(QuickUseMgr);
  }

  addItem(refId: number) {
    if (this.ids.includes(refId)) return;
    this.ids.push(refId);
    AppFacade.it.sendNotification(NotifyName.QuickUseAdd);
  }

  getItem(): number | undefined {
    return this.ids[0];
  }

  removeItem(refId: number) {
    this.ids = this.ids.filter(id => id !== refId);
  }

  isShow(): boolean {
    return this.ids.length > 0;
  }

  clear() {
    this.ids = [];
  }
}
