import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import type { Label } from '#engine/text/Label';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';

const creepInterval = 100;
/** Shares that were added up fall short of a whole percent by less. */
const almost = 1e-6;

/**
 * The bar of a map that is being loaded: it creeps on by itself up to a share, and then follows the load. Below its node
 * are `boxPrg` (whose width is the whole way), `panelPrg` (the filled part), `imgPrg1` (its head) and perhaps
 * `lblProgress`.
 */
export class MapLoadingScript extends SMediator {
  static override NAME = '#MapLoadingScript';
  private length = 0;
  private progress = 0;
  private target = 0;

  private part(name: string): Node | null {
    return this.owner.varName === name ? this.owner : this.owner.findNode(name);
  }

  protected override onEnable() {
    this.flush();
  }

  /** Empty and hidden. */
  flush() {
    const bar = this.part('boxPrg');
    this.length = bar?.width ?? 0;
    this.showShare(0);
    if (bar) bar.visible = false;
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapMainResLoadPrg]: share => {
        if (share <= this.progress) return;
        clock.clear(this, this.creep);
        this.updatePrg(share);
      },
      [NotifyName.MapMainResLoadPrgAuto]: share => {
        if (share < 0 || share > 1) return;
        this.target = share;
        this.updatePrg(0);
        clock.loop(creepInterval, this, this.creep);
      },
    };
  }

  private creep() {
    if (!this.target) return;
    this.progress = Math.min(this.target, this.progress + randomInt(1, 5) / 100);
    if (this.progress === this.target) clock.clear(this, this.creep);
    this.updatePrg(this.progress);
  }

  updatePrg(share: number) {
    const bar = this.part('boxPrg');
    if (!this.length || !bar) return;
    this.showShare(Math.min(1, Math.max(0, share)));
    bar.visible = true;
  }

  private showShare(share: number) {
    const [filled, head, words] = ['panelPrg', 'imgPrg1', 'lblProgress'].map(name => this.part(name));
    if (filled) filled.width = this.length * share;
    if (head) head.x = this.length * share;
    if (words) (words as Label).text = `${Math.floor(share * 10_000 + almost) / 100}%`;
  }
}
