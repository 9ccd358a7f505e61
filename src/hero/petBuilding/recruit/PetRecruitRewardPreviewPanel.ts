/*
 * Lists the possible rewards with their odds. The panel passes the manager's own preview list to
 * the scroller whenever it is activated, and each row compares its reward with the current wish
 * item to choose between the normal and the raised rate.
 */
import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PetRecruitPreviewVo } from '../configs';
import { PetRecruitManager } from './PetRecruitManager';
import { explainReward } from './recruitPets';

const TITLE = 17;

/** A reward and its odds. */
class PetRecruitRewardPreviewItem extends BaseItemRenderer<PetRecruitPreviewVo> {
  gItem: PropGrid;
  gImgUp: Image;
  gTxtRate: Label;

  constructor() {
    super('skins.petRecruitRewardPreviewItem');
  }

  protected override drawRow(reward: PetRecruitPreviewVo): void {
    const isWished = reward.tid === PetRecruitManager.getInstance().wishItemId;
    this.gItem.setData(reward.tid);
    this.gItem.setCallBack(explainReward);
    // The mark and the rate are set in both cases, so a renderer that gets a different reward
    // keeps nothing of the previous one.
    this.gImgUp.visible = isWished;
    this.gTxtRate.text = isWished ? reward.wishPercentStr : reward.percentStr;
  }
}

export class PetRecruitRewardPreviewPanel extends PopPanel {
  private readonly gList = this.addChild(new LumScroller(PetRecruitRewardPreviewItem, 540, 640, 20, 14, 16, 6));

  constructor() {
    super('skins.petRecruitRewardPreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList.setOrientation('rows', 4);
    this.gList.position.set(24, 78);
  }

  override active(): void {
    super.active();
    // Nothing in this class listens for a new wish item; the rows are handed over again at the
    // next activation.
    this.gList.dataProvider = PetRecruitManager.getInstance().previewVoList;
  }
}
