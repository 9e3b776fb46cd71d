import { single } from '#mvc/instances';
import { RefLoader } from './RefLoader';

/** How a skeleton is shown. Places are "scale_x_y"; each screen that shows figures has its own. */
export interface SpineStyleRef {
  refId: number;
  /** Asset of the skeleton, and of its head as a picture. */
  name: number;
  head: number;
  scale: number;
  /** On the map and in fights. */
  battleScale: number;
  /** On the cards of a fight. */
  battleScale1: number;
  /** Of a person on the map: his node takes its row's size; empty for all others. */
  size: string;
  transform1: string;
  transform2: string;
  transform3: string;
  transform4: string;
}

declare module './TableRows' {
  interface TableRows {
    SpineStyleRef: SpineStyleRef;
  }
}

export class SpineStyleRefMgr {
  private readonly styles = RefLoader.it.gainDict('SpineStyleRef');

  static get it(): SpineStyleRefMgr {
    return single(SpineStyleRefMgr);
  }

  getRef(id: number): SpineStyleRef | null {
    return this.styles.get(id);
  }
}
