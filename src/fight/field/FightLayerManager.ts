import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';

class Layers {
  readonly effect = new Layer();
  readonly flyText = new Layer();
  readonly story = new Layer();
  readonly banner = new Layer();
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

  /** Over the field and its widgets, below the buttons: a battle can be skipped while its story is told. */
  static get storyLayer(): Container {
    return single(Layers).story;
  }

  /** Over the field and its widgets, in the coordinates of the screen. It takes no touches. */
  static get bannerLayer(): Container {
    return single(Layers).banner;
  }
}
