import type { Feature } from '#frame/Feature';

export const combatFeature: Feature = { views: async () => (await import('#view/battle/views')).default };
