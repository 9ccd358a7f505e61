/*
 * Shows the current cycle: its condition, the number of heroes left and a row of cards. The cards
 * are made once, in the constructor, and `updateView` refills them from the manager when the
 * window opens and when news arrives. The window holds no state of the game, so a refresh can run
 * at any time.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GetFamousHeroItem } from './GetFamousHeroItem';
import { GetFamousHeroManager } from './GetFamousHeroManager';
import { BY_CITY } from './messages';

const TEXT_CYCLE = 1020249;
const TEXT_CITIES = 1020250;
const TEXT_LEVEL = 1020251;
const TEXT_LEFT = 1020294;
const TEXT_MET = 14500;
const TEXT_NOT_MET = 14501;
/**
 * The cards start at x = 44, 239 and 434.
 */
const CARDS = { count: 3, x: 44, y: 708, pitch: 195 };

const { getLanguage } = LanguageUtil;

/** The full-screen window with the cycle's cards, of which the player takes one. */
export class GetFamousHeroPanel extends PopPanel {
  gImgBg: Image;
  gContent: Group;
  gTxtCycle: Label;
  gTxtCondition: Label;
  gTxtLeft: Label;
  gBtnBack: SimpleButton;
  readonly gCards: readonly GetFamousHeroItem[];

  constructor() {
    super('skins.getFamousHeroPanel', { ...Frame.BARE, bgIsAtTheTop: true });
    this.gImgBg.loadByURL(UrlManager.getGetFomousHeroBgUrl());
    this.gCards = Array.from({ length: CARDS.count }, (_, at) => {
      const card = this.gContent.addChild(new GetFamousHeroItem());
      card.position.set(CARDS.x + CARDS.pitch * at, CARDS.y);
      return card;
    });
    this.onTap(this.gBtnBack, () => this.close());
    this.setSize(640, GameUtil.stageHeight);
  }

  /**
   * The width is fixed, so only a changed stage height needs a new size.
   */
  override fitStage(): void {
    if (this.height !== GameUtil.stageHeight) this.setSize(640, GameUtil.stageHeight);
  }

  override active(): void {
    super.active();
    // The main city's level can be what the condition asks for, so its rise may change the text
    // and the marks without a message about the cycle.
    for (const news of [EventName.GET_FAMOUS_HERO_INFO_UPDATE, EventName.MAIN_CITY_UPGRADE_LEVEL])
      this.listenPerFrame(news, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const famous = GetFamousHeroManager.getInstance();
    const { canGet, condition, goal } = famous;
    // The same goal is a number of cities or a level, so the kind of the condition picks the
    // sentence.
    const wanted = getLanguage(condition[0] === BY_CITY ? TEXT_CITIES : TEXT_LEVEL, goal);
    const state = HtmlUtil.color(
      getLanguage(canGet ? TEXT_MET : TEXT_NOT_MET),
      canGet ? ColorUtil.GREEN_STR : ColorUtil.RED_STR,
    );
    const cards = famous.getCardList();
    this.gTxtCycle.text = getLanguage(TEXT_CYCLE, famous.cycle);
    // Set as HTML because the second half carries its own colour.
    this.gTxtCondition.htmlText = wanted + state;
    this.gTxtLeft.htmlText = getLanguage(TEXT_LEFT, famous.heroesLeft);
    // Places without a card are hidden, and cards beyond the third have no place. `canGet` holds
    // for the cycle, so each card gets the same mark.
    this.gCards.forEach((item, at) => {
      item.visible = at < cards.length;
      if (item.visible) item.show(cards[at], canGet);
    });
  }
}
