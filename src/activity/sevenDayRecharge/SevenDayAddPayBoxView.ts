/*
 * Shows the awards of one box for paying on several days, by filling the shared reward window from
 * the manager's data.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { TEXT_TAKEN } from '../shared/texts';
import { SevenDayAddPayManager } from './SevenDayAddPayManager';

const TEXT_TITLE = 65602;
const TEXT_GOAL = 7728401;
const TEXT_TOO_FEW_DAYS = 65601;

export class SevenDayAddPayBoxView extends RewardBoxView {
  /** Shows the awards of a box; `box` counts from 1. */
  setData(box: number): void {
    const { extraAwardArr, addStateArr } = SevenDayAddPayManager.getInstance();
    // Box 3 is at index 2. A box that isn't configured makes this line throw, so callers check
    // first, as the controller does.
    const { days, award } = extraAwardArr[box - 1];
    this.open({
      title: LanguageUtil.getLanguage(TEXT_TITLE),
      hint: LanguageUtil.getLanguage(TEXT_GOAL, days),
      awards: award,
      state: addStateArr[box - 1]?.state,
      lockedHint: LanguageUtil.getLanguage(TEXT_TOO_FEW_DAYS),
      takenHint: LanguageUtil.getLanguage(TEXT_TAKEN),
      // The claim names the box by its days.
      claim: () => this.appDispatcher(EventName.ACT_SEVEN_DAY_EXTRA_ADD_AWARD, days),
    });
  }
}
