import type { Feature } from '#frame/Feature';
import { NoticeProxy } from './NoticeProxy';

export const noticeFeature: Feature = { proxies: [NoticeProxy] };
