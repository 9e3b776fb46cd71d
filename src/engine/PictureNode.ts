import { Bounds, Texture } from 'pixi.js';
import { DrawnNode } from './DrawnNode';

/**
 * A node that draws a picture by itself. Pictures are most of what a screen consists of, and a sprite
 * inside each would double the tree. The public fields are those by which pixi's sprite pipe knows a sprite.
 */
export abstract class PictureNode extends DrawnNode {
  _texture: Texture = Texture.EMPTY;
  /** By the renderer's number. */
  _gpuData: { destroy(): void }[] | null = null;
  _roundPixels = 0;
  /** Where the texture's pixels lie in the node; its empty edges were cut off. */
  visualBounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  /** Stretches a texture over the given size; null draws nothing. */
  protected drawTexture(texture: Texture | null, width = 0, height = 0) {
    if (!!texture !== !!this.renderPipeId) {
      this.renderPipeId = texture ? 'sprite' : '';
      this.tellStructure();
    }
    this._texture = texture ?? Texture.EMPTY;
    if (!texture) return;
    this._gpuData ??= [];
    const { orig, trim } = texture;
    const { x, y, width: wide, height: high } = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    const scaleX = width / orig.width || 0;
    const scaleY = height / orig.height || 0;
    const { visualBounds } = this;
    visualBounds.minX = x * scaleX;
    visualBounds.minY = y * scaleY;
    visualBounds.maxX = (x + wide) * scaleX;
    visualBounds.maxY = (y + high) * scaleY;
    this.tellView();
  }

  private tellStructure() {
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  get bounds(): Bounds {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    return new Bounds(minX, minY, maxX, maxY);
  }

  protected override onDestroy() {
    this._gpuData?.forEach(data => void data.destroy());
    this._gpuData = null;
  }
}
