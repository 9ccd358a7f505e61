/*
 * Displays one chapter award with its goal, progress and items, and lets the player claim it.
 * `setData` supplies the award, which is kept until the window is deactivated. The award's state
 * is not stored but asked of MapManager, both when filling the window and when claiming.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ChapterAwardState } from '../campaign/data/awards';
import { type ChapterAward, MapManager } from '../campaign/data/MapManager';

const TEXT_GOAL = 7212101;
const TEXT_LOCKED = 1000445;
const TEXT_TAKEN = 54009;

/** The window of an award that is given for passing a number of cities of one chapter. */
export class ChapterAwardRecView extends PopPanel {
  gTxtGoal: Label;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  private gAward: ChapterAward | null;

  constructor() {
    super('skins.onlineTimeGetRewardView', Frame.DIALOG);
    this.setSubImgTitle(98);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, this.claim);
  }

  setData(award: ChapterAward): void {
    const map = MapManager.getInstance();
    const { id, chapterId, cityNum, awardList } = award;
    const chapter = map.getRegionData(chapterId)?.name ?? '';
    const progress = map.getChapterAwardPro(chapterId, cityNum);
    this.gAward = award;
    this.gTxtGoal.text = LanguageUtil.getLanguage(TEXT_GOAL, chapter, cityNum, progress);
    this.gAwards.show(awardList);
    // An award without a known state also leaves the button disabled.
    this.gBtnGet.enabled = map.getChapterAwardState(id)?.state === ChapterAwardState.CLAIMABLE;
  }

  override deActive(): void {
    super.deActive();
    // After this, `claim` finds no award and does nothing.
    this.gAward = null;
  }

  private claim(): void {
    if (!this.gAward) return;
    const map = MapManager.getInstance();
    const { id, chapterId, cityNum } = this.gAward;
    // Asked again because the state may have changed since `setData`. If there is none, the tap
    // has no effect.
    switch (map.getChapterAwardState(id)?.state) {
      case ChapterAwardState.LOCKED:
        Message.say(TEXT_LOCKED, map.getChapterAwardPro(chapterId, cityNum));
        break;
      case ChapterAwardState.CLAIMABLE:
        // Only the id is sent. The window closes without waiting for the answer, which
        // CityAwardController handles by showing the items.
        this.appDispatcher(EventName.SEND_CHAPTERAWARD_REQ, id);
        this.close();
        break;
      case ChapterAwardState.TAKEN:
        Message.say(TEXT_TAKEN);
    }
  }
}
