import type { Claim } from '#activity/shared/ClaimRow';
import { claimOrder } from '#activity/shared/ClaimState';
import type { BusEvent } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { StageAwardItem } from '#pve/stage/StageAwardWindow';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { WIDE_TABS } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';

const TEXT_GOAL = 1020067;
const TEXT_PROGRESS = 1020068;

const { getLanguage } = LanguageUtil;

export const scoreGoalText = (score: number, goal: number): string =>
  getLanguage(TEXT_GOAL) + goal + HtmlUtil.color(getLanguage(TEXT_PROGRESS, Math.min(score, goal), goal), '#f0f0f1');

/** The page with the awards that players claim for their score. */
export abstract class ScoreAwardPage extends PopTabView {
  /** The events on the bus after which the awards' states may have changed. */
  protected abstract readonly changes: readonly BusEvent[];
  protected abstract readonly Row: typeof StageAwardItem;
  private gList?: LumScroller;

  protected abstract claims(): Claim[];

  override active(): void {
    super.active();
    // The page covers the window's close button, so it mustn't take touches itself.
    this.touchArea = false;
    for (const event of this.changes) this.listen(event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gList ??= this.addChild(new LumScroller(this.Row, 564, 706, 0, 6));
    this.gList.position.set(12, 124);
    this.gList.dataProvider = this.claims().sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
  }
}

/** A dialog with awards. Its first tab is a `ScoreAwardPage`, and has a red dot if an award can be claimed there. */
export abstract class ScoreAwardWindow extends PopTabPanel {
  protected abstract readonly changes: readonly BusEvent[];

  constructor() {
    super('skins.zhengbaAwardPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(340);
  }

  protected abstract get tabTexts(): readonly number[];

  protected abstract hasAward(): boolean;

  override active(): void {
    super.active();
    for (const event of this.changes) this.listen(event, this.updateBubble);
    this.updateBubble();
  }

  protected override initTabDatas(): void {
    const room = this.tabTexts.length * WIDE_TABS.width;
    this.gTabDatas = this.tabTexts.map((id) => new TabData(WIDE_TABS.width, getLanguage(id)));
    this.setTabBtnFormat(0, WIDE_TABS.gap, room, WIDE_TABS.height, false);
    this.setTabBtnPos((588 - room) / 2, 62);
  }

  private updateBubble(): void {
    this.markTab(0, this.hasAward());
  }
}
