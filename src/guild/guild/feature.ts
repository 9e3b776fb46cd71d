import type { Feature } from '#frame/Feature';
import { GuildProxy } from './GuildProxy';

export const guildFeature: Feature = { proxies: [GuildProxy] };
