import { Image } from '#engine/controls/Image';
import { Node } from '#engine/Node';
import { ScreenAdapter } from '../screen/ScreenAdapter';

/** Rows of waves, the farthest first. */
const waves = [
  { name: 'far', y: 730, height: 200 },
  { name: 'middle', y: 796, height: 240 },
  { name: 'near', y: 872, height: 420 },
];
/** Their middles, beside the window; screens show as many as they are wide. */
const clouds = [
  { side: -1, away: 190, y: 150, width: 280 },
  { side: 1, away: 170, y: 300, width: 240 },
  { side: -1, away: 560, y: 360, width: 320 },
  { side: 1, away: 540, y: 90, width: 300 },
];
const edge = 12;

const picture = (skin: string, x: number, y: number, width: number, height: number, props: Partial<Image> = {}) =>
  Object.assign(new Image().size(width, height), { skin, x, y, ...props });

/** On a screen wider than a phone's, full windows stand in a golden frame at sea; elsewhere there is none. */
export class Backdrop {
  private sea: Node | null = null;

  constructor(private readonly parent: Node) {
    this.fit();
  }

  fit() {
    this.sea?.destroy();
    this.sea = null;
    if (!ScreenAdapter.foldPad) return;
    const { renderW: width, renderH: height, designW, offsetX } = ScreenAdapter;
    this.sea = this.parent.addChildAt(Object.assign(new Node().size(width, height), { mouseEnabled: false }), 0);
    const middle = width / 2;
    this.sea.addChild(
      picture('single/bg/login.jpg', 0, 0, width, height),
      ...clouds
        .filter(({ away, width: own }) => away - own / 2 < offsetX)
        .map(({ side, away, y, width: own }) =>
          picture('ui/login/cloud.png', middle + side * (designW / 2 + away) - own / 2, y, own, own * 0.53),
        ),
      ...waves.map(row => picture(`ui/login/waves-${row.name}.png`, 0, row.y, width, row.height, { tiled: true })),
      ...[offsetX, width - offsetX + edge].map(x => picture('ui/jgg/gold-line.png', x, 0, height, edge, { angle: 90 })),
    );
  }
}
