import { ColorUtil } from '#core/color/ColorUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';

const PULSES = 5;
const HALF_PULSE = 500;
const FAINT = 0.2;
const BRIGHT = 0.8;

/** Draws attention to a building with a pulsing glow. */
export class ZhengbaBuildingHighlightComponet {
  /** A copy of the filter, since the main city uses the original, which mustn't change. */
  private readonly glow = { ...ColorUtil.BUILDIING_GLOW_FILTER, alpha: FAINT };
  private target: DisplayObject | null = null;

  play(target: DisplayObject | null, delay = 0): void {
    this.removeEffect();
    if (!target) return;
    this.target = target;
    this.glow.alpha = FAINT;
    target.filters = [this.glow];
    const pulse = tween(this.glow);
    if (delay > HALF_PULSE) pulse.wait(delay);
    for (let done = 0; done < PULSES; done++) pulse.to({ alpha: BRIGHT }, HALF_PULSE).to({ alpha: FAINT }, HALF_PULSE);
    pulse.call(this.removeEffect, this);
  }

  removeEffect(): void {
    stopTweens(this.glow);
    if (this.target) this.target.filters = null;
    this.target = null;
  }
}
