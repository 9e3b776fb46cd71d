// Pictures of events and offers: those of screens lie in atlases, big ones in files of their own.
import type { Drawing, Drawings } from './drawing';
import { auction, auctionHall } from './pieces/auction';
import { banners } from './pieces/banners';
import { capsuleMachine, capsules } from './pieces/capsules';
import { fair } from './pieces/fair';
import { festival } from './pieces/festival';
import { festivalGrounds } from './pieces/festivalGrounds';
import { fireworks, fireworksNight } from './pieces/fireworks';
import { market, marketPages, marketPlates } from './pieces/market';
import { letterTiles, offerScenes, offerTitles } from './pieces/offers';
import { festivalPasses, passes } from './pieces/passes';
import { raceScenes, raceTitles, regattas } from './pieces/races';
import { wheel, wheelDeck } from './pieces/wheel';
import { wishGrounds } from './pieces/wishes';

export const eventPictures: Record<string, Drawings> = {
  'ui/auction': auction,
  'ui/busterRank': raceTitles,
  'ui/eggMachine': capsules,
  'ui/fair': fair,
  'ui/fireworks': fireworks,
  'ui/luckyTurn': wheel,
  'ui/market': market,
  'single/market': marketPlates,
  'ui/moduleActivity': festival,
  'ui/offers': offerTitles,
  'icon/letter': letterTiles,
};

/** Every drawing as a file in the folder; `fineness` is the image's pixels for one design pixel. */
const files = (folder: string, ending: 'jpg' | 'png', drawings: Record<string, Drawing>, fineness = 1.5) =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, drawing]) => [`${folder}/${name}.${ending}`, { ...drawing, fineness }]),
  );

export const eventSingles: Record<string, Drawing & { fineness: number }> = {
  ...files('single/offers', 'jpg', { ...banners, ...offerScenes, ...raceScenes }),
  ...files('single/busterRank', 'jpg', regattas),
  ...files('single/activity', 'png', { ...passes, ...capsuleMachine, xyzp_01: wheelDeck, yhqd_01: fireworksNight }),
  'single/activity/auction.jpg': { ...auctionHall, fineness: 1.5 },
  ...files('single/market', 'jpg', marketPages),
  ...files('single/moduleActivity', 'jpg', { ...festivalGrounds, ...festivalPasses, ...wishGrounds }),
};
