import type { Feature } from '#frame/Feature';
import './bodies';
import { LoginCmd } from './LoginCmd';

/** From the page's start into the game, and back. */
export const chainFeature: Feature = { commands: [LoginCmd] };
