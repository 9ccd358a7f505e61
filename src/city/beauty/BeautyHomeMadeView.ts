/*
 * Shows the player's own beauties in two rows of cards, together with his energy and the button
 * that spends it on a summon. All values come from BeautyHomeManager and are read again at each of
 * its updates. A summon goes out as an event, and its result returns through the manager's own
 * event, which opens the meeting panel.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { tutorial } from '#guide/tutorial/tutorial';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { BeautyHomeItem } from './BeautyHomeItem';
import { BeautyHomeManager, type Summoned } from './BeautyHomeManager';
import { BeautyHomeSummonSuccesPanel } from './BeautyHomeSummonSuccesPanel';
import { TEXT_TIRED } from './texts';

const TEXT_EMPTY = 7304107;
const TEXT_ENERGY = 7304108;
const TEXT_NEXT_ENERGY = 7304109;
const TEXT_RESTED = 7304110;

const LIST = { top: 148, bottom: 143 };
const GAP = 10;

const text = LanguageUtil.getLanguage;
const manager = () => BeautyHomeManager.getInstance();

/** The page with the player's own beauties. */
export class BeautyHomeMadeView extends PopTabView {
  gBar: ProgressBar;
  gTxtEnergy: Label;
  gTxtTime: Label;
  gBtnSummon: SimpleButton;
  private gList: LumScroller;
  private meeting?: BeautyHomeSummonSuccesPanel;

  constructor() {
    super('skins.beautyHomeMadeView');
  }

  protected override configUI(): void {
    // The list calls this when it needs a card, so a card made after the page has grown gets the
    // new height at once. Cards that already exist are resized by grow.
    const makeCard = () => {
      const card = new BeautyHomeItem();
      card.fit(this.cardHeight);
      return card;
    };
    this.gList = this.addChild(new LumScroller(makeCard, 640, 794, 12, GAP, 18, GAP));
    this.gList.setOrientation('rows', 2);
    this.gList.anchors = LIST;
    this.onTap(this.gBtnSummon, this.summon);
  }

  override grow(room: number): void {
    super.grow(room);
    for (const card of this.gList.shownCells as BeautyHomeItem[]) card.fit(this.cardHeight);
  }

  override active(): void {
    super.active();
    tutorial.pointAt({ stage: 'BEAUTY_HOME', step: 3, view: this.gBtnSummon, tap: () => this.summon() });
    this.listen(EventName.UPDATE_BEAUTY_HOME_MADE_VIEW, this.refresh);
    // The manager looks for this listener to learn whether the page can show a meeting. Without
    // it, the rewards of a summon are shown directly.
    this.listen(manager(), BeautyHomeManager.SUMMON_BEAUTY_SUCCESS, this.showMeeting);
    // Must come before the first refresh, so that the cards are drawn with current upgrade flags.
    manager().isCanUpgrade();
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
    this.meeting?.removeFromParent();
  }

  /** The height at which two rows fill the list. */
  private get cardHeight(): number {
    // Three gaps are taken off: above, between and below the rows. A list 794 high gives (794 -
    // 30) / 2 = 382, the normal height of a card.
    return Math.floor((this.gList.height - 3 * GAP) / 2);
  }

  private refresh(): void {
    const { beautyList, energy, maxEnergy, refreshTime } = manager();
    this.gList.updateData(beautyList);
    BeautyTipsManager.showIfNone(this, beautyList.length, TEXT_EMPTY);
    this.gBar.maximum = maxEnergy;
    this.gBar.value = energy;
    this.gTxtEnergy.text = text(TEXT_ENERGY, energy, maxEnergy);
    // A countdown still running from the last refresh would write over the text for full energy.
    stopCountDown(this.gTxtTime);
    if (energy >= maxEnergy) this.gTxtTime.text = text(TEXT_RESTED);
    else countDown(this.gTxtTime, refreshTime, (left) => text(TEXT_NEXT_ENERGY, TimeUtil.getTimeStrBySeconds(left)));
  }

  private summon(): void {
    if (manager().energy > 0) this.appDispatcher(EventName.REQUEST_SUMMON_BEAUTY);
    else Message.say(TEXT_TIRED);
  }

  private showMeeting({ data }: EngineEvent): void {
    const { heroId, beautyExp } = data as Summoned;
    // The panel is made at the first summon and used again afterwards. deActive only takes it off
    // the screen.
    this.meeting ??= new BeautyHomeSummonSuccesPanel();
    this.meeting.setData(heroId, beautyExp);
    this.meeting.showPanel();
  }
}
