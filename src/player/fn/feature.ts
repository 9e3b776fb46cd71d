import type { Feature } from '#frame/Feature';
import { FnProxy } from './FnProxy';
import { JumpCmd } from './JumpCmd';

export const fnFeature: Feature = { proxies: [FnProxy], commands: [JumpCmd] };
