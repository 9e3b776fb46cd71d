/*
 * Loads the GM views only when `views` is called.
 */
import type { Feature } from '#frame/Feature';

export const gmFeature: Feature = { views: async () => (await import('#view/gm/views')).default };
