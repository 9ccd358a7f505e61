/*
 * Lets the player type or draw a name and pays for it with a rename card from the bag. A tap on OK
 * runs the name through objectionTo, then looks at the number of cards, and then either dispatches
 * SEND_RENAME or leads to the shop. Sending does not close the panel; RenameController does so
 * when the answer has come.
 */
import { RandomName } from '#boot/login/RandomName';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { PropShopType } from '#core/const/PropShopType';
import { StringRegFilterUtil } from '#core/filter/StringRegFilterUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { RenameConst } from './messages';

const TEXT_ENTER_NAME = 59077;
const TEXT_SAME_NAME = 59078;
const TEXT_BAD_NAME = 59079;
const TEXT_NO_CARD = 59080;
const NAME_LENGTH = 6;

/**
 * Asked anew on each call, so that the label and confirm use the bag's present count and not a
 * stored one.
 */
const cards = () => BagManager.getInstance().getPropCountByTid(RenameConst.RENAME_ITEM_ID);

/** The id of the text that says what is wrong with the name; 0 if it is allowed. */
function objectionTo(name: string): number {
  // The empty name comes first so that it gets its own text. A truthy result of checkName means
  // that the name is not allowed.
  if (!name) return TEXT_ENTER_NAME;
  if (name === RoleManager.selfPlayerVo.name) return TEXT_SAME_NAME;
  return StringRegFilterUtil.checkName(name) ? TEXT_BAD_NAME : 0;
}

export class RenamePanel extends PopPanel {
  gField: Group;
  gCard: PropGrid;
  gTxtCount: Label;
  gBtnRandom: SimpleButton;
  gBtnOk: SimpleButton;
  private gInput: TextInput;

  constructor() {
    super('skins.renamePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(114);
  }

  protected override configUI(): void {
    const prompt = LanguageUtil.getLanguage(TEXT_ENTER_NAME);
    this.gInput = addInput(this.gField, { maxChars: NAME_LENGTH, prompt, textAlign: 'center' });
    this.onTap(this.gBtnRandom, () => {
      // The sex is read at the tap, so a draw after a change of sex uses the new one.
      this.gInput.text = RandomName.getRandomName(RoleManager.selfPlayerVo.sex);
    });
    this.onTap(this.gBtnOk, this.confirm);
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showCount);
    this.gInput.text = '';
    this.gCard.setData(RenameConst.RENAME_ITEM_ID, 1);
    this.showCount();
  }

  private showCount(): void {
    // Without a card this gives 0/1 in red, with three cards 3/1 in green.
    this.gTxtCount.htmlText = HtmlUtil.color(`${cards()}/1`, cards() ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  }

  private confirm(): void {
    const name = this.gInput.text;
    const objection = objectionTo(name);
    // The name is checked before the cards, so that nobody is sent to the shop for a name that is
    // refused anyway.
    if (objection) Message.say(objection);
    else if (cards()) this.appDispatcher(EventName.SEND_RENAME, name);
    else {
      Message.say(TEXT_NO_CARD);
      this.appDispatcher(EventName.OPEN_BUY_VIEW_BY_ID, { id: RenameConst.RENAME_ITEM_ID, type: PropShopType.PROP });
    }
  }
}
