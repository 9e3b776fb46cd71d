import { EPersonalityType } from '#frame/enums/shared';
import type { net } from '#protocol';

/** The field of a player's record that a kind of looks is worn in. */
export const wornIn: Partial<Record<EPersonalityType, keyof net.CmdPersonalityVO>> = {
  [EPersonalityType.Avatar]: 'avatarRefId',
  [EPersonalityType.AvatarFrame]: 'avatarFrameRefId',
  [EPersonalityType.Title]: 'title',
};
