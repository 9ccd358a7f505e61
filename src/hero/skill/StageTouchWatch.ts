/*
 * Listens on the stage while `watching` is true and decides by the target of each touch whether
 * the tips should go. Touches on their other children, such as a label, are ignored.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';

interface Tip extends DisplayObject {
  readonly gTipsBg: DisplayObject;
  readonly gBgMask?: DisplayObject;
}

/** Calls `onTouched` when a touch begins outside of the tips or on their empty background. */
export class StageTouchWatch {
  constructor(
    private readonly tip: Tip,
    private readonly onTouched: () => void,
  ) {}

  set watching(value: boolean) {
    const { stage } = LayerManager;
    // Removing first keeps a single listener when `watching` is set to true twice.
    stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouch, this);
    if (value) stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouch, this);
  }

  private onTouch({ target }: EngineTouchEvent): void {
    const { tip } = this;
    if (target === tip || target === tip.gTipsBg || target === tip.gBgMask || !tip.contains(target)) this.onTouched();
  }
}
