import type { Session } from './Session';
import type { DataFiles } from './store/DataFiles';

/** Somebody on one of the servers, whether he is here or not. What is known of him lies in the features' data. */
export class Player {
  session: Session | null = null;

  constructor(
    readonly id: number,
    private readonly files: DataFiles,
  ) {}

  get isOnline(): boolean {
    return !!this.session?.line;
  }

  part<T extends object>(name: string, defaults: T): T {
    return this.files.part(`players/${this.id}`, name, defaults);
  }
}
