/*
 * Draws the season's main window from the data of two managers, and sends the player on to
 * rankings, shop, calendar and goals. `update` redraws all of it when the window opens, when the
 * season's info changes and on a new day, while smaller events redraw only the camps or the goals.
 * The goal list depends on the selected tab, but the dots on the tabs are worked out for all kinds
 * each time. Claims go through `MergeSeasonController`, and the list changes when the server's
 * update comes back.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { NATION_COLOURS } from '#core/color/nationColours';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { goToTask } from '#guide/task/goToTask';
import { splitParams } from '#guide/task/rewards';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar, WIDE_TABS } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { CountryManager } from '../nation/CountryManager';
import { type MergeSeasonCalendarConfigVo, MergeSeasonCalendarManager } from './calendar/MergeSeasonCalendarManager';
import { MergeSeasonController } from './MergeSeasonController';
import { MergeSeasonManager, type MergeSeasonTaskInfoVo } from './MergeSeasonManager';
import { GoalKind, GoalStatus, type MergeSeasonCampRankMsgVo } from './messages';

const TEXT_STAGE_LEFT = 30512;
const TEXT_SETTLEMENT = 30602;
const TEXT_PERIOD = 33436;
const TEXT_STAGE_OVER = 33443;
const TEXT_RULES = 7617500;
const TAB_TEXTS = [994420, 994421, 30511];
/**
 * The order must match `TAB_TEXTS`, since the index of a tab picks the kind of its goals.
 */
const KINDS = [GoalKind.PRIVATE, GoalKind.CAMP, GoalKind.WORLD];
/** The title of each season, starting with the first one. */
const TITLES = [325, 326, 327, 328, 364, 365, 366, 367, 368, 369];

const { getLanguage } = LanguageUtil;
const manager = () => MergeSeasonManager.getInstance();
/**
 * The statuses are listed by meaning, as open, reached and taken, to turn them into the state
 * shared by all claim rows.
 */
const stateOf = ({ status }: MergeSeasonTaskInfoVo) =>
  claimStateOf(status, [GoalStatus.OPEN, GoalStatus.REACHED, GoalStatus.TAKEN]);

class MergeSeasonTaskItem extends ClaimRow<MergeSeasonTaskInfoVo> {
  /**
   * The row needs both halves of a goal: texts, awards and target come from the config, status and
   * progress from the server. A goal with a `jump` of 0 gets no `go`.
   */
  protected describe(goal: MergeSeasonTaskInfoVo): Claim {
    const { config } = goal;
    return {
      title: config.des,
      awards: config.award,
      state: stateOf(goal),
      progress: [goal.value, config.target],
      // Looking up the controller only on the tap keeps the drawing of a row free of it.
      claim: () => MergeSeasonController.getInstance().claim(config),
      go: config.jump
        ? () => goToTask({ funId: config.jump, params: splitParams(config.params), weakGuideId: 0 })
        : undefined,
    };
  }
}

class MergeSeasonActivityItem extends BaseItemRenderer<MergeSeasonCalendarConfigVo> {
  gTxtName: Label;

  constructor() {
    super('skins.mergeSeasonActivityItem');
  }

  protected override drawRow(entry: MergeSeasonCalendarConfigVo): void {
    this.gTxtName.text = entry.name;
  }
}

class MergeSeasonCampItem extends BaseItemRenderer<MergeSeasonCampRankMsgVo> {
  gImgFlag: Image;
  gImgMyCountry: Image;
  gTxtRank: Label;
  gTxtCampName: Label;
  gTxtCampScore: Label;

  constructor() {
    super('skins.mergeSeasonCampItem');
  }

  protected override drawRow(row: MergeSeasonCampRankMsgVo): void {
    // The flag and the colour follow `clientCamp`, while the name and the test for the player's
    // own camp use `camp`. The two must not be swapped.
    this.gImgFlag.source = `campIcon2_json.camp_flag_${row.clientCamp.value}_png`;
    // This compares objects, not ids, so it works only as long as the list is given the manager's
    // own rows and no copies of them.
    this.gImgMyCountry.visible = row === manager().myCampRankVo;
    this.gTxtRank.text = `${row.rank.value}`;
    this.gTxtCampName.text = CountryManager.getInstance().getCampName(row.camp.value);
    // A camp without a colour in the table is written in white.
    this.gTxtCampName.textColor = NATION_COLOURS[row.clientCamp.value] ?? 0xffffff;
    this.gTxtCampScore.text = `${row.score}`;
  }
}

/** The window of a merged server's season: its stage, the ranking of the camps, today's calendar and the goals. */
export class MergeSeasonPanel extends PopPanel {
  gImgBg: Image;
  gTxtActivtyTime: Label;
  gTxtSettlementTime: Label;
  gTxtStageName: Label;
  gTxtStageCountdown: Label;
  gGroupCamps: Group;
  gGroupActivity: Group;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnCalendar: SimpleButton;
  gBtnRule: SimpleButton;
  private gCamps: LumScroller;
  private gToday: LumScroller;
  private gTabs: TabBar;
  private gGoals: LumScroller;

  constructor() {
    super('skins.mergeSeasonPanel', Frame.MAIN);
  }

  protected override configUI(): void {
    const controller = () => MergeSeasonController.getInstance();
    // Makes a list that fills its placeholder from the skin and runs sideways, as both the camps
    // and today's entries do.
    const strip = (place: Group, Cell: ConstructorParameters<typeof LumScroller>[0]) => {
      const list = place.addChild(new LumScroller(Cell, place.width, place.height, 6));
      list.setOrientation('columns');
      return list;
    };
    this.gImgBg.loadByURL(UrlManager.getStrongestKingdomBg());
    this.gCamps = strip(this.gGroupCamps, MergeSeasonCampItem);
    this.gToday = strip(this.gGroupActivity, MergeSeasonActivityItem);
    this.gToday.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      // The event carries the position in the list, so the entry has to be looked up to get the
      // `type` that the calendar opens with.
      const { type } = this.gToday.dataProvider[data] as MergeSeasonCalendarConfigVo;
      this.appDispatcher(EventName.OPEN_MERGE_SEASON_CALENDAR_PANEL, type);
    });
    this.gTabs = this.addChild(new TabBar(WIDE_TABS.gap, 'page'));
    this.gTabs.setScrollerSize(TAB_TEXTS.length * WIDE_TABS.width, WIDE_TABS.height);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(WIDE_TABS.width, getLanguage(id))));
    // Centres the tabs in a width of 640. If a tab were 200 wide, three would take 600 and start
    // at x = 20.
    this.gTabs.position.set((640 - TAB_TEXTS.length * WIDE_TABS.width) / 2, 442);
    // A new tab shows other goals, so its list begins at the top.
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, () => this.showGoals(true));
    this.gGoals = this.addChild(pageList(MergeSeasonTaskItem, 502, 970));
    // The goal's id identifies a row, because `getGoalList` builds new objects on each call and
    // the sorting can move them.
    this.gGoals.idOf = ({ config }: MergeSeasonTaskInfoVo) => config.id;
    this.onTap(this.gBtnRank, () => controller().openWithRanking('MergeSeasonRankPanel'));
    this.onTap(this.gBtnAward, () => controller().openWithRanking('MergeSeasonRankAwardPanel'));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_MERGE_SEASON_SHOP_PANEL));
    // No type is given here, and the calendar's controller then uses 0, the overview of the week.
    this.onTap(this.gBtnCalendar, () => this.appDispatcher(EventName.OPEN_MERGE_SEASON_CALENDAR_PANEL));
    this.onTap(this.gBtnRule, () => GlobalTips.getInstance().showRulesPanel(TEXT_RULES));
  }

  override active(): void {
    super.active();
    this.listen(EventName.MERGE_SEASON_INFO_UPDATE, this.update);
    // Today's calendar entries depend on the weekday, so they change without any message about the
    // season.
    this.listen(EventName.NEW_DAY, this.update);
    // The arrow function keeps the event out of `toStart`. Passed directly, `showGoals` would take
    // the event as true and jump to the top at each update.
    this.listen(EventName.MERGE_SEASON_GOAL_UPDATE, () => this.showGoals());
    this.listen(EventName.MERGE_SEASON_CAMP_RANK_UPDATE, this.showCamps);
    // The tab has to be set before `update`, because `showGoals` reads its index.
    this.gTabs.changeIndexOnly(0);
    this.update();
  }

  private update(): void {
    const { season, startTime, endTime, lastStageEndTime } = manager();
    const date = TimeUtil.getTimeStrBySeconds9;
    const stage = manager().getCurStageVoConfigVo();
    // A season without a title in the table, such as 0 or 11, leaves the title as it is.
    if (TITLES[season - 1]) this.setImgTitle(TITLES[season - 1]);
    this.gTxtActivtyTime.htmlText = getLanguage(TEXT_PERIOD, `${date(startTime)}-${date(endTime)}`);
    // The time is 0 while no stages are known, and the line then stays empty instead of showing a
    // date made from 0.
    this.gTxtSettlementTime.htmlText = lastStageEndTime ? getLanguage(TEXT_SETTLEMENT, date(lastStageEndTime)) : '';
    this.gTxtStageName.text = stage ? `${stage.stageName}：${stage.name}` : '';
    this.gToday.updateData(MergeSeasonCalendarManager.getInstance().getTodayList());
    this.showCountdown();
    this.showCamps();
    this.showGoals();
  }

  private showCountdown(): void {
    const label = this.gTxtStageCountdown;
    const stage = manager().getCurStageInfoVo();
    // The earlier countdown must end first, or it could go on writing to the label after the stage
    // has changed or is gone.
    stopCountDown(label);
    label.text = '';
    // Before the stage starts the label stays empty, since time left would suggest that it is
    // already running.
    if (!stage || GameManager.getInstance().clientTime < stage.startTime) return;
    // At 0 seconds left the text changes to the red notice that the stage is over.
    countDown(label, stage.endTime, (left) =>
      left
        ? getLanguage(TEXT_STAGE_LEFT, HtmlUtil.color(TimeUtil.getTimeStrBySeconds11(left), ColorUtil.GREEN_STR))
        : HtmlUtil.color(getLanguage(TEXT_STAGE_OVER), ColorUtil.RED_STR),
    );
  }

  private showCamps(): void {
    // `sort` works in place, so the list is copied first to leave the manager's order alone. Ranks
    // 3, 1, 4, 2 become 1, 2, 3, and the fourth is cut off.
    this.gCamps.updateData([...manager().campRankList].sort((a, b) => a.rank.value - b.rank.value).slice(0, 3));
  }

  private showGoals(toStart = false): void {
    // The kind comes from the selected tab, whichever kind the update was about.
    const goals = manager().getGoalList(KINDS[this.gTabs.index]);
    this.gGoals.updateData(
      goals.sort((a, b) => claimOrder(stateOf(a)) - claimOrder(stateOf(b))),
      toStart,
    );
    // An update can concern a tab that is not selected, so each tab's dot is set or removed here.
    KINDS.forEach((kind, tab) => {
      if (manager().hasAward(kind)) this.gTabs.showTipIcon(tab, '0', 0, 0);
      else this.gTabs.hidTipIcon(tab);
    });
  }
}
