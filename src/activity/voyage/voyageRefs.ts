/** A captain's title, by its number. */
export interface VoyageTitleRef {
  refId: number;
  pre: number;
  /** 0 for the last one. */
  next: number;
  /** A captain rises no further with this title. */
  maxLevel: number;
  attrs: string;
  /** Comes with the title. */
  gift: string;
  icon: number;
}

export interface VoyageTaskRef {
  refId: number;
  finishCondition: string;
  reward: string;
  /** The function where it is done, 0 for none. */
  eventId: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    VoyageTitleRef: VoyageTitleRef;
    VoyageTaskRef: VoyageTaskRef;
  }
}
