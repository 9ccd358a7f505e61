import { Container } from './Container';

/** A part of the screen that is drawn separately. Changes of size within it don't cause a new layout outside of it. */
export class Layer extends Container {
  constructor() {
    super();
    this.isRenderGroup = true;
  }

  override childSizeChanged(): void {}
}
