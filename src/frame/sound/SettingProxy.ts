import { sounds } from '#engine/sound/Sounds';
import { proxyOf } from '#mvc/instances';
import { BaseProxy } from '../BaseProxy';
import { SettingVO } from './SettingVO';

/** Changes of the sound settings take effect at once and are stored. They outlive the logout. */
export class SettingProxy extends BaseProxy {
  static readonly NAME = 'SettingProxy';
  setting = new SettingVO();

  static get re(): SettingProxy {
    return proxyOf(this);
  }

  override onRegister() {
    this.setting = new SettingVO();
    const { musicMuted, soundMuted, musicVolume, soundVolume } = this.setting;
    Object.assign(sounds, { musicMuted, soundMuted, musicVolume, soundVolume });
  }

  private change(fields: Partial<SettingVO>) {
    Object.assign(this.setting, fields);
    Object.assign(sounds, fields);
    this.setting.save();
  }

  get musicMuted(): boolean {
    return this.setting.musicMuted;
  }

  set musicMuted(musicMuted: boolean) {
    this.change({ musicMuted });
  }

  get soundMuted(): boolean {
    return this.setting.soundMuted;
  }

  set soundMuted(soundMuted: boolean) {
    this.change({ soundMuted });
  }

  get musicVolume(): number {
    return this.setting.musicVolume;
  }

  set musicVolume(musicVolume: number) {
    this.change({ musicVolume });
  }

  get soundVolume(): number {
    return this.setting.soundVolume;
  }

  set soundVolume(soundVolume: number) {
    this.change({ soundVolume });
  }

  clear() {}
}
