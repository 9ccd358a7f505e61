import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';

/**
 * Turns a claimed task's card around. `draw` is called halfway, when the card can't be seen, and draws the next task.
 */
export function flip(card: Group, glow: DisplayObject, halfTime: number, draw: () => void, done?: () => void): void {
  endFlip(card, glow);
  card.touchChildren = false;
  glow.visible = true;
  tween(card.scale)
    .to({ y: 0 }, halfTime, ease.circ.in)
    .call(draw)
    .to({ y: 1 }, halfTime, ease.circ.out)
    .call(() => {
      endFlip(card, glow);
      done?.();
    });
}

export function endFlip(card: Group, glow: DisplayObject): void {
  stopTweens(card.scale);
  card.scale.y = 1;
  card.touchChildren = true;
  glow.visible = false;
}
