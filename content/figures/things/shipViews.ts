// The ship as it sails over the map: one picture for each direction, around the middle of the water line.

import { embed } from '../drawing';
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours } from '../figure/colours';
import { type Part, paintPart } from '../figure/Part';
import { shipParts, shipPicture } from './ship';
import type { Steps, Thing } from './thing';

const scale = 0.42;

/** The bow to the left; `tilt` above 0 steers towards the viewer, below 0 away from him. */
const side = async (tilt: number): Promise<Part> => ({
  box: [-120, -220, 240, 250],
  shapes: `<g transform="scale(${-scale * (tilt ? 0.88 : 1)} ${scale}) skewY(${tilt})">${await shipPicture()}</g>`,
});

const [wood, timber] = ['#b4692f', '#8a4f24'];
const sail = (y: number, width: number, height: number, cloth: string) =>
  clay(
    8,
    shape(
      `M${-width} ${y}Q0 ${y + 14} ${width} ${y}Q${width + 14} ${y + height / 2} ${width} ${y + height}Q0 ${y + height - 26} ${-width} ${y + height}Q${-width - 14} ${y + height / 2} ${-width} ${y}Z`,
      cloth,
    ),
  ) + clay(2, line(`M${-width - 10} ${y}H${width + 10}`, timber, 11));

const sails = (emblem: string) =>
  clay(
    2,
    line('M0 -90V-420', wood, 14) +
      shape('M4 -424Q30 -440 52 -424T84 -424Q74 -408 84 -396Q68 -386 52 -396T4 -396Z', '#2f8fe0'),
  ) +
  sail(-384, 66, 96, '#ff9226') +
  sail(-268, 104, 150, '#ff9226') +
  emblem;

const wheel = `<g transform="translate(0 -200)">${disc(0, 0, 36, 'none', 'stroke="#fff6df" stroke-width="8"')}${[0, 60, 120].map(angle => `<path d="M0 -34V34" stroke="#fff6df" stroke-width="6" transform="rotate(${angle})"/>`).join('')}</g>`;

async function ended(shapes: string): Promise<Part> {
  const box: Part['box'] = [-140, -440, 280, 460];
  const picture = embed(await paintPart({ box, shapes }), ...box);
  return { box: [-70, -200, 140, 212], shapes: `<g transform="scale(${scale})">${picture}</g>` };
}

const front = () =>
  ended(
    sails(wheel) +
      clay(8, shape('M-112 -128Q0 -96 112 -128Q108 -34 40 -4Q0 8 -40 -4Q-108 -34 -112 -128Z', wood)) +
      clay(4, shape('M-114 -132Q0 -100 114 -132L112 -106Q0 -72 -112 -106Z', colours.gold)) +
      clay(4, shape('M-10 -104H10L7 2H-7Z', timber)) +
      clay(4, disc(0, -104, 17, colours.gold)) +
      clay(2, mirrored(disc(56, -62, 13, colours.gold))) +
      mirrored(disc(56, -62, 7, '#2d1408')),
  );

const back = () =>
  ended(
    sails('') +
      clay(8, shape('M-106 -150Q0 -166 106 -150Q112 -40 70 -6Q0 8 -70 -6Q-112 -40 -106 -150Z', wood)) +
      clay(
        4,
        shape(
          'M-110 -156Q0 -176 110 -156L108 -134Q0 -152 -108 -134ZM-100 -70Q0 -56 100 -70V-56Q0 -42 -100 -56Z',
          colours.gold,
        ),
      ) +
      [-54, 0, 54]
        .map(x =>
          clay(
            2,
            shape(
              `M${x - 19} -74V-106Q${x} -126 ${x + 19} -106V-74Z`,
              '#ffe98a',
              `stroke="${timber}" stroke-width="6"`,
            ),
          ),
        )
        .join('') +
      clay(2, mirrored(disc(96, -170, 11, colours.gold))),
  );

/** Each animation shows one view, rocking on its wake. */
export async function sailing(): Promise<Omit<Thing, 'path'>> {
  const views: Record<string, Part> = {
    xia: await front(),
    zuoxia: await side(13),
    zuozhong: await side(0),
    zuoshang: await side(-13),
    shang: await back(),
  };
  const names = Object.keys(views);
  const rocking: Steps = [
    [0, { angle: -2.5 }],
    [900, { angle: 2.5, y: 4 }],
    [1800, { angle: -2.5 }],
  ];
  const foam: Steps = [
    [0, { scaleX: 0.94 }],
    [900, { scaleX: 1.06 }],
    [1800, { scaleX: 0.94 }],
  ];
  const showing = (shown: string) =>
    names.map((name): [string, Steps] => [name, name === shown ? rocking : [[0, { alpha: 0 }]]]);
  return {
    parts: {
      ...views,
      foam: { box: [-110, -22, 220, 44], shapes: `<g transform="scale(${scale})">${shipParts.wake.shapes}</g>` },
    },
    pieces: { foam: { part: 'foam' }, ...Object.fromEntries(names.map(name => [name, { part: name }])) },
    animations: Object.fromEntries(names.map(name => [name, [1800, { foam, ...Object.fromEntries(showing(name)) }]])),
    bounds: { x: -105, y: -190, width: 210, height: 200 },
  };
}
