/*
 * Draws one slot in one of three ways: empty, holding a sealed ticket, or holding an open one with
 * its number. `setData` sets every part anew, so a slot can be reused.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { TicketState } from './messages';
import type { DivineTicketVo } from './records';

const TEXT_SEALED = 996412;

/** A slot for a ticket. */
export class DivineTicketItem extends BaseContainer {
  gImgBg1: Image;
  gImgBg2: Image;
  gTxt1: Label;
  gTxtNum: Label;
  private gTicket?: DivineTicketVo;

  constructor() {
    super('skins.divineTicketItem');
  }

  get data(): DivineTicketVo | undefined {
    return this.gTicket;
  }

  setData(ticket?: DivineTicketVo): void {
    this.gTicket = ticket;
    // A missing ticket counts as an empty slot.
    const { state, num } = ticket ?? { state: TicketState.EMPTY, num: 0 };
    const isEmpty = state === TicketState.EMPTY;
    for (const part of [this.gImgBg1, this.gTxt1]) part.visible = isEmpty;
    for (const part of [this.gImgBg2, this.gTxtNum]) part.visible = !isEmpty;
    // An empty slot gets the sealed text too, but its label is hidden by then.
    this.gTxtNum.text = state === TicketState.OPEN ? `${num}` : LanguageUtil.getLanguage(TEXT_SEALED);
  }
}
