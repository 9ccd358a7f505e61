/*
 * Shows what a divination gave and hands its ticket over to the page. `showPanel` remembers the
 * cell that holds the ticket; the button then plays an effect on it, closes the window and sends
 * the place from which the ticket flies.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PARAM_TICKET } from './params';

const EFFECT_BURST = 1513;
const MIDDLE = { x: 56, y: 55 };

/** The awards of a divination. When the window closes, the ticket flies from it to its slot on the page. */
export class DivineAwardPanel extends PopPanel {
  gTopBg: Image;
  gGroupItem: PropRow;
  gBtnSure: SimpleButton;
  private gTicketCell: PropGrid | null;
  private gEffect: Effect | null;

  constructor() {
    super('skins.divineAwardPanel', Frame.BARE);
    this.gTicketCell = null;
    this.gEffect = null;
    this.gTopBg.loadByURL(UrlManager.getDivineAwardBg());
    this.onTap(this.gBtnSure, this.takeTicket);
    Effect.preLoadEffect(EFFECT_BURST);
  }

  showPanel(list: readonly PropLike[]): void {
    this.open();
    // Drops the cell of the previous showing before the row is filled, as the callback sets it
    // only if a ticket is in the list.
    this.gTicketCell = null;
    this.gGroupItem.show(list, (cell) => {
      if (cell.propVo?.tid === param(PARAM_TICKET)) this.gTicketCell = cell;
    });
  }

  override deActive(): void {
    super.deActive();
    this.gEffect?.reset();
    this.gEffect = null;
  }

  private takeTicket(): void {
    const cell = this.gTicketCell;
    // The effect also marks that the button was pressed, so a second tap does nothing. `deActive`
    // clears it for the next showing.
    if (this.gEffect) return;
    if (!cell) {
      this.close();
      return;
    }
    this.gEffect = Effect.createEffect(EFFECT_BURST);
    this.gEffect.showEffect(MIDDLE.x, MIDDLE.y, cell, -1, () => {
      // Measured before the window closes, while the cell is still in its place on the screen.
      const start = cell.toGlobal(MIDDLE);
      this.gTicketCell = null;
      this.close();
      this.appDispatcher(EventName.DIVINE_TICKET_FLY, start);
    });
  }
}
