/*
 * Draws one stage of the wish and passes taps on to the two callbacks given by its owner. `show`
 * takes the claim state from its argument but asks the manager for the config, the chosen award
 * and whether the wish is made, so it has to run again when any of these changes.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import { showRewardState } from '../shared/showRewardState';
import { NewYearWishManager, type NewYearWishStageVo } from './NewYearWishManager';

/** A stage's award and score. Before an award is chosen, a plus takes its place. */
export class WishStageItem extends BaseContainer {
  gBtnAdd: SimpleButton;
  gProp: PropGrid;
  gTxtScore: Label;

  constructor(
    private readonly stageId: number,
    private readonly pick: (stage: number) => void,
    private readonly claim: (stage: number) => void,
  ) {
    super('skins.wishStageItem');
    this.onTap(this.gBtnAdd, () => this.pick(this.stageId));
  }

  show({ awardState }: NewYearWishStageVo): void {
    const { stageId, gProp } = this;
    const wish = NewYearWishManager.getInstance();
    const config = wish.getStageConfigDic(stageId);
    const isMade = wish.getIsFinish();
    const [award] = wish.awardsOf(stageId);
    this.gTxtScore.text = `${config?.score ?? ''}`;
    this.gBtnAdd.visible = !award;
    gProp.visible = !!award;
    if (!award) return;
    gProp.setData(award.tid, award.count);
    // Until the wish is made, the award counts as locked, whatever `awardState` holds.
    showRewardState(gProp, isMade ? awardState : ClaimState.LOCKED, () => this.claim(stageId));
    // An empty `awardList` in the config means that the player chose the award, so a tap lets him
    // choose again until the wish is made.
    if (!isMade && !config?.awardList.length) gProp.setCallBack(() => this.pick(stageId));
  }
}
