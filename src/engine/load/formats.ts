/** What the files hold that the engine reads. Lengths are design pixels, times are milliseconds, angles are degrees. */

/** `res/atlas/x.atlas`: where pictures lie in one big image. The keys are the paths by which pictures are asked for. */
export interface AtlasFile {
  /** The big image, beside the atlas file. */
  image: string;
  /** Image pixels for one design pixel. */
  resolution: number;
  frames: Record<string, AtlasFrame>;
}

/** Numbers in image pixels, but `slice`, which is in design pixels. */
export interface AtlasFrame {
  x: number;
  y: number;
  width: number;
  height: number;
  /** The picture's full size and the place of the frame in it, when empty edges were cut off. */
  full?: [width: number, height: number];
  offset?: [x: number, y: number];
  /** The edges that keep their size when the picture is stretched. */
  slice?: Slice;
}

export type Slice = [left: number, top: number, right: number, bottom: number];

/** `fileconfig.json`: atlas path -> the pictures in it. */
export type AtlasTable = Record<string, string[]>;

/** `version.json`: file path -> the name under which its present version is served. */
export type VersionTable = Record<string, string>;

/** `next.json`: what a newcomer needs after the login screen, the most urgent first. */
export interface NextFiles {
  island: string[];
  later: string[];
  /** What the short ones of these files say: each by itself would take as long as a picture. */
  texts: Record<string, string>;
}

/** `spine/x.sk`: a cut-out figure of bones, pictures that hang on them, and animations. */
export interface SkeletonFile {
  /** Atlases that hold the pictures. */
  atlases: string[];
  /** The figure's box around its origin (the feet): hit tests and layout use it. */
  bounds: { x: number; y: number; width: number; height: number };
  /** Parents stand before their children. */
  bones: BoneData[];
  /** In drawing order, the rearmost first. */
  slots: SlotData[];
  /** In the order by which they are played by number. */
  animations: AnimationData[];
}

export interface BoneData {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface SlotData {
  name: string;
  bone: string;
  /** Empty: nothing to see until an animation or the game puts a picture there. */
  image: string;
  x?: number;
  y?: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
  /** The point of the picture that lies on (x, y), 0 to 1; the middle if left out. */
  anchorX?: number;
  anchorY?: number;
  alpha?: number;
  blendMode?: 'normal' | 'add';
}

export interface AnimationData {
  name: string;
  duration: number;
  /** By bone. Angles and shifts are added to the bone's rest pose, scales multiply it. */
  bones?: Record<string, Partial<Record<'x' | 'y' | 'angle' | 'scaleX' | 'scaleY', Key[]>>>;
  /** By slot. `image` changes at once when its time comes. */
  slots?: Record<string, { alpha?: Key[]; image?: [time: number, image: string][] }>;
  /** Announced when the time is passed. */
  events?: [time: number, name: string][];
}

/** Between two keys the value runs softly, or as the first of them says. */
export type Key = [time: number, value: number, ease?: 'linear' | 'hold' | 'in' | 'out' | 'soft'];

/** `ani/x.ani`: pictures shown one after another. */
export interface FrameAnimationFile {
  atlases: string[];
  /** Time that each picture stands. */
  interval: number;
  actions: Record<string, string[]>;
}

/** One node of a scene description. */
export interface NodeDescription {
  type: string;
  /** The field of the view that holds this node. */
  var?: string;
  /** A registered class, by its path, in place of the type's own. */
  class?: string;
  props?: Record<string, unknown>;
  scripts?: { class: string; props?: Record<string, unknown> }[];
  children?: NodeDescription[];
}

/** `preui.json` and `ui.json`: scene path -> root node. */
export type SceneFile = Record<string, NodeDescription>;
