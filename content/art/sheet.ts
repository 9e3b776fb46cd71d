// A sheet of all pictures by name: `npx tsx content/art/sheet.ts [part of the path ...]` writes screenshots/pieces.png.
import { mkdir } from 'node:fs/promises';
import sharp, { type OverlayOptions } from 'sharp';
import { type Drawing, paint } from './drawing';
import { pictures } from './pictures';

const wanted = process.argv.slice(2);
const entries = Object.entries(pictures).filter(([path]) => !wanted.length || wanted.some(part => path.includes(part)));
const cell = { width: 170, height: 150, picture: 116 };
const columns = 10;

async function entry([path, drawing]: [string, Drawing], index: number): Promise<OverlayOptions[]> {
  const left = (index % columns) * cell.width;
  const top = Math.floor(index / columns) * cell.height;
  const fit = Math.min(1, (cell.width - 14) / drawing.width, cell.picture / drawing.height);
  const picture = await sharp(await paint(drawing))
    .resize(Math.max(1, Math.round(drawing.width * fit)), Math.max(1, Math.round(drawing.height * fit)))
    .toBuffer();
  const name = path.split('/').slice(-2).join('/');
  const label = `<svg xmlns="http://www.w3.org/2000/svg" width="${cell.width}" height="20"><text x="${cell.width / 2}" y="14" font-family="sans-serif" font-size="11" text-anchor="middle" fill="#fff">${name}</text></svg>`;
  return [
    {
      input: picture,
      left: Math.round(left + (cell.width - drawing.width * fit) / 2),
      top: Math.round(top + 6 + (cell.picture - drawing.height * fit) / 2),
    },
    { input: Buffer.from(label), left, top: top + cell.height - 24 },
  ];
}

const layers = (await Promise.all(entries.map(entry))).flat();
const height = Math.ceil(entries.length / columns) * cell.height;
await mkdir('screenshots', { recursive: true });
await sharp({ create: { width: columns * cell.width, height, channels: 4, background: '#7d8fa3' } })
  .composite(layers)
  .png()
  .toFile('screenshots/pieces.png');
console.log(`screenshots/pieces.png: ${entries.length} pictures`);
