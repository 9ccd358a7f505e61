/*
 * Lets the player pick one of the final stage's awards and claims it. The awards are offered once,
 * on opening, while each later update only refreshes the button and the hint. The choice goes out
 * as a bus event, and the panel's closing is tied to the server's answer.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { ChoicePanel } from '#items/gift/ChoicePanel';
import type { PropLike } from '#ui/item/PropRow';
import { ClaimState } from '../shared/ClaimState';
import { M_HAPPY_LOTTERY_DRAW } from './messages';
import { OpenCardManager } from './OpenCardManager';

const TITLE = 7730540;
const TEXT_CHOOSE = 7730541;
const TEXT_LOCKED = 7730542;
const TEXT_TAKEN = 7730543;
const TEXT_TAKE = 7730547;

/** Where the player chooses the final award of a session. */
export class AwardSelectPanel extends ChoicePanel {
  constructor() {
    super(TITLE);
    this.gBtnTake.textId = TEXT_TAKE;
  }

  override active(): void {
    super.active();
    this.offer(OpenCardManager.getInstance().finalStage?.awardList ?? []);
    this.listenPerFrame(EventName.UPDATE_HAPPY_LOTTERY_PANEL, this.updateView);
    this.updateView();
  }

  /**
   * Without a final stage, the state is undefined and the score 0, so the button is disabled and
   * the hint is the one for a locked award.
   */
  private updateView(): void {
    const { state, scroeNum = 0 } = OpenCardManager.getInstance().finalStage ?? {};
    this.gBtnTake.enabled = state === ClaimState.READY;
    this.gTxtHint.text = LanguageUtil.getLanguage(
      state === ClaimState.TAKEN ? TEXT_TAKEN : state === ClaimState.READY ? TEXT_CHOOSE : TEXT_LOCKED,
      scroeNum,
    );
  }

  /**
   * The score identifies the stage, both in the request and in the answer. Answers for other
   * stages arrive as the same message, so they are told apart by it.
   */
  protected take(_index: number, { tid, count }: PropLike): void {
    const score = OpenCardManager.getInstance().finalStage?.scroeNum ?? 0;
    this.closeAfter(
      attempt(EventName.REQUEST_LOTTERY_STAGE_AWARD, { score, tid, count }).until(
        M_HAPPY_LOTTERY_DRAW,
        (answer) => answer.score === score,
      ),
    );
  }
}
