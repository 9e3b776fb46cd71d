import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { single } from '#mvc/instances';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { whereabouts } from '#world/scene/whereabouts';

const tunes = { fight: 'zhandou', boss: 'boss', won: 'shengli', lost: 'shibai' };
const ours = Object.values(tunes);
/** In the fight's tune, ms: whole phrases of it. Each fight begins with another one. */
const phrases = [0, 30_000, 12_000, 24_000, 6_000, 36_000, 18_000];
/** A short scuffle leaves the island its song. */
const serious = 10 * Second;
/** The crew walks on to the next ones within this time. */
const calm = 10 * Second;

/** Fights have tunes of their own; afterwards the island's goes on where it was. */
export class BattleMusic {
  private begun = 0;
  private last = Number.NEGATIVE_INFINITY;
  private before = { name: '', position: 0 };
  private fights = 0;

  static get it(): BattleMusic {
    return single(BattleMusic);
  }

  /** The own crew strikes or is struck. */
  blow(withBoss: boolean) {
    const { now } = clock;
    if (now - this.last > calm) this.begun = now;
    this.last = now;
    const present = SoundMgr.it.getCurMusicName();
    if (present === tunes.won || present === tunes.lost) return; // `end` comes by itself
    if (withBoss) this.play(tunes.boss);
    else if (present !== tunes.boss && now - this.begun >= serious) this.play(tunes.fight);
    if (!clock.has(this, this.look)) clock.loop(Second, this, this.look);
  }

  /** How it has ended. The island's own song comes back with `end`. */
  result(isWon: boolean) {
    this.play(isWon ? tunes.won : tunes.lost, 1);
    clock.clear(this, this.look);
  }

  private play(name: string, loops = 0) {
    const music = SoundMgr.it;
    const present = music.getCurMusicName();
    if (present === name) return;
    if (!ours.includes(present)) this.before = { name: present, position: music.getCurChannel()?.position ?? 0 };
    const start = name === tunes.fight ? phrases[this.fights++ % phrases.length] : 0;
    music.playMusic(name, loops, undefined, start);
  }

  private look() {
    if (clock.now - this.last > calm) this.end();
  }

  end() {
    clock.clear(this, this.look);
    if (!ours.includes(SoundMgr.it.getCurMusicName())) return; // another place has begun its own
    const name = SceneRefMgr.it.getSceneBgm(whereabouts.curScene);
    SoundMgr.it.playMusic(name, 0, undefined, name === this.before.name ? this.before.position : 0);
  }
}
