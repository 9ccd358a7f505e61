/*
 * Provides the rows that unfold at a tap. A tap adds or removes the content below the row, sets
 * the new height and dispatches `CHANGE`, so that the page can move the other rows. The content
 * comes from `makeMore`, which a subclass can replace; the resource row uses this to list its
 * ways.
 */
import type { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { heroQuestions } from '#ui/item/heroQuestions';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { StrongerGetResourceSecondItem } from './adviceRows';
import type { StrongerConfigVo } from './StrongerManager';

/**
 * The height of a folded row, and also the place where the further content begins.
 */
const FOLDED = 142;
const HEAD_PITCH = 88;

/** A row that opens and closes at a tap. It dispatches `CHANGE` when its height changes. */
export abstract class FoldingRow extends BaseContainer {
  gImgFolded: Image;
  gImgUnfolded: Image;
  gTxtName: Label;
  gBtnOpen: SimpleButton;
  gBtnClose: SimpleButton;
  /**
   * Created at the first unfolding and then kept, even while the row is folded.
   */
  private gMore?: DisplayObject;

  constructor(
    skinName: string,
    protected readonly advice: StrongerConfigVo,
  ) {
    super(skinName);
    this.gTxtName.text = advice.name;
    this.onTap(this.gBtnOpen, this.toggle);
    this.onTap(this.gBtnClose, this.toggle);
    // This runs before the rest of a subclass's constructor. Folding doesn't call `makeMore`, so
    // an override isn't run too early.
    this.setUnfolded(false);
  }

  setUnfolded(isUnfolded: boolean): void {
    this.gImgUnfolded.visible = this.gBtnClose.visible = isUnfolded;
    this.gImgFolded.visible = this.gBtnOpen.visible = !isUnfolded;
    if (isUnfolded) {
      this.gMore ??= this.makeMore();
      this.addChild(this.gMore).y = FOLDED;
    } else this.gMore?.removeFromParent();
    // `gMore` stays set after it is removed, so its parent tells whether it counts. Content of 300
    // makes the open row 442 high, and the folded one 142.
    this.height = FOLDED + (this.gMore?.parent ? this.gMore.height : 0);
  }

  /** Creates the content of the open row. By default it is a long text, and a tap on it closes the row. */
  protected makeMore(): DisplayObject {
    const text = new LongText(this.advice.des);
    this.onTap(text, this.toggle);
    return text;
  }

  private toggle(): void {
    // The image's visibility is the row's state; no separate flag has to be kept in step.
    this.setUnfolded(!this.gImgUnfolded.visible);
    this.dispatchEventWith(EngineEvent.CHANGE);
  }
}

class LongText extends BaseContainer {
  gTxtBody: Label;

  constructor(markup: string) {
    super('skins.strongerLongText');
    this.gTxtBody.htmlText = markup;
    // The height depends on the measured text, so the markup has to be set first. A text at 20
    // with a height of 100 gives 148.
    this.height = this.gTxtBody.y + this.gTxtBody.textHeight + 28;
  }
}

export class StrongerGetResourceItem extends FoldingRow {
  gItem: PropRow;
  gTxtDes: Label;

  constructor(advice: StrongerConfigVo) {
    super('skins.strongerGetResourceItem', advice);
    this.gItem.show([{ tid: advice.icon, count: 0 }]);
    this.gTxtDes.text = advice.des;
  }

  protected override makeMore(): DisplayObject {
    const ways = new Group();
    let y = 0;
    for (const way of this.advice.secondList) {
      const row = ways.addChild(new StrongerGetResourceSecondItem(way));
      row.y = y;
      y += row.height;
    }
    // `setUnfolded` reads this height. Two ways of 90 start at 0 and 90 and make the group 186
    // high.
    ways.height = y + 6;
    return ways;
  }
}

export class StrongerRecommendTeamItem extends FoldingRow {
  gHeads: Group;

  constructor(advice: StrongerConfigVo) {
    super('skins.strongerRecommendTeamItem', advice);
    for (const [i, heroId] of advice.teamRecommend.entries()) {
      const heroConfigVo = heroQuestions.looksOf(heroId);
      const head = this.gHeads.addChild(new HeroCommonHeadGrid());
      // If `looksOf` finds nothing, the quality is 0 and the head still takes its place in the
      // line.
      head.data = { heroConfigVo, quality: heroConfigVo?.quality ?? 0, level: 0, star: 0 };
      head.showName = false;
      head.scale.set(0.76);
      head.x = i * HEAD_PITCH;
    }
  }
}

/**
 * Needs no content of its own, because the inherited `makeMore` shows the advice's text as the
 * answer.
 */
export class StrongerCommonQuestionItem extends FoldingRow {
  constructor(advice: StrongerConfigVo) {
    super('skins.strongerCommonQuestionItem', advice);
  }
}
