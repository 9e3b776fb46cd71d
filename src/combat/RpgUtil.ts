import * as damage from './rules/damage';
import * as geometry from './rules/geometry';
import * as opponents from './rules/opponents';
import * as places from './rules/places';
import * as strokes from './rules/strokes';
import * as targets from './rules/targets';

/** The rules of fights under one name, for whoever is not a fighter himself. They lie in `rules`, by topic. */
export const RpgUtil = { ...geometry, ...places, ...opponents, ...targets, ...damage, ...strokes };
