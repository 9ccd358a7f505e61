import { EventName } from '#core/bus/EventName';
import { MiniGameCover } from './MiniGameCover';

/** Shown when the player has won all levels. */
export class MiniGameClearanceView extends MiniGameCover {
  constructor() {
    super(EventName.MINI_GAME_CLEARANCE_VIEW_CLOSE);
  }

  protected override configUI(): void {
    super.configUI();
    this.addBackground();
    this.addPicture('clearance');
  }
}
