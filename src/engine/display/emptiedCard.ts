import { ExtensionType, extensions, type WebGLRenderer } from 'pixi.js';

let times = 0;

/** How often the graphics card has lost its content. Everything that was drawn there before is gone. */
export function emptiedTimes(): number {
  return times;
}

/**
 * Runs when the graphics card was emptied. Phones do this when they need memory or while the app is in the background.
 * PixiJS restores most things itself, but not what is done here.
 */
export class EmptiedCard {
  static readonly extension = { type: [ExtensionType.WebGLSystem], name: 'emptiedCard' };

  constructor(private readonly renderer: WebGLRenderer) {}

  contextChange(): void {
    times++;
    // PixiJS resets only 16 texture units, and many phones have more. This resets all of them.
    this.renderer.texture.resetState();
  }

  destroy(): void {}
}

extensions.add(EmptiedCard);
