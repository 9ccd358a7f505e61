/*
 * Shows the daily salary of a rank and lets the player claim it if the rank is his own. The salary
 * is filled in on opening, while the button, the mark and the hint follow each change of the award
 * state. A claim goes out as an event and counts as done when the manager reports the success.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { attempt } from '#core/wire/Attempt';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { MilitaryRankManager } from './MilitaryRankManager';

const TEXT_TAKEN = 46007;

/** The window with the daily salary of the rank that is shown. */
export class MilitaryRankSalaryEveryDayPanel extends PopPanel {
  gSalary: PropRow;
  gBtnTake: SimpleButton;
  gImgGot: Image;
  gTxtAhead: Label;

  constructor() {
    super('skins.militaryRankSalaryEveryDayView', Frame.DIALOG);
    this.setSubImgTitle(262);
  }

  protected override configUI(): void {
    // The bubble can stay on, because the button is visible only while there is something to
    // claim.
    this.gBtnTake.addBubble();
    this.onTap(this.gBtnTake, this.take);
  }

  override active(): void {
    super.active();
    this.gSalary.show(this.salary);
    this.showState();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MILITARYRANK_AWARD_STATE_UPDATE, this.showState);
  }

  private get rank(): number {
    // A selectLvl of 0 means that no rank is selected, and the player's own is used.
    return MilitaryRankManager.getInstance().selectLvl || RoleManager.selfPlayerVo.militaryLvl;
  }

  private get salary(): readonly PropVo[] {
    return MilitaryRankManager.getInstance().getMilitaryRankByLvl(this.rank)?.props ?? [];
  }

  private showState(): void {
    const ahead = this.rank - RoleManager.selfPlayerVo.militaryLvl;
    this.gBtnTake.visible = ahead === 0 && MilitaryRankManager.getInstance().awardState === 0;
    // Must follow the line above, whose result it reads. If rank 5 is shown to a player of rank 3,
    // ahead is 2 and only the hint appears; a lower rank shows the mark whatever the award state.
    this.gImgGot.visible = ahead <= 0 && !this.gBtnTake.visible;
    this.gTxtAhead.visible = ahead > 0;
  }

  private take(): void {
    // Read before the request, since the getter would give another list if the rank changed before
    // the success arrives.
    const { salary } = this;
    if (MilitaryRankManager.getInstance().awardState) Message.say(TEXT_TAKEN);
    else {
      const request = attempt(EventName.SEND_MILITARYRANK_TAKE_AWARD).until(EventName.MILITARYRANK_AWARD_GET_SUCCESS);
      this.closeAfter(request, () => GetRewardTipsPanel.show(salary));
    }
  }
}
