import { ExtensionType, extensions, type WebGLRenderer } from 'pixi.js';

let times = 0;

/** How often the graphics card has begun empty; what was painted there before the last time is gone. */
export function emptiedTimes(): number {
  return times;
}

/** Phones take everything from the card when memory is short or the app was away; PixiJS starts again, but for this. */
export class EmptiedCard {
  static readonly extension = { type: [ExtensionType.WebGLSystem], name: 'emptiedCard' };

  constructor(private readonly renderer: WebGLRenderer) {}

  contextChange(): void {
    times++;
    // Of the units that hold a picture each it forgets 16, and many a phone has more.
    this.renderer.texture.resetState();
  }

  destroy(): void {}
}

extensions.add(EmptiedCard);
