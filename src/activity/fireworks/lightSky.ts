import { AniMgr } from '#frame/animation/AniMgr';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { LayerMgr } from '#frame/window/LayerMgr';

/** Fireworks over the whole screen, once. Whatever lies below can be used as ever. */
export function lightSky() {
  const { topLayer } = LayerMgr.it;
  const { width, height } = topLayer;
  const sky = AniMgr.it.addSpine('spine/yhqd.sk', topLayer, width / 2, height / 2);
  sky.mouseEnabled = false;
  sky.play(0, false, () => sky.destroy());
  sky.once('failed', () => sky.destroy());
  SoundMgr.it.playSound('firework');
}
