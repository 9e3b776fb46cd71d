// Mounts as cards: who stands there, and how far he is.
import { type Quality, qualities, screen } from '../../theme/tokens';
import { planks } from './fullScreen';
import { box, Piece } from './Piece';
import { image, panel } from './pieces';
import { page } from './window';

/** Where a mount is drawn on its card; its second place in `SpineStyleRef` goes by this. */
const mountPlace = { width: 200, height: 190 };

/** The frame of its tier, and the mount in it. Three of them fill a row of the parchment. */
export function mountCard(width: number, height: number, tier: Quality = 'purple'): Piece {
  const frame = image(`ui/itemBox/jsk_0${qualities.indexOf(tier) + 1}.png`, width, height);
  return new Piece('View', width, height)
    .put(frame.as('imgQuality'))
    .put(image('', mountPlace.width, mountPlace.height).as('imgIcon'), { top: 14 });
}

/**
 * The track at the top, wood below it. What is on the track hangs on the wood's edge: on tall screens there is more sky.
 * `wood` is how high the wood reaches.
 */
export function trackPage(stage: Piece, wood: number): Piece {
  const sky = box(screen.width, screen.height, { bgColor: '#4fb0ee' });
  return page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .add(sky.set({ centerX: 0, top: 0, bottom: wood }))
    .add(image('single/bg/track.jpg', screen.width, 780).set({ centerX: 0, bottom: wood - 80 }))
    .add(stage.set({ centerX: 0, bottom: wood }))
    .add(planks(wood).set({ left: 0, right: 0, bottom: 0 }))
    .add(panel('gold-line', screen.width, 12).set({ left: 0, right: 0, bottom: wood - 6 }));
}
