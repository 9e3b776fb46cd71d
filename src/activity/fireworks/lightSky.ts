import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { LayerMgr } from '#frame/window/LayerMgr';

/** Burns once over everything. Whatever lies below can be used as ever. */
function burn(animation: 'great' | 'single', sound: string) {
  const { topLayer } = LayerMgr.it;
  const fire = AniMgr.it.addSpine('spine/yhqd.sk', topLayer, topLayer.width / 2, topLayer.height / 2, '', () =>
    SoundMgr.it.playSound(sound),
  );
  fire.mouseEnabled = false;
  fire.play(animation, false, () => fire.destroy());
  fire.once('failed', () => fire.destroy());
}

/** The great kind fills the whole screen. */
export function lightSky() {
  burn('great', 'firework');
}

/** One that the player has lit himself. */
export function lightOne() {
  burn('single', 'boom');
}
