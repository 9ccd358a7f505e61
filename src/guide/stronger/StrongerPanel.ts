/*
 * Builds the advice window from four pages, each a column of rows for one kind of advice. The rows
 * are placed by hand, because some of them change their height when they unfold. A row's `CHANGE`
 * runs `stack`, which sets the places and the total height and then hides the rows out of view,
 * while the scroller's `CHANGE` needs just the hiding.
 */
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { BaseContainer } from '#ui/base/BaseContainer';
import { PopTabView } from '#ui/base/PopTabView';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { StrongerItemView } from './adviceRows';
import {
  FoldingRow,
  StrongerCommonQuestionItem,
  StrongerGetResourceItem,
  StrongerRecommendTeamItem,
} from './foldingRows';
import { AdviceType, type StrongerConfigVo, StrongerManager } from './StrongerManager';

const TAB_TEXTS = [7605301, 7605302, 7605303, 7605304];
const GAP = 7;

/** A page with all advice of one kind. */
abstract class AdvicePage extends PopTabView {
  gScroller: Scroller;
  gRows: Group;

  constructor(type: number, RowClass: new (advice: StrongerConfigVo) => BaseContainer) {
    super('skins.strongerPage');
    this.touchArea = false;
    // The rows are made once, from the advice the manager holds at this moment.
    for (const advice of StrongerManager.getInstance().getConfigListByType(type))
      this.gRows.addChild(new RowClass(advice)).addEventListener(EngineEvent.CHANGE, this.stack, this);
    this.gScroller.addEventListener(EngineEvent.CHANGE, this.hideFarRows, this);
  }

  override active(): void {
    super.active();
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
    // `setUnfolded` changes the height without dispatching `CHANGE`, so `stack` has to be called
    // afterwards.
    for (const row of this.gRows.children) if (row instanceof FoldingRow) row.setUnfolded(false);
    this.stack();
  }

  private stack(): void {
    const { gRows, gScroller } = this;
    let y = 0;
    for (const row of gRows.children) {
      row.y = y;
      // Two rows of 142 start at 0 and 149 and give a total of 298, as a gap follows the last row
      // too.
      y += row.height + GAP;
    }
    gRows.height = y;
    // Folding a row can leave the position beyond the new end. With a total of 298 in a view of
    // 200, a position of 150 becomes 98; a total shorter than the view gives 0.
    gScroller.scrollV = Math.max(0, Math.min(gScroller.scrollV, y - gScroller.height));
    this.hideFarRows();
  }

  private hideFarRows(): void {
    const { scrollV, height } = this.gScroller;
    // A hidden row stays a child and keeps its height, so `stack` still counts it.
    for (const row of this.gRows.children) row.visible = PopPanel.itemInVScroll(row.y, row.height, scrollV, height);
  }
}

class StrongerGrowTabView extends AdvicePage {
  constructor() {
    super(AdviceType.GROW, StrongerItemView);
  }
}

class StrongerGetResourceTabView extends AdvicePage {
  constructor() {
    super(AdviceType.RESOURCE, StrongerGetResourceItem);
  }
}

class StrongerRecommendTeamTabView extends AdvicePage {
  constructor() {
    super(AdviceType.TEAM, StrongerRecommendTeamItem);
  }
}

class StrongerCommonQuestionTabView extends AdvicePage {
  constructor() {
    super(AdviceType.QUESTION, StrongerCommonQuestionItem);
  }
}

/** The window with advice on how to become stronger. */
export class StrongerPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(7605008);
  }

  protected override initClasss(): void {
    // The order has to match `TAB_TEXTS`.
    this.gClass = [
      StrongerGrowTabView,
      StrongerGetResourceTabView,
      StrongerRecommendTeamTabView,
      StrongerCommonQuestionTabView,
    ];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }
}
