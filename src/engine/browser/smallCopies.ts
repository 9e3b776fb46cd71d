/** Drawn at this share of its size or less, a picture comes from its copy of half the size. */
const small = 0.6;

/** Where neighbours meet in the middle of a pixel, both go to the same side. */
const noise = 0.01;

const copies = new WeakMap<ImageBitmap, HTMLCanvasElement>();

/**
 * Pictures are made for sharp screens. On others a canvas without a graphics card reads four times the pixels it needs;
 * from copies of half the size, as graphics cards keep them, a crowded scene is drawn in three quarters of the time.
 */
export function drawFromSmallCopies(context: CanvasRenderingContext2D) {
  const setTransform = context.setTransform.bind(context) as (...matrix: number[]) => void;
  const drawImage = context.drawImage.bind(context) as (image: CanvasImageSource, ...places: number[]) => void;
  let scale = 1;
  let matrix: number[] = [];
  /** Neighbours meet on whole pixels: else some browsers leave a hair between them. */
  const snap = ([x, y, width, height]: number[]) => {
    const [a, b, c, d, e, f] = matrix;
    if (b || c || !a || !d) return [x, y, width, height];
    const across = (at: number) => (Math.round(at * a + e - noise) - e) / a;
    const down = (at: number) => (Math.round(at * d + f - noise) - f) / d;
    return [across(x), down(y), across(x + width) - across(x), down(y + height) - down(y)];
  };
  Object.assign(context, {
    setTransform(...given: number[]) {
      matrix = given;
      scale = Math.max(Math.hypot(matrix[0], matrix[1]), Math.hypot(matrix[2], matrix[3]));
      setTransform(...matrix);
    },
    drawImage(image: CanvasImageSource, ...places: number[]) {
      const [x, y, width, height, ...exact] = places;
      const target = exact.length ? snap(exact) : exact;
      const isSmall =
        target.length && image instanceof ImageBitmap && (target[2] / width) * scale <= small && image.width > 1;
      if (isSmall) drawImage(halfOf(image), x / 2, y / 2, width / 2, height / 2, ...target);
      else if (target.length) drawImage(image, x, y, width, height, ...target);
      else drawImage(image, ...places);
    },
  });
}

function halfOf(image: ImageBitmap): HTMLCanvasElement {
  let copy = copies.get(image);
  if (copy) return copy;
  copy = document.createElement('canvas');
  copy.width = Math.ceil(image.width / 2);
  copy.height = Math.ceil(image.height / 2);
  const context = copy.getContext('2d', { willReadFrequently: true })!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, image.width / 2, image.height / 2);
  copies.set(image, copy);
  return copy;
}
