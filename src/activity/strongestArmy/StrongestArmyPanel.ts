/*
 * Fills the contest's main window from the data that `StrongestArmyManager` holds. On opening it
 * draws at once with what the manager already has, then asks for fresh info and for the ranking of
 * the servers, and the update events redraw the parts they concern. The buttons only send events,
 * so the windows they lead to are opened elsewhere. No contest data is kept in fields here: each
 * redraw reads the manager again.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { escapeMarkup } from '#engine/text/markup';
import type { RankEntry } from '#social/chart/RankEntry';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import type { PageTabs } from '#ui/window/PageTabs';
import { PopPanel } from '#ui/window/PopPanel';
import type { Podium } from '../contest/Podium';
import { GoalType, RankType, type StrongestArmyRankVo } from './records';
import { StrongestArmyManager } from './StrongestArmyManager';
import { StrongestArmyMyTargetTab, StrongestArmyServerTargetTab } from './tabs';
import { TEXT_NAMELESS } from './texts';

const TITLE = 460;
const HELP = 1043;
/**
 * The position in this list is the index of the tab, and `checkFlag` sets its marks by the same
 * index, so a page and its goal type must stay in one row.
 */
const PAGES = [
  { textId: 994420, Tab: StrongestArmyMyTargetTab, type: GoalType.OWN },
  { textId: 1020221, Tab: StrongestArmyServerTargetTab, type: GoalType.SERVER },
];
const PAGE = [608, 540] as const;
const TEXT_NAME = 1020222;
const TEXT_SCORE = 1020223;
const TEXT_LEFT = 65717;
const TEXT_OVER = 994440;
const CAPTION_COLOUR = '#d6cead';

const { getLanguage } = LanguageUtil;
const army = () => StrongestArmyManager.getInstance();

/** The row of a server, which also names its best player. */
function serverEntry({ entry, playerName }: StrongestArmyRankVo): RankEntry {
  const caption = (textId: number) => HtmlUtil.color(getLanguage(textId), CAPTION_COLOUR);
  // `value` and `note` are markup because of the coloured captions, so the player's name is
  // escaped: a name such as `<b>A</b>` appears as typed. An empty name gives way to the text for
  // the nameless.
  return {
    ...entry,
    value: `${caption(TEXT_SCORE)}${entry.value}`,
    note: `${caption(TEXT_NAME)}${escapeMarkup(playerName) || getLanguage(TEXT_NAMELESS)}`,
  };
}

/** The contest's window: the best three servers, the countdown, and the goals of the player and of his server. */
export class StrongestArmyPanel extends PopPanel {
  gImgBg: Image;
  gPodium: Podium;
  gTabs: PageTabs;
  gTxtActivityTime: Label;
  gBtnMyScore: SimpleButton;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnDesc: SimpleButton;

  constructor() {
    super('skins.strongestArmyPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getStrongestArmyBg());
    this.gTabs.setPages(PAGES.map(({ textId, Tab }) => ({ textId, make: () => new Tab(...PAGE) })));
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_STRONGEST_ARMY_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_STRONGEST_ARMY_RANK_AWARD_PANEL));
    this.onTap(this.gBtnMyScore, () => this.appDispatcher(EventName.OPEN_STRONGEST_ARMY_MY_SCORE_VIEW));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_ARMY_INFO_UPDATE, this.updateView);
    // The ranking windows ask for other rankings and cause the same event, but the podium shows
    // only the servers.
    this.listen(EventName.STRONGEST_ARMY_RANK_UPDATE, ({ data: type }) => {
      if (type === RankType.SERVERS) this.updateRank();
    });
    this.listenPerFrame(EventName.STRONGEST_ARMY_GOAL_UPDATE, this.checkFlag);
    this.listen(EventName.CLOSE_STRONGEST_ARMY_PANEL, this.close);
    this.gTabs.setIndex(0);
    this.updateRank();
    this.showTime();
    this.checkFlag();
    // The requests go out after the listeners are in place, so their answers replace what was just
    // drawn from older data.
    this.appDispatcher(EventName.SEND_STRONGEST_ARMY_INFO_CMD);
    this.appDispatcher(EventName.SEND_STRONGEST_ARMY_RANK_CMD, { type: RankType.SERVERS });
  }

  /**
   * The return keeps a window that has just been closed from starting a new countdown.
   */
  private updateView(): void {
    if (!army().isActvityOpen) {
      this.close();
      return;
    }
    this.showTime();
    this.checkFlag();
  }

  /**
   * The contest can stay open past `endTime` while goals can still be claimed. Then no seconds are
   * left, and the red text takes the place of the countdown.
   */
  private showTime(): void {
    countDown(this.gTxtActivityTime, army().endTime, (left) =>
      left
        ? getLanguage(TEXT_LEFT) + HtmlUtil.color(TimeUtil.getTimeStrBySeconds11(left), ColorUtil.GREEN_STR)
        : HtmlUtil.color(getLanguage(TEXT_OVER), ColorUtil.RED_STR),
    );
  }

  /**
   * Before the first answer there is no ranking, and the podium gets an empty list.
   */
  private updateRank(): void {
    this.gPodium.show((army().rankingOf(RankType.SERVERS)?.list ?? []).map(serverEntry));
  }

  /**
   * Passes false as well as true, so a mark goes away once the last award of its page is claimed.
   */
  private checkFlag(): void {
    for (const [page, { type }] of PAGES.entries()) this.gTabs.mark(page, army().hasAward(type));
  }
}
