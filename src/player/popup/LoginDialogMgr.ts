import { single } from '#mvc/instances';

/** Reminders of the day. */
export class LoginDialogMgr {
  static get it(): LoginDialogMgr {
    return single(LoginDialogMgr);
  }

  launch() {}
}
