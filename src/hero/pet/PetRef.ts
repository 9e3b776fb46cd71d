import type { EQuality } from '#frame/enums/shared';

/** A pet. Its id is also that of its item. */
export interface PetRef {
  refId: number;
  name: string;
  quality: EQuality;
  /** Row of `SpineStyleRef`. */
  spineId: number;
  skillRefId: number;
  /** As the handbook shows them. */
  attrs: string;
  desc: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    PetRef: PetRef;
  }
}
