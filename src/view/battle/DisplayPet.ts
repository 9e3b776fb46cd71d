import { DisplayActor } from './DisplayActor';

/** The pet of the squad. */
export class DisplayPet extends DisplayActor {
  constructor() {
    super();
    this.body.setInitScaleX(-1);
  }
}
