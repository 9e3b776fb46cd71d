import { joinCast } from '#combat/joinCast';
import type { FeatureViews } from '#frame/Feature';
import { cast } from '#world/cast';
import { LayoutScript } from './LayoutScript';
import { showFights } from './showFights';
import { TransAni } from './TransAni';

/** Sprites come with the chunk that draws them: before it the world is empty. */
joinCast();
showFights();
cast.outAni = TransAni.outAni;
cast.enterAni = TransAni.enterAni;

export default { classes: { 'view/map/LayoutScript': LayoutScript } } satisfies FeatureViews;
