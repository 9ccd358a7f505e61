/*
 * Shows the plays in two tabs, and leads a player in the guide to the right row. Both tabs use the
 * same page class, which picks its plays by its tab index. The page redraws its rows on new counts
 * and on the events that can change a red dot, while the panel around it marks the tabs on the
 * latter. The last tab is stored in GamePlayManager, so it outlives the panel.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { PopTabView } from '#ui/base/PopTabView';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { GamePlayController } from './GamePlayController';
import { enterPlay, GamePlayItem } from './GamePlayItem';
import { GamePlayManager } from './GamePlayManager';
import { playDotEvents, playWaits } from './plays';

const TITLE = 5;
const TAB_TEXTS = [1000538, 1000537];
const TIME_LIMITED_TAB = 1;
const GUIDE_STEP = 3;
const GUIDED = [
  { stage: 'THOUSAND_FLOORS_TOWER', systemId: SystemIconID.THOUSAND_FLOORS_TOWER },
  { stage: 'DAILY_COPY', systemId: SystemIconID.DAILY_DUP },
];
const ROW_PITCH = 256;
/** The middle of a row's button. */
const BUTTON = { x: 520, y: 205 };

const hub = () => GamePlayManager.getInstance();
/**
 * Tabs count from 0 and the types of plays from 1, so tab 0 lists type 1.
 */
const playsOf = (tab: number) => hub().getPlayDataByPlayType(tab + 1);
/**
 * Gives the first stage that is at its third step, or undefined if the guide isn't here.
 */
const guided = () => GUIDED.find(({ stage }) => tutorial.checkIsInGuide(stage, GUIDE_STEP));

class GamePlayTabView extends PopTabView {
  gImgBanner: Image;
  private gList: LumScroller;

  constructor() {
    super('skins.gamePlayPanel');
  }

  protected override configUI(): void {
    // The page covers the window's close button, so it mustn't take touches itself.
    this.touchArea = false;
    this.gList = this.addChild(pageList(GamePlayItem, 226, 1056));
  }

  override active(): void {
    super.active();
    for (const event of [EventName.UPDATE_GAMEPLAY_VIEW, ...playDotEvents]) this.listen(event, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.gImgBanner.loadByURL(UrlManager.getGamePlayBgBgUrl(this.tabIndex + 1));
    this.gList.updateData(playsOf(this.tabIndex), true);
    this.addGuide();
  }

  private updateView(): void {
    this.gList.updateData(playsOf(this.tabIndex));
  }

  private addGuide(): void {
    const { stage, systemId } = guided() ?? {};
    if (!stage || !systemId) return;
    const { gList } = this;
    const index = playsOf(this.tabIndex).findIndex(({ openId }) => openId === systemId);
    // The play isn't listed in this tab, so there is no row to point at. The stage is ended so
    // that the guide doesn't wait for it.
    if (index < 0) {
      tutorial.recordGuideStageEnd(stage);
      return;
    }
    // Scrolls just far enough to bring the row's lower edge into the list. With a height of 1000,
    // index 4 needs 5 * 256 - 1000 = 280, and its button is then at 1024 + 205 - 280 = 949 within
    // the list. Index 1 needs no scrolling, and its button is at 461.
    const scroll = Math.max(0, (index + 1) * ROW_PITCH - gList.height);
    gList.scrollV = scroll;
    tutorial.pointAt({
      stage,
      step: GUIDE_STEP,
      view: this,
      x: gList.x + BUTTON.x,
      y: gList.y + index * ROW_PITCH + BUTTON.y - scroll,
      // Enters the play directly by its system, as a tap on the row would.
      tap: () => enterPlay(systemId),
    });
  }
}

/** The challenges and the plays of limited time. */
export class GamePlayPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  override active(): void {
    const { tab } = hub();
    // The guide always starts in the first tab. Otherwise the last tab is shown again, unless it
    // isn't open for this player.
    this.setIndex(!guided() && this.getTabIsOpen(tab) ? tab : 0);
    super.active();
    for (const event of playDotEvents) this.listen(event, this.checkTabBubble);
    this.checkTabBubble();
  }

  override deActive(): void {
    // The index may be negative when no tab is chosen, and 0 is stored then. It is read before the
    // base class shuts the panel down.
    hub().tab = Math.max(0, this.gCurIndex);
    super.deActive();
  }

  override onUncovered(): void {
    // Attempts may have been used up in the window that lay on top. The answer makes the page
    // redraw itself.
    GamePlayController.getInstance().askForCounts();
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    // Only the tab of limited time has a condition. If its configuration is missing, it counts as
    // open.
    const opening = index === TIME_LIMITED_TAB ? hub().getSysFunOpenData(SystemIconID.TIME_LIMIT_PLAY) : null;
    if (!opening || opening.isOpened) return true;
    if (showMessage) Message.show(opening.conditionDes);
    return false;
  }

  protected override initClasss(): void {
    // There must be one class for each tab, so the list is derived from the tabs' texts.
    this.gClass = TAB_TEXTS.map(() => GamePlayTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private checkTabBubble(): void {
    // A closed tab gets no mark, even if one of its plays has something waiting, since the player
    // couldn't go there.
    for (const tab of TAB_TEXTS.keys())
      this.markTab(tab, this.getTabIsOpen(tab) && playsOf(tab).some(({ openId }) => playWaits(openId)));
  }
}
