/*
 * Covers the board between two levels with a background and a moving arrow. The tap that closes it
 * comes from the base class, and the closing event lets the next level start.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { MiniGameCover } from './MiniGameCover';

/** Shown when the player has won a level and another one follows. */
export class MiniGameNextLevelView extends MiniGameCover {
  private gArrow: Image;

  constructor() {
    super(EventName.MINI_GAME_NEXT_LEVEL_VIEW_CLOSE);
  }

  protected override configUI(): void {
    super.configUI();
    this.addBackground();
    this.gArrow = this.addChild(new Image('miniGame_json.next_arrow_png'));
    this.gArrow.position.set(330, 812);
  }

  override active(): void {
    super.active();
    // The arrow slides from x 330 to 370 within a second, again and again.
    tween(this.gArrow, { loop: true }).to({ x: 370 }, 1000, ease.quint.out);
  }

  override deActive(): void {
    super.deActive();
    // A looping tween has no end of its own.
    stopTweens(this.gArrow);
  }
}
