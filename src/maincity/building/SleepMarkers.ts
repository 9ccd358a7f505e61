/*
 * Keeps three looping pictures as children while playing is on; the children themselves are the
 * state, and switching off removes them and stops their tweens.
 */
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { MARK_SCALE } from './markScale';

const COUNT = 3;
const RISE_TIME = 1600;
const FADE_TIME = 300;

/** The signs for sleep ("z") that rise from a building with nothing to do. */
export class SleepMarkers extends Container {
  constructor() {
    super();
    this.scale.set(MARK_SCALE, MARK_SCALE);
  }

  get playing(): boolean {
    return this.numChildren > 0;
  }

  set playing(on: boolean) {
    if (on === this.playing) return;
    for (const marker of this.removeChildren()) stopTweens(marker);
    for (let i = 0; on && i < COUNT; i++) {
      const marker = this.addChild(new Image('skin_icon_json.skin_icon_56_png'));
      marker.angle = -22;
      marker.scale.set(0, 0);
      // The starts lie a third of the 1900 ms loop apart, at 0, about 633 and about 1267 ms, which
      // keeps the markers evenly spaced. Zero scale hides each until then.
      tween(marker)
        .wait((i * (RISE_TIME + FADE_TIME)) / COUNT)
        .call(rise, null, marker);
    }
  }
}

function rise(marker: Image): void {
  tween(marker, { loop: true }).to({ x: 45, y: -25, scaleX: 1, scaleY: 1 }, RISE_TIME).to({ alpha: 0 }, FADE_TIME);
}
