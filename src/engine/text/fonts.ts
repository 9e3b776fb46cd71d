import { clock } from '../clock';
import { host } from '../host';
import { countAsWork } from '../idle';
import { addresses } from '../load/addresses';
import { logger } from '../log';

/**
 * The vector fonts, by name. Whoever draws with a font that is not there yet gets the next of its chain; when it comes,
 * `epoch` rises and every shown text is laid out again.
 */
class Fonts {
  /** Rises whenever texts may have another size or look than before. */
  epoch = 0;
  /** Size of texts that name none. */
  size = 24;
  /** Told at the end of the frame in which `epoch` rose. */
  onChange: () => void = () => {};
  /** Font name -> the family under which a mini-game host, or an iPhone, knows it. */
  readonly miniGameFamilies = new Map<string, string>();
  readonly phoneFamilies = new Map<string, string>();
  /** Brings a font file into the page; without a page there is nothing to do. */
  source: (name: string, address: string) => Promise<void> = loadIntoPage;

  private defaultName = 'Arial';
  private fallbacks = new Map<string, readonly string[]>();
  private loads = new Map<string, Promise<boolean>>();
  private chains = new Map<string, string>();
  private coming = 0;

  constructor() {
    countAsWork(() => this.coming > 0);
  }

  /** The font of texts that name none. */
  get default(): string {
    return this.defaultName;
  }

  set default(name: string) {
    if (name === this.defaultName) return;
    this.defaultName = name;
    this.changed();
  }

  /** Fonts that give the letters which this one lacks, in order. */
  setFallback(name: string, ...others: string[]) {
    this.fallbacks.set(name, others);
    this.changed();
  }

  /**
   * Loads a font file; false if that fails. Without a name, the font is called after its file, in lower case. A font
   * that is there, or on its way, is not loaded again.
   */
  load(address: string, name = baseName(address)): Promise<boolean> {
    let load = this.loads.get(name);
    if (!load) this.loads.set(name, (load = this.fetch(name, address)));
    return load;
  }

  private async fetch(name: string, address: string): Promise<boolean> {
    this.coming++;
    try {
      await this.source(name, addresses.addressOf(address));
      this.changed();
      return true;
    } catch (error) {
      this.loads.delete(name);
      logger.warn(`The font "${name}" could not be loaded from ${address}:`, error);
      return false;
    } finally {
      this.coming--;
    }
  }

  /** The families to draw a font with, as CSS writes them: the font itself, its fallbacks, the default font's. */
  chain(name: string): string {
    let chain = this.chains.get(name);
    if (!chain) {
      const names = [name, this.defaultName].flatMap(each => (each ? [each, ...(this.fallbacks.get(each) ?? [])] : []));
      chain = [...new Set(names)].map(each => JSON.stringify(this.family(each))).join(', ');
      this.chains.set(name, (chain = `${chain}, sans-serif`));
    }
    return chain;
  }

  private family(name: string): string {
    if (host.miniGame) return this.miniGameFamilies.get(name) ?? name;
    return (host.ios && this.phoneFamilies.get(name)) || name;
  }

  /** To be called by whoever changes what letters look like. */
  changed() {
    this.epoch++;
    this.chains.clear();
    clock.callLater(this, this.tell);
  }

  private tell() {
    this.onChange();
  }
}

const baseName = (address: string) => /([^/]*?)(\.ttf.*)?$/.exec(address.toLowerCase())![1];

async function loadIntoPage(name: string, address: string) {
  if (typeof FontFace === 'undefined') return;
  const font = new FontFace(name, `url(${JSON.stringify(address)})`);
  document.fonts.add(await font.load());
}

export const fonts = new Fonts();
