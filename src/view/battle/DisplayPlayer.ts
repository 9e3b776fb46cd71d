import { DisplayMonster } from './DisplayMonster';

const pace = 1.2;

/** A hero of any player. He moves on while he is hidden. */
export class DisplayPlayer extends DisplayMonster {
  constructor() {
    super();
    this.body.playRate = pace;
  }

  protected override get hpSkin(): string {
    return 'ui/gg/jdt_12_01.png';
  }

  protected override restUnseen() {}
}
