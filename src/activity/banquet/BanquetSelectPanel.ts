/*
 * Lists the floors and confirms the award that is marked on the current one. The rows leave the
 * mark in the manager's info, the button reads it there, and after a question to the player it
 * goes to the server. News from the server redraws the button and the rows.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BanquetSelectItem } from './BanquetSelectItem';
import { M_AA_NEWYEAR_LOTTERY_SELECT } from './messages';
import { NewYearBanquetManager } from './NewYearBanquetManager';
import { TEXT_CHOOSE_FIRST } from './texts';

const TITLE = 393;
const TEXT_SURE = 996210;

const text = LanguageUtil.getLanguage;
const banquet = () => NewYearBanquetManager.getInstance();

/** Where the player chooses the award to look for on each floor, and sees the awards of the other floors. */
export class BanquetSelectPanel extends PopPanel {
  gBtnOk: SimpleButton;
  readonly gList: LumScroller;

  constructor() {
    super('Skins.banquetSelectAwardPanel', Frame.DIALOG);
    this.gList = this.addChild(new LumScroller(BanquetSelectItem, 565, 445, 0, 5));
    this.gList.position.set(16, 62);
    this.setSize(597, 604);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnOk, this.confirm);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_NEW_YEAR_BANQUET, this.updateView);
    this.updateView();
    // Floors count from 1 and rows from 0, so floor 3 is at index 2. The list must be filled
    // before it can scroll there.
    this.gList.scrollToIndex((banquet().getMyInfo()?.floor ?? 1) - 1);
  }

  private updateView(): void {
    // A confirmed choice leaves nothing to confirm.
    this.gBtnOk.visible = !banquet().getMyInfo()?.id;
    // Three floors give the rows 1, 2 and 3. Without a configuration the list is empty.
    this.gList.updateData(Array.from({ length: banquet().getMaxFloor() }, (_, at) => at + 1));
  }

  private confirm(): void {
    // Read before the question is asked, so what is sent is the award that was marked at the tap,
    // even if the info is replaced meanwhile.
    const id = banquet().getMyInfo()?.selectId;
    if (!id) {
      Message.say(TEXT_CHOOSE_FIRST);
      return;
    }
    const choose = () =>
      this.closeAfter(attempt(EventName.SELECT_BANQUET_AWARD, { id }).until(M_AA_NEWYEAR_LOTTERY_SELECT));
    AlertII.ask(text(TEXT_SURE), choose, this, NoAlertType.NEW_YEAR_BANQUET_SELECT_AWARD);
  }
}
