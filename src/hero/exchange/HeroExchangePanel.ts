/*
 * Shows the offers of one exchange event that give a hero, as a row of heads, with the price, the
 * times left and the button of the selected one. `show` sets the activity before it opens the
 * window, because the list and the sent request both read its id. A new list goes through
 * `updateHeroListView` to `setSelect`, which draws the hero and then the price. A purchase or a
 * change in the bag runs only `updateExchange`, so the selection and the scroll position stay as
 * they are.
 */
import type { CampaignHallVo } from '#activity/hall/CampaignHallVo';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { HeroShowcase } from '../details/HeroShowcase';
import { HeroManager } from '../own/HeroManager';
import { HeroExchangeHeadView } from './HeroExchangeHeadView';
import { HeroExchangeManager } from './HeroExchangeManager';
import type { HeroExchangeVo } from './HeroExchangeVo';

const TEXT_EXCHANGE = 66121;
const TEXT_NO_TOKENS = 66122;
const TEXT_SOLD_OUT = 66123;
const TEXT_TIME_LEFT = 66008;
const TEXT_TYPES = 44101;
const TEXT_TIMES_LEFT = 7612201;
const TITLES = { first: 109, second: 110 };
const HELP_ID = 2001;
const TIME_STYLE = 5;

const { getLanguage } = LanguageUtil;
const manager = () => HeroExchangeManager.getInstance();

/** The window of an exchange event, in which the player gets heroes for tokens. */
export class HeroExchangePanel extends HeroShowcase {
  gTxtTime: Label;
  gGroupShowcase: Group;
  gImgToken: Image;
  gTxtTokens: Label;
  gTxtTimes: Label;
  gBtnExchange: SimpleButton;
  private gStrip: LumScroller;
  private gActivityId = 0;
  /**
   * An object of the manager's own list, so the new `exchangeTimes` of a purchase can be read here
   * without another lookup. A new list brings new objects; the selection is then found again by
   * its hero.
   */
  private gCurrent: HeroExchangeVo | null = null;

  constructor() {
    super('skins.heroExchangePanel', Frame.MAIN);
  }

  protected override configUI(): void {
    super.configUI();
    this.gStrip = this.addChild(new LumScroller(HeroExchangeHeadView, 600, 132));
    this.gStrip.anchors = { left: 20, fromBottom: 249 };
    this.gStrip.setOrientation('columns');
    // The event carries the place in the row, not the offer's `index`.
    this.gStrip.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) => this.setSelect(data as number));
    this.onTap(this.gBtnExchange, this.exchange);
    this.onTap(this.gImgToken, () => GlobalTips.getInstance().showGoodsTipsById(this.gCurrent?.needItemTid ?? 0));
  }

  /**
   * Does nothing for an icon that has no event at the moment.
   */
  show(iconId: number): void {
    const entry = manager().entryOf(iconId);
    if (!entry) return;
    this.gActivityId = entry.id;
    // Forgets the choice of an earlier visit, so the window opens at the first head.
    this.gCurrent = null;
    this.setImgTitle(iconId === SystemIconID.HERO_EXCHANGE_2_ICON ? TITLES.second : TITLES.first);
    this.open();
    this.updateHeroListView();
    this.showTimeLeft(entry);
  }

  /**
   * Only a new list can change which heads there are. The other two events change counts, for
   * which a redraw of the numbers is enough.
   */
  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_EXCHANGE_PANEL_UPDATE, this.updateHeroListView);
    this.listen(EventName.HERO_EXCHANGE_SUCCESS, this.updateExchange);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateExchange);
  }

  protected explainRules(): void {
    this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_ID);
  }

  protected override explainType(): void {
    GlobalTips.getInstance().showRulesPanel(TEXT_TYPES);
  }

  private updateHeroListView(): void {
    // The row leaves out offers with `heroId` 0, so a place in it can differ from the place in the
    // manager's list.
    const exchanges = (manager().getHeroListByActivityId(this.gActivityId) ?? []).filter(({ heroId }) => heroId);
    // Keeps the same hero selected when the list is replaced. If he is gone, or nobody was
    // selected, `findIndex` gives -1 and the first place is taken.
    const at = Math.max(
      0,
      exchanges.findIndex(({ heroId }) => heroId === this.gCurrent?.heroId),
    );
    // Must come before `setSelect`, which takes the offer from the row's data.
    this.gStrip.dataProvider = exchanges;
    this.gStrip.scrollToIndex(at);
    this.setSelect(at);
  }

  private setSelect(at: number): void {
    // In an empty row even place 0 has no offer, so the selection becomes null and `exchange` does
    // nothing.
    this.gCurrent = (this.gStrip.dataProvider[at] as HeroExchangeVo | undefined) ?? null;
    const hero = HeroManager.getInstance().getHeroConfigData(this.gCurrent?.heroId ?? 0);
    this.gStrip.selectedIndex = hero ? at : -1;
    this.revealHead(at);
    // Without a hero, a tap on the details would have nothing to explain.
    this.gGroupShowcase.visible = hero !== null;
    if (hero) this.showHero(hero);
    this.updateExchange();
  }

  /** Scrolls the row only as far as needed to show the whole head. */
  private revealHead(at: number): void {
    // With a row 600 wide, a head 120 wide at 650 ends at 770. From a scroll of 0 the row moves to
    // 170, just enough to show its right edge; from 700 it moves back to 650, the head's left
    // edge. A head already in full view leaves the scroll unchanged.
    const { gStrip } = this;
    const head = gStrip.getItemByIndex(at);
    if (!head) return;
    gStrip.scrollH = Math.min(head.x, Math.max(gStrip.scrollH, head.x + head.width - gStrip.width));
  }

  /**
   * Redraws what depends on the bag and on the count of exchanges. The row is updated even when no
   * offer is selected.
   */
  private updateExchange(): void {
    this.gStrip.updateData();
    if (!this.gCurrent) return;
    const { tokens, needItemTid, needItemCount, isSoldOut, exchangeTimes, maxChangeTimes } = this.gCurrent;
    const isShort = tokens < needItemCount;
    this.gImgToken.loadByURL(iconUrlOf(needItemTid));
    this.gTxtTokens.htmlText = HtmlUtil.color(
      `${tokens}/${needItemCount}`,
      isShort ? ColorUtil.RED_STR : ColorUtil.GREEN_STR,
    );
    // With 3 allowed and 1 taken it shows 2. A count above the limit shows 0 instead of a negative
    // number.
    this.gTxtTimes.text = getLanguage(TEXT_TIMES_LEFT, Math.max(0, maxChangeTimes - exchangeTimes));
    this.gBtnExchange.enabled = !isSoldOut && !isShort;
    // The label tells only whether the offer is sold out; a lack of tokens shows in the red count.
    this.gBtnExchange.textId = isSoldOut ? TEXT_SOLD_OUT : TEXT_EXCHANGE;
  }

  /**
   * Sends the offer's own `index`, since its place in the filtered row may differ. The count isn't
   * changed here: the manager sets it from the server's answer, and the event that follows redraws
   * the numbers.
   */
  private exchange(): void {
    const { gCurrent, gActivityId: activityId } = this;
    if (!gCurrent || gCurrent.isSoldOut) return;
    if (gCurrent.isExchangeable)
      this.appDispatcher(EventName.SEND_HERO_EXCHANGE, { activityId, index: gCurrent.index });
    else Message.say(TEXT_NO_TOKENS);
  }

  private showTimeLeft(entry: CampaignHallVo): void {
    const write = (seconds: number) =>
      seconds > 0
        ? getLanguage(TEXT_TIME_LEFT) + TimeUtil.getTimeStrBySecond(seconds, TIME_STYLE)
        : getLanguage(TEXT_EVENT_OVER);
    // The countdown gets a moment in server time, not a duration: at second 1000 with 60 left it
    // ends at 1060.
    countDown(this.gTxtTime, GameManager.getInstance().serverSec + entry.getSurplusTime(), write, () => {
      Message.say(TEXT_EVENT_OVER);
      this.close();
    });
    // An event with no time left needs no running countdown, so it is stopped right after its
    // start.
    if (entry.getSurplusTime() <= 0) stopCountDown(this.gTxtTime);
  }
}
