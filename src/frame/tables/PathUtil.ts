import { EQualityAni } from '../enums/client';
import { isNative } from '../settings/ClientConst';

/** Where files of each kind lie. */
export class PathUtil {
  static readonly TIPS_BG_2 = 'single/uncompression/zjm_23.png';

  static getMapPath = (name: string) => `res/map/${name}.json`;
  static getMusicPath = (name: string) => `res/music/${name}.mp3`;
  static getSoundPath = (name: string) => `res/sound/${name}.${isNative ? 'ogg' : 'mp3'}`;
  static getAniFile = (name: string) => `ani/${name}.ani`;
  static getAniAtlas = (name: string) => `res/atlas/ani/${name}.atlas`;
  static getAtlas = (name: string) => `res/atlas/${name}.atlas`;
  static getGeneralQuality = (quality: number) => `ui/itemBox/jsk_0${quality + 1}.png`;
  static getGeneralType = (type: number) => `ui/gg/gg_05_0${type}.png`;
  static getEquipAttrQuality = (quality: number) => `ui/jgg/jgg_14_0${quality}.png`;
  static getLootIcon = (id: number) => `icon/loot/${id}.png`;

  static getQualityAni(quality: number, kind: EQualityAni): string {
    if (kind === EQualityAni.Common) return `quality_${quality}`;
    return kind === EQualityAni.Rare ? `quality_rare${quality}` : '';
  }
}
