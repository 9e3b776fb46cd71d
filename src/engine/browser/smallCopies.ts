/** Drawn at this share of its size or less, a picture comes from its copy of half the size. */
const small = 0.6;

const copies = new WeakMap<ImageBitmap, HTMLCanvasElement>();

/**
 * Pictures are made for sharp screens. On others a canvas without a graphics card reads four times the pixels it needs;
 * from copies of half the size, as graphics cards keep them, a crowded scene is drawn in three quarters of the time.
 */
export function drawFromSmallCopies(context: CanvasRenderingContext2D) {
  const setTransform = context.setTransform.bind(context) as (...matrix: number[]) => void;
  const drawImage = context.drawImage.bind(context) as (image: CanvasImageSource, ...places: number[]) => void;
  let scale = 1;
  Object.assign(context, {
    setTransform(...matrix: number[]) {
      scale = Math.max(Math.hypot(matrix[0], matrix[1]), Math.hypot(matrix[2], matrix[3]));
      setTransform(...matrix);
    },
    drawImage(image: CanvasImageSource, ...places: number[]) {
      const [x, y, width, height, ...target] = places;
      const isSmall =
        target.length && image instanceof ImageBitmap && (target[2] / width) * scale <= small && image.width > 1;
      if (isSmall) drawImage(halfOf(image), x / 2, y / 2, width / 2, height / 2, ...target);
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
