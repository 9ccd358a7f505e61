/*
 * Shows the levy of one city and sends the request for it. `showPanel` stores the city's position,
 * and each redraw looks the record up in `WarfareManager` through the `levy` getter, so the window
 * holds no copy that could go stale. An update of the list redraws everything, a change in what
 * the player owns redraws the cost, and a timer redraws the wait. A tap on the button opens the
 * tips for a lacking cost, says that no levy is left, or sends the levy and watches for the
 * answers.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ReputationNotEnoughTipsView } from '#ui/tips/ReputationNotEnoughTipsView';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import type { MapLevyVo } from './MapLevyVo';
import { M_MAP_LEVY, M_MAP_LEVY_DATA } from './messages';
import { TEXT_NONE_LEFT } from './texts';

const TEXT_LEFT = 1000511;
const TEXT_NO_TAX_ORDER = 46015;
const TEXT_SEASON_SHOP = 46016;
const TEXT_ITEM_SHOP = 46017;
const TITLE = 7503;
/** The only item among the costs that is bought. The others are earned. */
const TAX_ORDER = 100228;

/** What a city of the player's nation pays, and how often. */
export class MapLevyPanel extends PopPanel {
  gTopImg: Image;
  gAwards: MapAwardStrip;
  gTxtLeft: Label;
  gTxtTip: Label;
  /** `gNext` shows the time until the next levy is allowed. If no levy is missing, `gTxtFull` is shown instead. */
  gNext: Group;
  gTxtFull: Label;
  gBarNext: ProgressBar;
  gTxtNext: Label;
  gCost: Group;
  gCostIcon: Image;
  gTxtCost: Label;
  gBtnLevy: SimpleButton;
  /**
   * Set by `showPanel` before anything is drawn. The `levy` getter reads it without a check, so
   * nothing that uses the getter may run earlier. With its `levyType` of 0 the object is sent as
   * it is with `MAP_LEVY_SEND`.
   */
  private city: { posX: number; posY: number; levyType: number };

  constructor() {
    super('skins.mapLevyPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnLevy, this.onLevy);
    this.onTap(this.gCostIcon, () => {
      // Looked up at the tap, since the first cost can differ from city to city. Without a cost
      // the tips are for the levy coin.
      const tid = this.levy?.levyCosts[0]?.propId ?? MoneyId.LEVY_COIN;
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: 1 });
    });
  }

  protected override registerGlobalEventHandler(): void {
    const player = RoleManager.selfPlayerVo;
    this.listen(WarfareManager.getInstance(), EventName.MAP_LEVY_LIST_UPDATE, this.updateView);
    this.listen(player, SelfPlayerVo.SHENGWANG_CHANGE, this.showCost);
    this.listen(player, SelfPlayerVo.UPDATE_LEVYCOIN, this.showCost);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showCost);
    this.listen(EventName.OPEN_PROPSHOP_VIEW, this.close);
    this.listen(EventName.GET_WAY_TURN, this.close);
  }

  override deActive(): void {
    super.deActive();
    // `showWait` takes the timer off only when no time is left, so a window that closes earlier
    // has to do it here.
    Timer.remove(this, this.showWait);
  }

  showPanel(posX: number, posY: number): void {
    // The city has to be set first, since `updateView` finds the levy by its position.
    this.city = { posX, posY, levyType: 0 };
    this.gTopImg.loadByURL(UrlManager.getLevyBg());
    this.open();
    this.updateView();
  }

  /** Without a record, the texts are emptied, since the window may have shown another city before. */
  updateView(): void {
    const { levy } = this;
    this.gTxtLeft.htmlText = levy ? LanguageUtil.getLanguage(TEXT_LEFT, levy.leftCount) : '';
    // Without a record `leftCount` is undefined and not 0, so the hint stays hidden then too.
    this.gTxtTip.visible = levy?.leftCount === 0;
    this.gAwards.show(levy?.awards ?? []);
    this.showCost();
    // Added again on each update, because `showWait` removes the timer when the wait is over. The
    // call after it fills in the time at once. It has to come second, so that it can take the
    // timer off again if there is nothing to wait for.
    Timer.add(1, 0, this, this.showWait);
    this.showWait();
  }

  private get levy(): MapLevyVo | null {
    return WarfareManager.getInstance().getLevyData(this.city.posX, this.city.posY);
  }

  private showCost(): void {
    const cost = this.levy?.levyCosts[0];
    this.gCost.visible = !!cost;
    if (!cost) return;
    const { propId, count } = cost;
    const owned = MoneyUtil.getItemCountbytid(propId);
    this.gCostIcon.loadByURL(iconUrlOf(propId));
    // Owning exactly the price is enough: 50 or 150 against a price of 50 is green, 49 is red.
    this.gTxtCost.htmlText = `${HtmlUtil.color(owned, owned >= count ? ColorUtil.GREEN_STR : ColorUtil.RED_STR)}/${count}`;
  }

  private showWait(): void {
    const { levy, gBarNext } = this;
    const left = Math.max(0, levy?.leftTime ?? 0);
    // When the time is up, the bar stays full if the player has to wait for further levies after this one.
    const isFilling = !!levy && (left > 0 || levy.leftCount < levy.maxLevyCount - 1);
    // A levy can be missing with no time left, so both the time and the count decide. Without a
    // record neither the wait nor the full text is shown.
    this.gTxtFull.visible = !!levy && !left && levy.leftCount >= levy.maxLevyCount;
    this.gNext.visible = !!levy && !this.gTxtFull.visible;
    this.gTxtNext.text = `(${TimeUtil.getTimeStrBySeconds(left)})`;
    // A `cdTime` of 0 is replaced by 1 as well, so the bar's maximum is never 0.
    gBarNext.maximum = levy?.cdTime || 1;
    // With a `cdTime` of 600 and 150 seconds left, the bar stands at 450. With no time left and a
    // maximum of 3 levies, it is full at a count of 1, but empty at 2, where none would follow the
    // one that is due.
    gBarNext.value = isFilling ? gBarNext.maximum - left : 0;
    if (!left) Timer.remove(this, this.showWait);
  }

  private onLevy(): void {
    const { levy } = this;
    if (!levy) return;
    const [cost] = levy.levyCosts;
    // The cost is checked before the count, so a player who lacks both is told about the cost.
    if (cost && MoneyUtil.getItemCountbytid(cost.propId) < cost.count) this.showShortage(cost.propId);
    else if (levy.leftCount <= 0) Message.say(TEXT_NONE_LEFT);
    else {
      // Count and position are copied before sending, since the check below runs later, when the
      // window may show another city.
      const { leftCount } = levy;
      const { posX, posY } = this.city;
      const isRefusal = ({ errorCode }: M_MAP_LEVY) => errorCode > 0;
      attempt(() => {
        this.appDispatcher(EventName.MAP_LEVY_LIST_SEND);
        this.appDispatcher(EventName.MAP_LEVY_SEND, this.city);
      })
        .unless(M_MAP_LEVY, isRefusal)
        // `M_MAP_LEVY` comes first, but only `M_MAP_LEVY_DATA` has the price of the next levy.
        .until(M_MAP_LEVY_DATA, () => {
          // A list that still has the old count doesn't count as the answer. If 3 were left at the
          // tap, 3 is passed over and 2 is accepted. A city that has no record any more is
          // accepted too.
          const now = WarfareManager.getInstance().getLevyData(posX, posY);
          return !now || now.leftCount < leftCount;
        });
    }
  }

  private showShortage(tid: number): void {
    const tips = ReputationNotEnoughTipsView.getInstance();
    if (tid === TAX_ORDER) {
      // `getLanguage` is called without its object here, so it must not depend on `this`.
      const { getLanguage } = LanguageUtil;
      tips.setBtnLabel(getLanguage(TEXT_SEASON_SHOP), getLanguage(TEXT_ITEM_SHOP), getLanguage(TEXT_NO_TAX_ORDER));
      tips.setCallback1(() => {
        this.close();
        this.appDispatcher(EventName.OPEN_MERGE_SEASON_SHOP_PANEL);
      });
      tips.setCallback2(() => {
        this.close();
        this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.PROP);
      });
    }
    tips.show();
  }
}
