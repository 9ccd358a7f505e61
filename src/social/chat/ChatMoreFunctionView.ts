/*
 * Offers two pages, one with expressions and one with the player's heroes, and sends the choice
 * out as an event, so the text input and the chat react without being known here. A tap on an
 * expression is dispatched at once. A tap on a hero goes through onHeroTap, which may ask about
 * the price first, and ends in share. The free shares, the price and the share count are read from
 * the hero manager each time they are needed, and show requests a fresh count whenever the panel
 * opens.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt, tellToWait } from '#core/wire/Attempt';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { EngineImage } from '#engine/ui/EngineImage';
import { HeroHeadStarView } from '#hero/head/HeroHeadStarView';
import { HeroManager } from '#hero/own/HeroManager';
import { M_HERO_SHARE_COUNT } from '#hero/own/messages';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import { canPay } from '#ui/cost/price';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ExpressionPicker } from './ExpressionPicker';

const TEXT_FREE_SHARES = 44222;
const TEXT_ASK_PRICE = 44223;
const TEXT_PRICE = 44224;
const TEXT_NO_HEROES = 7607006;
const Page = { EXPRESSIONS: 0, HEROES: 1 } as const;

const heroes = () => HeroManager.getInstance();
const withNumber = (textId: number, count: number) =>
  LanguageUtil.getLanguage(textId, HtmlUtil.color(count, ColorUtil.GREEN_STR));

/**
 * The list hands each row a plain hero id as its data. This class passes that id on to the head
 * and sets both display flags again whenever the row gets a new hero.
 */
class SharedHead extends HeroHeadStarView {
  /**
   * The getter has to be overridden together with the setter. In JavaScript an accessor that
   * defines only one of them hides the inherited other, and reading data would give undefined.
   */
  override get data(): number {
    return this.heroId;
  }

  override set data(heroId: number) {
    this.heroId = heroId;
    this.isShowLv = this.isShowFight = true;
  }
}

/** The panel above the text input, with expressions and with heroes to share. A tap outside closes it. */
export class ChatMoreFunctionView extends BaseContainer {
  gImgBg: EngineImage;
  gImgChosen: EngineImage;
  gTabExpressions: Group;
  gTabHeroes: Group;
  gGroupExpressions: Group;
  gGroupHeroes: Group;
  gTxtShares: Label;
  private gHeroList: LumScroller;

  constructor() {
    super('skins.ChatMoreFunctionView');
  }

  static getInstance(): ChatMoreFunctionView {
    return single(ChatMoreFunctionView);
  }

  /** Closes the panel on a page. It is static, so that no panel has to be created for it. */
  static hideOn(page: DisplayObject): void {
    // If the page has no such panel among its direct children, nothing happens.
    page.children.find((child) => child instanceof ChatMoreFunctionView)?.removeFromParent();
  }

  protected override configUI(): void {
    this.gGroupExpressions.addChild(
      new ExpressionPicker((code) => this.appDispatcher(EventName.CHAT_SELECT_EXPRESSION, code)),
    );
    this.gHeroList = this.gGroupHeroes.addChild(new LumScroller(SharedHead, 632, 214, -4, 8, 12, 5));
    this.gHeroList.setOrientation('rows', 4);
    this.gHeroList.scrollPolicyH = 'off';
    this.gHeroList.addEventListener(LumScroller.ITEM_SELECTED, this.onHeroTap, this);
    this.onTap(this.gTabExpressions, () => this.setIndex(Page.EXPRESSIONS));
    this.onTap(this.gTabHeroes, () => this.setIndex(Page.HEROES));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.HERO_SHARE_COUNT_UPDATE, this.updateShareNum);
    // The listener is on the stage because a touch outside the panel never reaches the panel
    // itself.
    this.listen(LayerManager.stage, EngineTouchEvent.TOUCH_BEGIN, this.onStageTouch);
  }

  get isShow(): boolean {
    return this.parent !== null;
  }

  show(parent: DisplayObject, x: number, y: number): void {
    parent.addChild(this);
    this.position.set(x, y);
    // The answer comes later and redraws the text through HERO_SHARE_COUNT_UPDATE. The page is
    // already set up before that with the values known so far.
    this.appDispatcher(EventName.REQUEST_HERO_SHARE_COUNT);
    this.setIndex(Page.EXPRESSIONS);
  }

  hide(): void {
    this.removeFromParent();
  }

  setIndex(index: number): void {
    const showsHeroes = index === Page.HEROES;
    this.gGroupHeroes.visible = showsHeroes;
    this.gGroupExpressions.visible = !showsHeroes;
    this.gImgChosen.x = (showsHeroes ? this.gTabHeroes : this.gTabExpressions).x;
    // The list has to be updated before updateShareNum is called, because that method reads the
    // list's length to choose its text.
    this.gHeroList.updateData(showsHeroes ? heroes().embattleHeroList2.map(({ heroId }) => heroId) : [], true);
    this.updateShareNum();
  }

  private updateShareNum(): void {
    // An empty list comes first and gives the text about having no heroes. Otherwise a negative
    // shareCount leaves the text empty, 2 free shares show TEXT_FREE_SHARES with 2, and 0 free
    // shares at a price of 50 show TEXT_PRICE with 50.
    const { freeHeroShareCount: free, heroShareCostGold: price, shareCount } = heroes();
    const offer = free ? withNumber(TEXT_FREE_SHARES, free) : withNumber(TEXT_PRICE, price);
    const cost = shareCount < 0 ? '' : offer;
    this.gTxtShares.htmlText = this.gHeroList.dataProvider.length ? cost : LanguageUtil.getLanguage(TEXT_NO_HEROES);
  }

  /** Sharing a hero asks the player about the price. His answer must not count as a tap outside. */
  private onStageTouch({ target }: EngineTouchEvent): void {
    if (LayerManager.alertLayer.contains(target)) return;
    // The background picture is a part of the panel, yet a touch on it closes the panel like one
    // outside.
    if (target === this.gImgBg || !this.contains(target)) this.hide();
  }

  private onHeroTap(): void {
    // Until the server has sent how many heroes were shared today, it isn't known whether this costs gold.
    if (heroes().shareCount < 0) {
      this.appDispatcher(EventName.REQUEST_HERO_SHARE_COUNT);
      tellToWait();
      return;
    }
    // The hero and the price are kept in constants because the answer to the question may come
    // much later. What is then checked and shared is what the player was asked about, even if the
    // selection has changed.
    const heroId = this.gHeroList.dataProvider[this.gHeroList.itemIndex] as number;
    const count = heroes().heroShareCostGold;
    // The gold is checked when the player agrees, not when the question appears, and without
    // enough of it share is not called.
    const pay = () => canPay([{ tid: MoneyId.GOLD_COIN, count }]) && this.share(heroId);
    if (heroes().freeHeroShareCount) this.share(heroId);
    else AlertII.ask(withNumber(TEXT_ASK_PRICE, count), pay, this, NoAlertType.HERO_SHARE_BY_GOLD);
  }

  private share(heroId: number): void {
    const order = attempt(EventName.CHAT_SELECT_SHARE_HERO, { heroId }).until(M_HERO_SHARE_COUNT);
    // If the order was not sent, the panel stays open and the player can tap again.
    if (order.isSent) this.hide();
  }
}
