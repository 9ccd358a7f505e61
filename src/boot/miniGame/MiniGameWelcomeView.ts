/*
 * Shows the rules on a half-transparent dark layer, and its closing event starts the first level.
 */
import { EventName } from '#core/bus/EventName';
import { UIManager } from '#ui/widget/UIManager';
import { MiniGameCover } from './MiniGameCover';

/** The view with the rules. */
export class MiniGameWelcomeView extends MiniGameCover {
  constructor() {
    super(EventName.MINI_GAME_START);
  }

  protected override configUI(): void {
    // Comes first because it sets the size that the dark layer takes.
    super.configUI();
    this.addChild(UIManager.creatBlackBg(null, this.width, this.height, 0.5));
    this.addPicture('desc', -50);
  }
}
