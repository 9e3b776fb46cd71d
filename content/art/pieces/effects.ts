// Light and paper that play behind and over pieces. Soft pictures are kept at half the usual fineness.
import { blur, type Drawing, type Drawings, inFolder, repeat, round } from '../drawing';

const glow = (...colours: string[]): Drawing => ({
  width: 200,
  height: 200,
  body: '<circle cx="100" cy="100" r="100" fill="url(#light)"/>',
  defs: round('light', colours, 0.5, 0.5),
});

const rays: Drawing = {
  width: 600,
  height: 600,
  body: `<path d="${repeat(18, index => {
    const point = (angle: number) =>
      `${(300 + 300 * Math.cos(angle)).toFixed(1)} ${(300 + 300 * Math.sin(angle)).toFixed(1)}`;
    return `M300 300L${point((index * Math.PI) / 9 - 0.085)}L${point((index * Math.PI) / 9 + 0.085)}Z`;
  })}" fill="url(#light)"/>`,
  defs: '<radialGradient id="light" gradientUnits="userSpaceOnUse" cx="300" cy="300" r="300"><stop offset="0" stop-color="#fff6b8" stop-opacity=".95"/><stop offset=".5" stop-color="#ffdf70" stop-opacity=".45"/><stop offset="1" stop-color="#ffdf70" stop-opacity="0"/></radialGradient>',
};

/** Behind a reward that lands. */
const burst: Drawing = {
  width: 200,
  height: 200,
  body: `<polygon points="${repeat(32, index => {
    const reach = index % 2 ? 62 : index % 4 ? 84 : 98;
    return `${(100 + reach * Math.cos((index * Math.PI) / 16)).toFixed(1)},${(100 + reach * Math.sin((index * Math.PI) / 16)).toFixed(1)} `;
  })}" fill="url(#flash)" stroke="#f08a12" stroke-width="2" stroke-linejoin="round"/>`,
  defs: round('flash', ['#ffffff', '#fff3a0', '#ffb92e'], 0.5, 0.5),
};

const confettiColours = ['#ff6b5e', '#ffd23f', '#59c8ff', '#8be04a', '#c58bff', '#ffffff'];
const confetti: Drawing = {
  width: 720,
  height: 600,
  body: repeat(70, index => {
    const [x, y] = [(index * 197) % 720, (index * 131) % 600];
    return `<rect x="${x}" y="${y}" width="${8 + (index % 3) * 3}" height="${14 + (index % 4) * 3}" rx="3" fill="${confettiColours[index % 6]}" transform="rotate(${index * 47} ${x} ${y})"/>`;
  }),
};

export const effects: Drawings = inFolder('ui/effect', {
  glow: glow('#fffbe0/1', '#fff0a8/.55', '#ffd95a/.18', '#ffd95a/0'),
  /** Evening behind something that shines, while the screen around it stays bright. */
  dusk: glow('#101c33/.86', '#101c33/.8', '#101c33/.42', '#101c33/0'),
  rays,
  burst,
  confetti,
  spark: {
    width: 40,
    height: 40,
    body: '<path d="M20 0Q22 18 40 20Q22 22 20 40Q18 22 0 20Q18 18 20 0Z" fill="#fffbd6"/>',
  },
  ring: {
    width: 160,
    height: 160,
    body: '<circle cx="80" cy="80" r="66" fill="none" stroke="#fff3a0" stroke-width="10" filter="url(#soft)"/><circle cx="80" cy="80" r="66" fill="none" stroke="#fff" stroke-width="4"/>',
    defs: blur('soft', 4),
  },
  shine: { width: 60, height: 160, body: '<path d="M34 0H60L26 160H0Z" fill="#fff" fill-opacity=".5"/>' },
  shadow: {
    width: 100,
    height: 36,
    body: '<ellipse cx="50" cy="18" rx="48" ry="16" fill="url(#dark)"/>',
    defs: round('dark', ['#10301a/.55', '#10301a/.4', '#10301a/0'], 0.5, 0.5),
  },
});
