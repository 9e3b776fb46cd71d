// The drawing helpers of the interface's art are ours too; one place to find them.
export { type Picture, writeAtlas } from '../art/atlas';
export * from '../art/drawing';
export * from '../art/emoji';
