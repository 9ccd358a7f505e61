import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';

/** Draws apart from the rest, and keeps the layout above it out of what happens in it. */
export class FightLayer extends Container {
  constructor() {
    super();
    this.isRenderGroup = true;
  }

  override childSizeChanged(): void {}
}

class Layers {
  readonly effect = new FightLayer();
  readonly flyText = new FightLayer();
  readonly banner = new FightLayer();
}

/** Where the actions draw. */
export class FightLayerManager {
  /** Over the units, in their coordinates. Effects that still play there end with the fight. */
  static get effectLayer(): Container {
    return single(Layers).effect;
  }

  /** Over the effects, in the same coordinates. */
  static get flyTextLayer(): Container {
    return single(Layers).flyText;
  }

  /** Over the field and its widgets, in the coordinates of the screen. It takes no touches. */
  static get bannerLayer(): Container {
    return single(Layers).banner;
  }
}
