/*
 * Carries the altar's three undo operations between client events and the server. A choice
 * requests a preview and a confirmation requests the undo itself; both requests carry a kind, and
 * the answers are turned back into separate events by that kind. The returned items of an undo are
 * stored in HeroAltarManager before the event goes out, because the event has no payload and its
 * listeners read the items from there.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { HeroAltarManager } from './HeroAltarManager';
import {
  AltarKind,
  altarItemsOf,
  C_HERO_ALTAR_PREVIEW,
  C_HERO_ALTAR_UNDO,
  M_HERO_ALTAR_PREVIEW,
  M_HERO_ALTAR_UNDO,
} from './messages';

const { REBIRTH, HERO_ROLLBACK, CARD_ROLLBACK } = AltarKind;

export class HeroAltarController extends Controller {
  override listNotification(): void {
    for (const [kind, chosen, confirmed] of [
      [REBIRTH, EventName.HERO_REBIRTH_SELECT_HERO, EventName.HERO_REBIRTH],
      [HERO_ROLLBACK, EventName.HERO_ROLLBACK_SELECT_HERO, EventName.HERO_ROLLBACK],
      [CARD_ROLLBACK, EventName.HERO_CARD_ROLLBACK_SELECT_HERO, EventName.HERO_CARD_ROLLBACK],
    ] as const) {
      // The id is a hero's for the first two kinds and a bag item's for the third, so it means
      // nothing to the receiver without the kind.
      this.addEventListener(chosen, ({ data: id }) => this.socket.request(C_HERO_ALTAR_PREVIEW, { kind, id }));
      this.addEventListener(confirmed, ({ data: id }) =>
        attempt(C_HERO_ALTAR_UNDO, { kind, id }).until(M_HERO_ALTAR_UNDO),
      );
    }
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_ALTAR_PREVIEW, this.onPreview, this);
    this.socket.addMsgListener(M_HERO_ALTAR_UNDO, this.onUndone, this);
  }

  /**
   * The id is passed on with the items so that a listener can drop a preview for something that is
   * no longer chosen.
   */
  private onPreview({ kind: { value: kind }, id, itemList }: M_HERO_ALTAR_PREVIEW): void {
    if (kind === REBIRTH) this.dispatcherEvent(EventName.HERO_REBIRTH_PREVIEW_MSG, { heroId: id, itemList });
    else if (kind === HERO_ROLLBACK)
      this.dispatcherEvent(EventName.HERO_ROLLBACK_PREVIEW_MSG, { heroId: id, itemList });
    else this.dispatcherEvent(EventName.HERO_CARD_ROLLBACK_PREVIEW_MSG, { itemId: id, itemList });
  }

  private onUndone({ kind: { value: kind }, itemList }: M_HERO_ALTAR_UNDO): void {
    const altar = HeroAltarManager.getInstance();
    if (kind === REBIRTH) {
      altar.rebirthItemList = altarItemsOf(itemList);
      this.dispatcherEvent(EventName.HERO_REBIRTH_MSG);
    } else if (kind === HERO_ROLLBACK) {
      altar.rollbackItemList = altarItemsOf(itemList);
      this.dispatcherEvent(EventName.HERO_ROLLBACK_MSG);
    } else {
      altar.rollbackItemList2 = altarItemsOf(itemList);
      this.dispatcherEvent(EventName.HERO_CARD_ROLLBACK_MSG);
    }
  }
}
