import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TopRankAwardPage } from '#pvp/totalWar/TopRankAwardPage';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { NanbanInvasionManager } from './NanbanInvasionManager';
import { type ScoreAward, ScoreAwardStatus as Status } from './records';

const { getLanguage } = LanguageUtil;
const TITLE = 340;
const TAB_TEXTS = [1020071, 1020133];
const TABS = { style: 140, width: 152, gap: -1, height: 56 };
const TEXT_GOAL = 1020067;
const TEXT_PROGRESS = 1020068;
const CHANGES = [EventName.UPDATE_NANBAN_INVASION_DATA, EventName.NANBAN_INVASION_SCORE_AWARD_UPDATE];

const invasion = () => NanbanInvasionManager.getInstance();

class NanbanInvasionScoreAwardItem extends ClaimRow<ScoreAward> {
  constructor() {
    super('skins.totalWarTaskAwardItem');
  }

  protected describe({ id, count, award, status }: ScoreAward): Claim {
    const progress = getLanguage(TEXT_PROGRESS, Math.min(invasion().score, count), count);
    return {
      title: getLanguage(TEXT_GOAL) + count + HtmlUtil.color(progress, '#f0f0f1'),
      awards: award,
      state: claimStateOf(status, [Status.LOCKED, Status.READY, Status.TAKEN]),
      claim: () => this.appDispatcher(EventName.SEND_NANBAN_INVASION_GET_SCORE_AWARD, id),
      go: () => this.appDispatcher(EventName.CLOSE_NANBAN_INVASION_AWARD_PANEL),
    };
  }
}

class NanbanInvasionScoreAwardTabView extends PopTabView {
  private gList?: LumScroller;

  override active(): void {
    super.active();
    // The page lies over the window's close button.
    this.touchArea = false;
    for (const event of CHANGES) this.listen(GameDispatcher.getInstance(), event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.gList ??= this.addChild(new LumScroller(NanbanInvasionScoreAwardItem, 564, 706, 0, 6));
    this.gList.position.set(12, 124);
    const rows = invasion().scoreAwardCfgList.sort((a, b) => b.status - a.status || a.id - b.id);
    this.gList.updateData(rows, true);
  }
}

class NanbanInvasionRankAwardTabView extends TopRankAwardPage {
  protected get rows() {
    return invasion().rankAwardList;
  }
}

export class NanbanInvasionAwardPanel extends PopTabPanel {
  constructor() {
    super('skins.zhengbaAwardPanel', Frame.DIALOG_NO_STRIP);
    this.setSize(588, 846);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    for (const event of CHANGES) this.listen(GameDispatcher.getInstance(), event, this.updateBubble);
    this.updateBubble();
  }

  protected override initClasss(): void {
    this.gClass = [NanbanInvasionScoreAwardTabView, NanbanInvasionRankAwardTabView];
  }

  protected override initTabDatas(): void {
    const room = TAB_TEXTS.length * TABS.width;
    this.gTabDatas = TAB_TEXTS.map((id) => new TabData(TABS.width, getLanguage(id)));
    this.setTabBtnFormat(TABS.style, 0, TABS.gap, room, TABS.height, false);
    this.setTabBtnPos((588 - room) / 2, 62);
  }

  private updateBubble(): void {
    this.markTab(0, invasion().checkHasScoreAward());
  }
}
