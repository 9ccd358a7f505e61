/*
 * Lists the awards for reaching a number of draws and lets the player claim them. Rows take their
 * state from the manager, and a claim goes out as a request. The manager's view event then fills
 * the list again.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { claimOrder } from '../shared/ClaimState';
import { M_AA_DOUBLE_7_STAGE_DRAW } from './messages';
import { type QiXiStageVo, RomanticQiXiManager } from './RomanticQiXiManager';

const TITLE = 441;
const TEXT_NOT_REACHED = 996319;

const qixi = () => RomanticQiXiManager.getInstance();

class RomanticStageAwardItem extends ClaimRow<QiXiStageVo> {
  constructor() {
    super('skins.romanticStageAwardItemSkin');
  }

  protected describe({ id, num, desc, awardList, state }: QiXiStageVo): Claim {
    return {
      title: desc,
      awards: awardList,
      state,
      progress: [qixi().romanticBaseInfo?.lotteryNum ?? 0, num],
      lockedHint: LanguageUtil.getLanguage(TEXT_NOT_REACHED),
      // Claims of all stages are answered by the same message, so the id is compared: an answer
      // for stage 3 doesn't complete a claim for stage 2.
      claim: () =>
        attempt(EventName.REQUEST_ROMANTIC_STAGE_DRAW, { id }).until(
          M_AA_DOUBLE_7_STAGE_DRAW,
          (answer) => answer.id === id,
        ),
    };
  }
}

/** The awards for a number of draws. */
export class RomanticStageAwardPanel extends PopPanel {
  readonly gList: LumScroller;

  constructor() {
    super('skins.romanticStageAwardPanelSkin', Frame.DIALOG);
    this.gList = this.addChild(new LumScroller(RomanticStageAwardItem, 564, 708, 0, 5));
    this.gList.position.set(18, 70);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ROMANTIC_QIXI_VIEW, this.updateView);
    // The listener only catches later changes, so the list is filled once by hand.
    this.updateView();
  }

  private updateView(): void {
    // `sort` works in place, so it gets a copy: the manager needs its own list ordered by `num` to
    // find the next stage. Rows of equal rank keep that order here, as the sort is stable.
    this.gList.updateData([...qixi().getStageAwardList()].sort((a, b) => claimOrder(a.state) - claimOrder(b.state)));
  }
}
