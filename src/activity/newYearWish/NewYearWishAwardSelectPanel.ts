/*
 * Lets the player pick one of the awards that a wish stage offers, and sends the pick to the
 * server. `setData` reads the stage from the manager, marks the present pick and stores the id
 * that `take` sends, so it has to run before a choice is taken.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { ChoicePanel } from '#items/gift/ChoicePanel';
import type { PropLike } from '#ui/item/PropRow';
import { M_AA_NEWYEAR_WISH_AWARD_SELECT } from './messages';
import { NewYearWishManager } from './NewYearWishManager';

const TITLE = 7731800;
const TEXT_FOR = 7731801;
const TEXT_PICK = 7731802;

/** Where the player chooses the award of a stage. Until the wish is made he can change it. */
export class NewYearWishAwardSelectPanel extends ChoicePanel {
  private gStage: number;

  constructor() {
    super(TITLE);
    this.gBtnTake.textId = TEXT_PICK;
  }

  setData(stage: number): void {
    const wish = NewYearWishManager.getInstance();
    const { score, selectAwardList = [] } = wish.getStageConfigDic(stage) ?? {};
    const [picked] = wish.awardsOf(stage);
    this.gStage = stage;
    this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_FOR, score);
    this.offer(selectAwardList);
    // A pick is stored as an item and not as an index, so it is found by `tid` and `count`
    // together. Without a pick the result is -1.
    this.choose(selectAwardList.findIndex(({ tid, count }) => tid === picked?.tid && count === picked.count));
  }

  /**
   * The index isn't needed, as the server is told the item and its count.
   */
  protected take(_index: number, { tid, count }: PropLike): void {
    const id = this.gStage;
    // Both conditions compare the stage's id, so an answer about another stage neither completes
    // nor ends this attempt.
    this.closeAfter(
      attempt(EventName.REQUEST_WISH_SELECT_AWARD, { id, tid, count })
        .until(M_AA_NEWYEAR_WISH_AWARD_SELECT, (answer) => !answer.succ && answer.id.value === id)
        .unless(M_AA_NEWYEAR_WISH_AWARD_SELECT, (answer) => answer.succ !== 0 && answer.id.value === id),
    );
  }
}
