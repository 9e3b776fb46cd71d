import { talentNode } from '../../../kit';

/** A leaf: one talent. */
export default () => talentNode('ui/talent/hp.png', 112, 46);
