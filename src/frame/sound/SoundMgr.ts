import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { answering, isHeard } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { type Channel, sounds } from '#engine/sound/Sounds';
import { single } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { EMusic, ESound } from '../enums/media';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { PathUtil } from '../tables/PathUtil';
import { SettingProxy } from './SettingProxy';

const disposalInterval = 30_000;
/** A sound that nobody has heard for so long leaves the memory. */
const forgetAfter = 120_000;
/** What answers a finger. */
const answers = [ESound.Click, 'refuse', 'tip', 'item'];
/** The same sound twice within so many ms is only louder. */
const together = 40;

/** One music and any number of sounds, by name. The main music goes on where it was last stopped. */
export class SoundMgr {
  private curMusicName = '';
  private mainPosition = 0;
  /** Sound path -> when it was last played. */
  private readonly used = new Map<string, number>();
  /** The present tap has a sound of its own. */
  private isAnswered = false;
  private isPrepared = false;

  static get it(): SoundMgr {
    return single(SoundMgr);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.GlobalClick, this, this.onClick);
    clock.loop(disposalInterval, this, this.dispose);
  }

  /** With the first music, which is the last thing that a screen fetches. */
  private prepare() {
    if (this.isPrepared) return;
    this.isPrepared = true;
    for (const name of answers) sounds.prepare(PathUtil.getSoundPath(name));
  }

  // ---- music

  /** Asked for again, it simply goes on. 0 loops are endless. */
  playMusic(name: string, loops = 0, done?: () => void, start = 0) {
    this.prepare();
    if (!name || SettingProxy.re.musicMuted || name === this.curMusicName) return;
    this.keepPlace();
    this.curMusicName = name;
    sounds.playMusic(PathUtil.getMusicPath(name), loops, done, start);
  }

  playMainMusic() {
    this.playMusic(EMusic.BGM001, 0, undefined, this.mainPosition);
  }

  stopCurMusic() {
    if (!this.curMusicName) return;
    this.keepPlace();
    sounds.stopMusic();
    this.curMusicName = '';
  }

  private keepPlace() {
    if (this.curMusicName === EMusic.BGM001) this.mainPosition = this.getCurChannel()?.position ?? 0;
  }

  getCurMusicName(): string {
    return this.curMusicName;
  }

  getCurChannel(): Channel | null {
    return this.curMusicName ? this.getChannel(PathUtil.getMusicPath(this.curMusicName)) : null;
  }

  getChannel(path: string): Channel | null {
    return sounds.channelOf(path);
  }

  // ---- sounds

  /** False when the player wants no sounds, or before his settings are known; `done` is never called then. */
  playSound(name: string, loops = 1, done?: () => void, rate = 1): boolean {
    const { re } = SettingProxy;
    if (!name || !re || re.soundMuted || !re.soundVolume) return false;
    if (stage.input.tapped) this.isAnswered = true;
    const path = PathUtil.getSoundPath(name);
    const last = this.used.get(path) ?? Number.NEGATIVE_INFINITY;
    if (!done && clock.now - last < together && sounds.channelOf(path)) return true;
    this.used.set(path, clock.now);
    sounds.playSound(path, loops, done, 0, rate);
    return true;
  }

  stopSound(name: string) {
    sounds.stopSound(PathUtil.getSoundPath(name));
  }

  /** The music steps back until the sound has ended. */
  playSoundBGM(name: string) {
    this.setMinMusicVolume();
    if (!this.playSound(name, 1, () => this.resumeMusicVolume())) this.resumeMusicVolume();
  }

  setMinMusicVolume() {
    if (!sounds.musicMuted) sounds.musicVolume = Math.min(0.1, SettingProxy.re.musicVolume);
  }

  /** Also while the music is muted: the player may switch it on again. */
  resumeMusicVolume() {
    sounds.musicVolume = SettingProxy.re.musicVolume;
  }

  private onClick(target?: Node | null) {
    const { isAnswered } = this;
    this.isAnswered = false;
    if (!target || target === stage || stage.input.endedDrag || isAnswered) return;
    const answer = isHeard(target, 'mouseup') ? target : answering(target);
    if (answer && answer !== stage) this.playSound(ESound.Click);
  }

  private dispose() {
    for (const [path, time] of this.used) {
      if (clock.now - time <= forgetAfter || sounds.channelOf(path)) continue;
      sounds.free(path);
      this.used.delete(path);
      SysLog.log(`释放音乐音效：${path}`);
    }
  }
}
