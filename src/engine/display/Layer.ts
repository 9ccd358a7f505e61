import { Container } from './Container';

/** Draws apart from the rest, and keeps the layout above it out of what happens in it. */
export class Layer extends Container {
  constructor() {
    super();
    this.isRenderGroup = true;
  }

  override childSizeChanged(): void {}
}
