/** A weekly event that the main screen (type 1) or a dialog after the login (type 2) points at. */
export interface ActivityQuickOpen {
  refId: number;
  fnId: number;
  type: number;
  /** Monday is 1. */
  week: number;
  /** Seconds of that day. */
  starTime: number;
  endTime: number;
  /** In those of type 1, "{0}" stands for the time left. */
  desc: string;
  icon: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ActivityQuickOpen: ActivityQuickOpen;
  }
}
