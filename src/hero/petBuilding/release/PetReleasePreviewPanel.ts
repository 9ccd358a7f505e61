/*
 * Shows the total award for the chosen pets and releases them on confirmation. `showPanel` is the
 * way in: it stores the ids, fills the items and opens the window. `confirm` and `send` work with
 * the stored ids, with a further question in between if a valuable pet is among them.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetManager } from '../../pet/PetManager';
import { M_PET_RELEASE } from '../messages';
import { PetReleaseManager } from './PetReleaseManager';

const TITLE = 354;
/** The height of the names below the items. */
const NAMES = 32;
const TEXT_PRECIOUS = 14507;

/** Shows what the player gets for the pets that he wants to release. */
export class PetReleasePreviewPanel extends PopPanel {
  gScroller: Scroller;
  gGroupItems: Group;
  gItems: PropRow;
  gBtnCancel: SimpleButton;
  gBtnRelease: SimpleButton;
  private ids: readonly number[] = [];

  constructor() {
    super('skins.petReleasePreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.fitTo(this.gScroller, NAMES);
    this.onTap(this.gBtnCancel, () => this.close());
    this.onTap(this.gBtnRelease, this.confirm);
  }

  showPanel(ids: readonly number[]): void {
    // With no pets chosen, the window isn't opened and the previous ids stay as they were.
    if (!ids.length) return;
    this.ids = ids;
    this.gItems.show(PetReleaseManager.getInstance().getPreviewPropVoList(ids));
    this.gGroupItems.scrollV = 0;
    this.open();
  }

  private confirm(): void {
    // One orange pet or better is enough for the question. A pet that the manager no longer knows
    // counts as quality 0 and doesn't trigger it.
    const isPrecious = (id: number) => (PetManager.getInstance().getPetVo(id)?.quality ?? 0) >= ColorType.ORANGE;
    // `send` is passed without being bound, so `this` goes along as a separate argument.
    if (this.ids.some(isPrecious)) AlertII.ask(LanguageUtil.getLanguage(TEXT_PRECIOUS), this.send, this);
    else this.send();
  }

  private send(): void {
    // Closing is tied to the reply to the release, not to the tap.
    this.closeAfter(attempt(EventName.SEND_PET_RELEASE, this.ids).until(M_PET_RELEASE));
  }
}
