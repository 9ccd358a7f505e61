/*
 * Takes a new name for the camp, checks it and sends it for gold. Each time the window becomes
 * active, it starts with an empty input and the current price. The button leads to confirm, which
 * stops at the first problem, and only a name that passes everything reaches rename. The window
 * then closes once M_MERGE_CAMP_INFO arrives.
 */
import { StringRegFilterUtil } from '#core/filter/StringRegFilterUtil';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { fillWithInput } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { C_CHANGE_CAMP_NAME, M_MERGE_CAMP_INFO } from '../nation/messages';

const TITLE = 114;
const TEXT_EMPTY = 59077;
const TEXT_SAME = 59078;
const TEXT_ILLEGAL = 59079;
const TEXT_RENAMED = 7604007;
/**
 * The input gets this as its limit, so confirm doesn't check the length again.
 */
const MOST_CHARS = 4;

/** The window in which the king of a merged server's camp gives the camp a name. */
export class CampRenamePanel extends PopPanel {
  gInputPlace: Group;
  gCost: PropGrid;
  gBtnOk: SimpleButton;
  private gTxtName: TextInput;

  constructor() {
    super('skins.campRenamePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gTxtName = fillWithInput(this.gInputPlace, 24, MOST_CHARS);
    this.gTxtName.prompt = LanguageUtil.getLanguage(TEXT_EMPTY);
    this.onTap(this.gBtnOk, this.confirm);
  }

  override active(): void {
    super.active();
    this.gTxtName.text = '';
    this.gCost.setData(MoneyId.GOLD_COIN, CountryManager.getInstance().campRenameGold);
  }

  private confirm(): void {
    const country = CountryManager.getInstance();
    const name = this.gTxtName.text;
    // An empty name has to be caught first. A true result of checkName means that the name is not
    // allowed. Payment comes last, so a name that can't be used never leads to a question of
    // money; if canPay returns false, nothing is sent and the window stays open.
    if (!name) Message.say(TEXT_EMPTY);
    else if (name === country.getCampName()) Message.say(TEXT_SAME);
    else if (StringRegFilterUtil.checkName(name)) Message.say(TEXT_ILLEGAL);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: country.campRenameGold }])) this.rename(name);
  }

  private rename(name: string): void {
    // The success message belongs to the closing, so it doesn't appear merely because the request
    // was sent.
    this.closeAfter(attempt(C_CHANGE_CAMP_NAME, { name }).until(M_MERGE_CAMP_INFO), () => Message.say(TEXT_RENAMED));
  }
}
