/*
 * Lets the player turn a carousel of camps, order one or ten summons for the camp in front, and
 * watch the cost's icon fly into the carousel before the result opens. The carousel's `shown` camp
 * decides the texts, the prices and the order, so a turn has to be followed by `refresh`. The
 * order leaves as a bus event, and the answer returns through the party manager to `onResult`,
 * which starts the flight or shows the result at once. `endFlight` undoes what a wait or a flight
 * changed on the page.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { attempt } from '#core/wire/Attempt';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Rect } from '#engine/ui/Rect';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampCallItem } from './CampCallItem';
import { CampCarousel } from './CampCarousel';
import { HeroPartyManager } from './HeroPartyManager';
import { M_WISDOM_ACTION } from './messages';
import type { SummonButton } from './SummonButton';
import { campOfSummon, leftOfRun, TEN } from './summons';

const TEXT_RUN = 994315;
const TEXT_SHORT = 66122;
const TEXT_UNDER_WAY = 994327;
/** Texts and effects by the index of the camp, from 1. */
const CAMP_TEXTS = [994328, 994329, 994330, 994331];
const RESULT_EFFECTS = [9409, 9411, 9412, 9410];
const AMBIENT_EFFECT = 5024;
const DISPLACE_TAB = 2;
/** A shorter move of the finger is a tap on a banner. */
const LEAST_SWIPE = 24;
/**
 * The length of each of the two legs of the icon's flight.
 */
const FLIGHT = 600;
/**
 * How long after the start of the result effect the result opens.
 */
const BLAZE = 1500;
const DESIGN_HEIGHT = 1066;
/**
 * The middle of the carousel on a page of the design height; `heart` adapts it to the real height.
 */
const HEART = { x: 320, y: 580 };
const ICON = 80;

const party = () => HeroPartyManager.getInstance();

/** The page for summons that bring heroes of one camp. */
export class CampCallTabView extends PopTabView {
  gImgBg: Image;
  gGroupRing: Group;
  gBtnOne: SummonButton;
  gBtnTen: SummonButton;
  gBtnPrevious: SimpleButton;
  gBtnNext: SimpleButton;
  gBtnPreview: SimpleButton;
  gBtnExchange: SimpleButton;
  gImgItem: Image;
  gImgCoin: Image;
  gTxtItem: Label;
  gTxtCoin: Label;
  gTxtRun: Label;
  private gCarousel: CampCarousel;
  /** Takes all touches from the request until its result is shown. */
  private gBlocker: Rect;
  /**
   * The icon of the summon's cost, which flies from the button into the carousel.
   */
  private gFlyImg: Image;
  private gAmbient?: Effect;
  private gBlaze: Effect | null;
  /**
   * Where the finger went down; null after it has been lifted.
   */
  private touchX: number | null;
  /**
   * Whether the last touch was a swipe. It keeps its value after the touch ends, because
   * `onCardTap` reads it.
   */
  private hasSwiped: boolean;

  constructor() {
    super('skins.CampCallTabView');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCampCallBg('bg.jpg'));
    this.gImgCoin.loadByURL(iconUrlOf(MoneyId.EXCHANGE_JADE));
    this.gCarousel = this.gGroupRing.addChild(new CampCarousel());
    this.gFlyImg = new Image();
    // With the pivot in the middle, the icon's position is its middle, and it shrinks towards that
    // point.
    this.gFlyImg.pivot.set(ICON / 2, ICON / 2);
    this.gBlocker = new Rect();
    // Invisible, but still there to be touched: a tap on it tells the player that a summon is
    // under way.
    this.gBlocker.alpha = 0;
    this.gBlocker.touchEnabled = true;
    this.onTap(this.gBlocker, () => Message.say(TEXT_UNDER_WAY));
    this.onTap(this.gBtnOne, () => this.summon(1));
    this.onTap(this.gBtnTen, () => this.summon(TEN));
    this.onTap(this.gBtnPrevious, () => this.turnBy(-1));
    this.onTap(this.gBtnNext, () => this.turnBy(1));
    this.onTap(this.gBtnPreview, () => this.appDispatcher(EventName.SHOW_HEROPICTURE_PANEL));
    this.onTap(this.gBtnExchange, () =>
      this.appDispatcher(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: DISPLACE_TAB }),
    );
    this.onTap(this.gImgItem, () => this.showTips(this.costOf(1).tid));
    this.onTap(this.gImgCoin, () => this.showTips(MoneyId.EXCHANGE_JADE));
  }

  override active(): void {
    super.active();
    party().showGetHero = true;
    this.listen(this.gGroupRing, EngineTouchEvent.TOUCH_BEGIN, this.onTouchBegin);
    this.listen(this.gGroupRing, EngineTouchEvent.TOUCH_END, this.onTouchEnd);
    this.listen(CampCallItem.SELECT_ITEM, this.onCardTap);
    this.listen(party(), EventName.CHANGE_HEROPARTY_TIMEINFO, this.refresh);
    this.listen(party(), HeroPartyManager.UPDATE_FLAG, this.updateFlag);
    // This listener also steers the controller: while it is there, the controller hands results to
    // this page instead of opening the result panel itself.
    this.listen(party(), HeroPartyManager.UPDATE_RESULT, this.onResult);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_EXCHANGECOIN, this.updateFlag);
    this.gAmbient = Effect.createEffect(AMBIENT_EFFECT);
    this.gAmbient.customScaleX = 1.5;
    this.gAmbient.customScaleY = 1.5;
    this.gAmbient.showEffect(320, 770, this.gGroupRing, 0);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    party().showGetHero = false;
    this.gAmbient?.reset();
    this.gAmbient = undefined;
    // Leaving in the middle of a turn would keep banners between places, so they are put where the
    // turn would have ended.
    this.gCarousel.settle();
    this.endFlight();
  }

  updateFlag(): void {
    const { held } = this.costOf(1);
    this.gTxtItem.text = MoneyUtil.formatMoney(held);
    this.gTxtItem.textColor = held ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.gTxtCoin.text = MoneyUtil.formatMoney(RoleManager.selfPlayerVo.exchangeCoin);
    this.gBtnOne.marked = held > 0;
    this.gBtnTen.marked = held >= TEN;
  }

  /**
   * The price for the camp in front, so the same count can give another item after a turn.
   */
  private costOf(count: number) {
    return party().costOf({ type: this.gCarousel.shown.type, count });
  }

  private refresh(): void {
    const { index, counter } = this.gCarousel.shown;
    const name = LanguageUtil.getLanguage(CAMP_TEXTS[index - 1]);
    this.gTxtRun.htmlText = LanguageUtil.getLanguage(TEXT_RUN, leftOfRun(party().freeCountAndTimeVo[counter]), name);
    this.gImgItem.loadByURL(iconUrlOf(this.costOf(1).tid));
    this.gBtnOne.showCost(this.costOf(1));
    this.gBtnTen.showCost(this.costOf(TEN));
    this.updateFlag();
  }

  private turnBy(steps: number): void {
    // The sum may leave the range, and the carousel wraps it: from camp 4 one step on gives 5,
    // which is camp 1, and from camp 1 one step back gives 0, which is camp 4. `shown` changes as
    // soon as the turn starts, so `refresh` needn't wait for the motion.
    this.gCarousel.turnTo(this.gCarousel.shown.index + steps);
    this.refresh();
  }

  private onTouchBegin({ stageX }: EngineTouchEvent): void {
    this.touchX = stageX;
    this.hasSwiped = false;
  }

  private onTouchEnd({ stageX }: EngineTouchEvent): void {
    // Without a known start the way is 0, which is no swipe.
    const way = stageX - (this.touchX ?? stageX);
    this.touchX = null;
    this.hasSwiped = Math.abs(way) >= LEAST_SWIPE;
    // A swipe to the right turns one camp on, since the next camp's banner stands on the left and
    // comes to the front.
    if (this.hasSwiped) this.turnBy(Math.sign(way));
  }

  private onCardTap({ data }: LumEvent<number>): void {
    // A swipe that ends on a banner mustn't turn the carousel a second time as a tap. The
    // difference makes `turnBy` arrive at the tapped camp: with camp 2 in front and a tap on 4, it
    // is 2 steps.
    if (!this.hasSwiped) this.turnBy(data - this.gCarousel.shown.index);
  }

  private showTips(tid: number): void {
    this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid, count: MoneyUtil.getItemCountbytid(tid) });
  }

  private summon(count: number): void {
    const { tid, held, count: needed } = this.costOf(count);
    if (held < needed) {
      this.showTips(tid);
      Message.say(TEXT_SHORT);
      return;
    }
    const { type, index } = this.gCarousel.shown;
    // Loading starts with the order, so that the effect has the time of the answer and of the
    // first leg to get ready.
    Effect.preLoadEffect(RESULT_EFFECTS[index - 1]);
    const order = attempt(EventName.SEND_HEROPARTY_ACTION_INFO, { type, count })
      .until(M_WISDOM_ACTION)
      .failed(() => this.gBlocker.removeFromParent());
    // An attempt that has already ended wouldn't take the blocker away again, so it is put up just
    // for one that still waits.
    if (order.isWaiting) this.block();
  }

  private block(): void {
    this.gBlocker.width = GameUtil.stageWidth;
    this.gBlocker.height = GameUtil.stageHeight;
    LayerManager.alertLayer.addChild(this.gBlocker);
  }

  private onResult({ data }: LumEvent<M_WISDOM_ACTION>): void {
    const result = party().resultOf(data);
    const camp = campOfSummon(result.type);
    // Opening the panel is handed over before the flight starts, and `showResult` releases it with
    // `tellNews`.
    this.holdNews(() => this.appDispatcher(EventName.OPEN_HEROPARTY_RESULT_PANEL, result));
    // There is no flight for a summon that belongs to no camp, or while the result panel is
    // already open.
    if (!camp || PopPanelManager.getPanel('heroParty.HeroPartyResultPanel')?.isPop) {
      this.showResult();
      return;
    }
    // This has to come before `block`, since it also removes the blocker.
    this.endFlight();
    this.block();
    const isSingle = result.times === 1;
    const { x, y, width, height } = isSingle ? this.gBtnOne : this.gBtnTen;
    const token = this.addChild(this.gFlyImg);
    // The icon follows the type in the answer, not the camp that is in front by now.
    token.loadByURL(iconUrlOf(party().costOf({ type: camp.type, count: 1 }).tid));
    token.position.set(x + width / 2, y + height / 2);
    token.scale.set(1);
    this.gBtnOne.visible = false;
    this.gBtnTen.visible = false;
    // The icon keeps its size on the first leg and shrinks to a fifth on the second.
    tween(token.scale).wait(FLIGHT).to({ x: 0.2, y: 0.2 }, FLIGHT, ease.cubic.inOut);
    // The icon swings out to the left for one summon and to the right for ten, 225 from the middle
    // either way. The effect starts at 600, the icon arrives at 1200, and after a wait of 900 the
    // result opens at 2100, which is `BLAZE` after the start of the effect.
    tween(token)
      .to({ x: isSingle ? 95 : 545, y: this.heart.y - 25 }, FLIGHT, ease.cubic.inOut)
      .call(() => this.blaze(RESULT_EFFECTS[camp.index - 1]))
      .to(this.heart, FLIGHT, ease.cubic.inOut)
      .wait(BLAZE - FLIGHT)
      .call(this.showResult, this);
  }

  private blaze(effectId: number): void {
    this.gBlaze = Effect.createEffect(effectId);
    this.gBlaze.needPlay = true;
    // An effect that has played to its end is forgotten, so that `endFlight` doesn't reset it.
    this.gBlaze.showEffect(this.heart.x, this.heart.y, this, -1, () => (this.gBlaze = null));
  }

  /** The middle of the carousel, which follows the middle of the page. */
  private get heart(): Point {
    // On a page 1266 high, which is 200 more than the design, the middle moves down by 100 to 680.
    return { x: HEART.x, y: HEART.y + (this.height - DESIGN_HEIGHT) / 2 };
  }

  private showResult(): void {
    this.endFlight();
    this.tellNews();
  }

  /**
   * Can be called at any time, also without a flight. The tweens have to be stopped, or their
   * calls would still start the effect and show the result after the page was left.
   */
  private endFlight(): void {
    stopTweens(this.gFlyImg);
    stopTweens(this.gFlyImg.scale);
    this.gFlyImg.removeFromParent();
    this.gBlocker.removeFromParent();
    this.gBlaze?.reset();
    this.gBlaze = null;
    this.gBtnOne.visible = true;
    this.gBtnTen.visible = true;
  }
}
