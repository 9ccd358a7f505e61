import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';

class Layers {
  readonly effect = new Layer();
  readonly flyText = new Layer();
  readonly story = new Layer();
  readonly banner = new Layer();
}

/** The layers on which the actions draw. */
export class FightLayerManager {
  /**
   * Lies above the units and has their coordinates. Effects that still play here are removed at the end of the fight.
   */
  static get effectLayer(): Container {
    return single(Layers).effect;
  }

  /** Lies above the effects and has the same coordinates. */
  static get flyTextLayer(): Container {
    return single(Layers).flyText;
  }

  /** Lies above the field and its widgets, but below the buttons, so that a battle can be skipped during a dialogue. */
  static get storyLayer(): Container {
    return single(Layers).story;
  }

  /** Lies above the field and its widgets, and has the coordinates of the screen. It takes no touches. */
  static get bannerLayer(): Container {
    return single(Layers).banner;
  }
}
