import { displays } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { joinCast } from '#combat/joinCast';
import type { FeatureViews } from '#frame/Feature';
import { cast } from '#world/cast';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { LayoutScript } from './LayoutScript';
import { TransAni } from './TransAni';

/** Sprites come with the chunk that draws them: before it the world is empty. */
joinCast();
displays.create = type => (type === ESpriteType.Monster ? new DisplayMonster() : new DisplayActor());
cast.outAni = TransAni.out;
cast.enterAni = TransAni.enter;

export default { classes: { 'view/map/LayoutScript': LayoutScript } } satisfies FeatureViews;
