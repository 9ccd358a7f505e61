/*
 * Fills the shared reward box with one sign-in box: its goal, awards, claim state and the action
 * that claims it. The data is read from `SignInManager` when `setData` runs, so the claim keeps
 * the `actDays` that were read then.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { TEXT_TAKEN } from '../shared/texts';
import { SignInManager } from './SignInManager';

const TITLE = 94;
const TEXT_GOAL = 7608031;
const TEXT_LOCKED = 65204;

export class SignInBoxView extends RewardBoxView {
  /** Shows the awards of a box; `box` counts from 1. */
  setData(box: number): void {
    const { addAwardState, AddAwardCfg } = SignInManager.getInstance();
    // The place has to exist in `addAwardState`, or this destructuring throws. `SignInController`
    // checks that before it opens the view.
    const { actDays, state } = addAwardState[box - 1];
    this.open({
      title: TITLE,
      hint: LanguageUtil.getLanguage(TEXT_GOAL, actDays),
      awards: AddAwardCfg[box - 1]?.awardItem ?? [],
      state,
      lockedHint: LanguageUtil.getLanguage(TEXT_LOCKED),
      takenHint: LanguageUtil.getLanguage(TEXT_TAKEN),
      // The claim names the box by its number of days, not by its place: box 1 with `actDays` 3
      // sends 3.
      claim: () => this.appDispatcher(EventName.GET_ADD_SIGN_AWARD, actDays),
    });
  }
}
