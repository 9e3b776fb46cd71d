import { talentNode } from '../../../kit';

/** A blossom beside the branch. Its arrow hangs lower than that of a leaf. */
export default () => talentNode('ui/talent/blossom.png', 128, 56);
