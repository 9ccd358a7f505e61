/*
 * Shows the nation's notice with the king's name, and lets a player with the right office edit it
 * in place. Whether the editor is visible is the only record of the mode, and one button both
 * starts editing and saves. A saved notice isn't shown directly: the text goes out as an event,
 * and the manager's update event then redraws the notice and closes the editor.
 */
import { EventName } from '#core/bus/EventName';
import { ChannelType } from '#core/const/ChannelType';
import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import type { TextInput } from '#engine/text/TextInput';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { fillWithInput } from '#ui/window/fillWith';
import { CountryManager } from '../nation/CountryManager';
import { KING } from '../nation/constants';

const TEXT_EDIT = 65527;
const TEXT_EMPTY = 1000106;
const TEXT_FORBIDDEN = 1000107;
const TEXT_SIGNED = 1000387;
const TEXT_NO_KING = 1000108;
const MOST_CHARS = 50;

/** The nation's notice. A player whose office allows it can edit it here. */
export class NoticeBoard extends BaseContainer {
  gNotice: Label;
  gKingName: Label;
  gBtnNotice: SimpleButton;
  gEditing: Group;
  gInputPlace: Group;
  private gInput: TextInput;

  constructor() {
    super('skins.countryNoticeBoard');
  }

  protected override configUI(): void {
    this.gInput = fillWithInput(this.gInputPlace, 23, MOST_CHARS, 'many');
    // The mode is read at each tap, so the same button edits first and saves next.
    this.onTap(this.gBtnNotice, () => (this.gEditing.visible ? this.save() : this.edit()));
  }

  override active(): void {
    super.active();
    const country = CountryManager.getInstance();
    this.listen(country, CountryManager.UPDATE_NOTICE_M, this.upDateContent);
    this.listen(country, CountryManager.UPDATE_OFFINFO, this.upDateKing);
    this.upDateContent();
    this.upDateKing();
  }

  private upDateContent(): void {
    this.gNotice.text = CountryManager.getInstance().getContent();
  }

  private upDateKing(): void {
    const country = CountryManager.getInstance();
    const king = country.getCurOfficeConfigVo(KING)?.playerName;
    // The right to write depends on the `setNotice` value of the player's office; without an
    // office it is false.
    const mayWrite = country.getSelfOfficeConfigVo()?.setNotice === 1;
    this.gKingName.htmlText = king
      ? LanguageUtil.getLanguage(TEXT_SIGNED, escapeMarkup(king))
      : LanguageUtil.getLanguage(TEXT_NO_KING);
    this.gKingName.visible = !!king && !mayWrite;
    this.gBtnNotice.visible = mayWrite;
    // Losing the right closes an open editor. A player who keeps it isn't interrupted when the
    // offices change.
    if (!mayWrite) this.setEditing(false);
  }

  /**
   * Notice and editor take turns, and the button's caption follows them. Change the mode only
   * through this method, or the three get out of step.
   */
  private setEditing(isEditing: boolean): void {
    this.gEditing.visible = isEditing;
    this.gNotice.visible = !isEditing;
    this.gBtnNotice.textId = isEditing ? TEXT_OK : TEXT_EDIT;
  }

  private edit(): void {
    // Editing starts from the manager's notice, so a text left over from an earlier attempt is
    // replaced.
    this.gInput.text = CountryManager.getInstance().getContent();
    this.setEditing(true);
  }

  private save(): void {
    // The text is sent only if it passes unchanged. Illegal characters are taken out and the rest
    // goes through the word filter; if the result differs from the input, the whole notice is
    // refused and not silently corrected. A single illegal character is enough, as the result is
    // then shorter. Spreading the text splits it by code points, so a character made of two UTF-16
    // units is tested as one.
    const { text } = this.gInput;
    if (!text) {
      Message.say(TEXT_EMPTY);
    } else if (FilterDirtyUtil.filterDirty([...text].filter(ChannelType.isLegal).join('')) !== text) {
      Message.say(TEXT_FORBIDDEN);
      // The editor stays open, but the refused text is gone and has to be written anew.
      this.gInput.text = '';
    } else {
      // If the server refuses the notice, the editor stays open with the text.
      attempt(EventName.UPDATE_NOTICE, text)
        .until(CountryManager.getInstance(), CountryManager.UPDATE_NOTICE_M)
        .done(() => this.setEditing(false));
    }
  }
}
