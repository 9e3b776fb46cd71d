// A fight that stands still at its best moment, to judge its picture: figures, their bars, blows, numbers and booty.
import { Graphics } from 'pixi.js';
import { Skeleton } from '#engine/animation/Skeleton';
import { Image } from '#engine/controls/Image';
import { ProgressBar } from '#engine/controls/ProgressBar';
import { Node } from '#engine/Node';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { Label } from '#engine/text/Label';

/**
 * The layers of a fight, the lowest first. Bodies stand among the trees of the map. Bars and numbers lie over all of them,
 * so that nobody hides another's life. Places count from the corner of the screen.
 */
export class Tableau {
  private readonly marks: Node;
  private readonly blows: Node;
  private readonly bars: Node;
  private readonly numbers: Node;

  constructor(
    private readonly ground: Node,
    private readonly left: number,
    private readonly top: number,
  ) {
    [this.marks, this.blows, this.bars, this.numbers] = [-1, 1e5, 1e5 + 1, 1e5 + 2].map(zOrder => {
      const layer = ground.addChild(new Node());
      layer.position.set(left, top);
      return Object.assign(layer, { zOrder });
    });
  }

  /** The ground alone in another light, which lifts everybody who fights on it. */
  shade(colour: string) {
    const shade = new Graphics().rect(-400, -400, 1600, 2200).fill(colour);
    shade.blendMode = 'multiply';
    this.marks.addChildAt(shade, 0);
  }

  /** Glowing things light the ground around them. */
  light(x: number, y: number, size: number) {
    const light = this.marks.addChild(new Image());
    Object.assign(light, { skin: 'world/glow/red.png', width: size, height: size * 0.62, alpha: 0.55 });
    light.position.set(x - size / 2, y - size * 0.31);
    light.blendMode = 'add';
  }

  /** After the fight: no blows, bars and numbers. */
  calm() {
    for (const layer of [this.blows, this.bars, this.numbers]) layer.visible = false;
  }

  fighter(fighter: Fighter) {
    const { file, x, y, act = 'idle', at = 0.3, right, scale = 1, ring } = fighter;
    if (ring) this.effect(`buff/${ring}`, x, y, { scale: fighter.ringScale ?? scale, layer: this.marks });
    const body = still(file, act, at);
    this.ground.addChild(body);
    body.position.set(this.left + x, this.top + y);
    body.zOrder = this.top + y;
    body.scale.set(right ? -scale : scale, scale);
    if (fighter.life !== undefined) this.bar(fighter);
    return body;
  }

  private bar({ x, y, name, life = 1, side = 'foe', height = 100, scale = 1 }: Fighter) {
    const { width, thick, skin, size, colour } = looks[side];
    const top = y - height * scale;
    const track = this.bars.addChild(new Graphics());
    track.roundRect(x - width / 2 - 2, top - thick - 2, width + 4, thick + 4, thick / 2 + 2).fill('#1d0f06');
    const bar = this.bars.addChild(new ProgressBar());
    Object.assign(bar, { skin, width, height: thick, x: x - width / 2, y: top - thick, value: life });
    if (!name) return;
    const title = this.bars.addChild(new Label());
    Object.assign(title, {
      text: name,
      font: 'BenmoJianzi',
      fontSize: size,
      color: colour,
      stroke: 5,
      strokeColor: '#2a1208',
    });
    title.position.set(x - title.width / 2, top - thick - size * 1.34);
  }

  effect(
    file: string,
    x: number,
    y: number,
    { at = 0.3, scale = 1, angle = 0, layer = this.blows, alpha = 1 }: Look = {},
  ) {
    const effect = still(file, 0, at);
    layer.addChild(effect);
    effect.position.set(x, y);
    effect.scale.set(scale);
    Object.assign(effect, { angle, alpha });
    return effect;
  }

  number(text: string, kind: keyof typeof fonts, x: number, y: number, scale = 1, angle = 0) {
    const number = this.numbers.addChild(new BitmapLabel());
    Object.assign(number, { font: fonts[kind], text, anchorX: 0.5, anchorY: 0.5, x, y, angle });
    number.scale.set(scale);
    return number;
  }

  /** Where a great blow will land. `share` of the time has gone. */
  danger(x: number, y: number, radius: number, share: number, [from, to] = [0, 360]) {
    const trace = (reach: number) => {
      const shape = new Graphics();
      if (to - from >= 360) return shape.circle(0, 0, reach);
      return shape
        .moveTo(0, 0)
        .arc(0, 0, reach, (from * Math.PI) / 180, (to * Math.PI) / 180)
        .closePath();
    };
    const zone = this.marks.addChild(new Node());
    zone.position.set(x, y);
    zone.addChild(trace(radius).fill({ color: '#ffa08a', alpha: 0.82 }));
    zone.addChild(trace(radius * share).fill({ color: '#f8402c', alpha: 0.72 }));
    zone.addChild(trace(radius).stroke({ color: '#ffffff', width: 11, alpha: 0.65, join: 'round' }));
    zone.addChild(trace(radius).stroke({ color: '#f0281e', width: 6, join: 'round' }));
  }

  /** Booty on its way, the first pieces far ahead: an arc from one place to another. */
  booty(icons: string[], [x, y]: Point, [endX, endY]: Point, rise: number, layer = this.numbers) {
    const place = (share: number): Point => {
      const [up, middle] = [(1 - share) ** 2, 2 * share * (1 - share)];
      const [midX, midY] = [(x + endX) / 2, Math.min(y, endY) - rise];
      return [up * x + middle * midX + share ** 2 * endX, up * y + middle * midY + share ** 2 * endY];
    };
    icons.forEach((icon, index) => {
      const share = 0.1 + (0.84 * index) / Math.max(1, icons.length - 1);
      const [[left, top], [nextX, nextY]] = [place(share), place(share + 0.02)];
      const angle = (Math.atan2(nextY - top, nextX - left) * 180) / Math.PI;
      this.effect('trajectory/zhanlipin', left, top, { angle, scale: 0.55, layer });
      const size = 46 - 12 * share;
      const picture = layer.addChild(new Image());
      Object.assign(picture, {
        skin: `icon/item/${icon}.png`,
        width: size,
        height: size,
        x: left - size / 2,
        y: top - size / 2,
      });
    });
  }
}

type Point = [x: number, y: number];

export interface Fighter {
  file: string;
  x: number;
  y: number;
  act?: string;
  /** The share of the act that has passed. */
  at?: number;
  right?: boolean;
  scale?: number;
  ring?: string;
  ringScale?: number;
  name?: string;
  life?: number;
  side?: keyof typeof looks;
  /** From the feet to the bar. */
  height?: number;
}

interface Look {
  at?: number;
  scale?: number;
  angle?: number;
  layer?: Node;
  alpha?: number;
}

const fonts = { healed: 'zhandouzi_0', suffered: 'zhandouzi_1', critical: 'zhandouzi_2', dealt: 'zhandouzi_1' };

/** How bars and names tell who somebody is. */
const looks = {
  own: { width: 88, thick: 13, skin: 'ui/gg/bar-green-small.png', size: 20, colour: '#ffffff' },
  foe: { width: 62, thick: 12, skin: 'ui/gg/bar-red-small.png', size: 17, colour: '#ffd8c8' },
  boss: { width: 190, thick: 18, skin: 'ui/gg/bar-red.png', size: 26, colour: '#ffd23f' },
};

/** A figure at one moment of what it does. */
export function still(file: string, act: string | number, at: number): Skeleton {
  const figure = new Skeleton();
  figure.blendTime = 0;
  figure.load(`spine/${file}.sk`, () => {
    figure.play(act, false);
    figure.advance(figure.animationLength(act) * at);
    figure.pause();
  });
  return figure;
}
