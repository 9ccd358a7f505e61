/*
 * Shows the award for a full progress and lets the player claim it. The numbers are read from the
 * manager at each opening. A claim goes out as an event, and this window neither changes the
 * progress nor hands out the award itself.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DragonSoulManager } from './DragonSoulManager';

const TITLE = 360;
const TEXT_DESC = 14568;
const TEXT_NOT_YET = 14569;

const manager = () => DragonSoulManager.getInstance();

export class DragonSoulComposeAwardPanel extends PopPanel {
  gGrid: PropGrid;
  gTxtDesc: Label;
  gBtnGet: SimpleButton;

  constructor() {
    super('skins.dragonSoulComposeAwardPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnGet, this.claim);
  }

  override active(): void {
    super.active();
    const { composeAwardTid, composeAwardNum, needComposeValue, canClaimAward } = manager();
    // Comes before the text, which takes the award's coloured name from the grid's `propVo`.
    this.gGrid.setData(composeAwardTid, composeAwardNum);
    const award = `${this.gGrid.propVo?.colorName ?? ''}×${composeAwardNum}`;
    this.gTxtDesc.htmlText = LanguageUtil.getLanguage(TEXT_DESC, needComposeValue, award);
    this.gBtnGet.enabled = canClaimAward;
  }

  private claim(): void {
    // Asked again, because the button's state dates from the opening and the manager's may have
    // changed since.
    if (manager().canClaimAward) this.appDispatcher(EventName.SEND_DRAGON_SOUL_COMPOSE_AWARD_GET);
    else Message.say(TEXT_NOT_YET);
  }
}
