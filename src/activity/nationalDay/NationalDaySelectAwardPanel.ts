/*
 * Offers the awards of one line stage and sends the player's pick to the server. `showPanel`
 * stores the stage's id and fills the choices, and `take` later sends that id, so `showPanel` has
 * to come first.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM, TEXT_CLAIMED } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { ChoicePanel } from '#items/gift/ChoicePanel';
import { ClaimState } from '../shared/ClaimState';
import { M_AA_NATIONAL_DAY_LINE_STAGE_DRAW } from './messages';
import type { NationalDayLineStageVo } from './NationalDayManager';

const TITLE = 7731310;
const HINTS = { [ClaimState.LOCKED]: 7731311, [ClaimState.READY]: 7731312, [ClaimState.TAKEN]: 7731313 };

/** Where the player chooses one of the awards in a box. */
export class NationalDaySelectAwardPanel extends ChoicePanel {
  private gStageId: number;

  constructor() {
    super(TITLE);
  }

  showPanel({ id, need, awards, awardId, state }: NationalDayLineStageVo): void {
    this.gStageId = id;
    this.gTxtHint.text = LanguageUtil.getLanguage(HINTS[state], need);
    this.gBtnTake.textId = state === ClaimState.TAKEN ? TEXT_CLAIMED : TEXT_CLAIM;
    this.gBtnTake.enabled = state === ClaimState.READY;
    this.offer(awards);
    // `awardId` counts from 1 and 0 means that nothing has been taken, so 2 marks the choice at
    // index 1. `take` adds the 1 back.
    if (awardId) this.choose(awardId - 1);
    this.open();
  }

  protected take(index: number): void {
    const id = this.gStageId;
    // `succ` is 0 on success: `until` matches only a success for this very stage, while `unless`
    // matches a positive `succ` whatever its id.
    this.closeAfter(
      attempt(EventName.REQUEST_NATIONAL_DAY_LINE_STAGE_DRAW, { id, awardId: index + 1 })
        .until(M_AA_NATIONAL_DAY_LINE_STAGE_DRAW, (answer) => answer.id === id && !answer.succ)
        .unless(M_AA_NATIONAL_DAY_LINE_STAGE_DRAW, (answer) => answer.succ > 0),
    );
  }
}
