import type { FeatureViews } from '#frame/Feature';
import { ChatMain } from './ChatMain';
import { ChatNotReadScript } from './ChatNotReadScript';

export default {
  windows: [ChatMain],
  classes: { 'view/chat/ChatNotReadScript': ChatNotReadScript },
} satisfies FeatureViews;
