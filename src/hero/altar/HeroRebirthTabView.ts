/*
 * Runs the page on which the player chooses a hero or card, sees what an undo would give back,
 * confirms it and watches the result. Everything on display follows from the tab and the current
 * choice: setIndex clears the choice, choose sets it and empties the preview, and updateView
 * redraws the page. Previews and results arrive later as events, so they are compared with the
 * current choice before they are used. While a result is playing, gIsPlaying blocks new choices
 * and undos.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { Clock } from '#engine/time/Clock';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { AlertII } from '#ui/alert/AlertII';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { HeroAltarManager } from './HeroAltarManager';
import { HeroRebirthGetPropPanel } from './HeroRebirthGetPropPanel';
import { HeroRebirthHalfBodyItem } from './HeroRebirthHalfBodyItem';
import { type AltarItemMsgVo, AltarParam, altarItemsOf, M_HERO_ALTAR_UNDO } from './messages';

/**
 * The text tables down to QUESTION_TEXTS are indexed by the tab, 0 for rebirth and 1 for rollback,
 * so their entries must keep the same order. These texts also label the undo button.
 */
const TAB_TEXTS = [993107, 993108];
const TITLE_TEXTS = [994009, 993110];
const SECOND_TITLE_TEXTS = [994005, 993111];
const DESCRIPTION_TEXTS = [994006, 993113];
const SECOND_DESCRIPTION_TEXTS = [994007, 993114];
const QUESTION_TEXTS = [994008, 993109];
const TEXT_REBIRTH_COST = 994010;
const TEXT_CHOOSE = 33371;
const REBIRTH = 0;
const ROLLBACK = 1;
const PICTURE_Y = 440;
const PITCH = 120;
const RESULT_TIME = 500;

const { getLanguage } = LanguageUtil;
const altar = () => HeroAltarManager.getInstance();

/** The altar's page. A rebirth undoes a hero's levels; a rollback lowers the quality of a hero or a card. */
export class HeroRebirthTabView extends PopTabView {
  gImgBg: Image;
  gImgMark: Image;
  gGroupPicture: Group;
  gBtnSelect: SimpleButton;
  gBtnChange: SimpleButton;
  gBtnUndo: SimpleButton;
  gGroupDesc: Group;
  gTxtTitle1: Label;
  gTxtTitle2: Label;
  gTxtDesc1: Label;
  gTxtDesc2: Label;
  gGroupPreview: Group;
  gScroller: Scroller;
  gGroupReturns: Group;
  gReturns: PropRow;
  gImgGold: Image;
  gTxtCost: Label;
  private gTabs: TabBar;
  private gPicture: HeroRebirthHalfBodyItem;
  private gLowered: HeroHeadItem;
  private gTab: number;
  /**
   * Null when nothing or a card is chosen. The callers of choose pass at most one id that isn't 0,
   * so a hero and a card are not chosen together.
   */
  private gHero: HeroVo | null;
  private gCardId: number;
  /**
   * Set by playResult and cleared by stopMotions, which also runs at each redraw and when the page
   * is left.
   */
  private gIsPlaying: boolean;
  /** The hero or card (by id) that was undone last. When the answer comes, the player may have chosen another. */
  private gUndone: HeroVo | number;

  constructor() {
    super('skins.heroRebirthTabView');
  }

  protected override configUI(): void {
    this.gTabs = this.addChild(new TabBar(4, 'page'));
    this.gTabs.position.set(104, 126);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(214, getLanguage(id))));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, () => this.setIndex(this.gTabs.index));
    this.gPicture = this.gGroupPicture.addChild(new HeroRebirthHalfBodyItem());
    this.gPicture.position.set(-102, -152);
    this.gLowered = this.gGroupReturns.addChild(new HeroHeadItem());
    this.gImgGold.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN_CONFIG);
    for (const part of [this.gBtnSelect, this.gBtnChange, this.gImgMark]) this.onTap(part, this.openChoice);
    this.onTap(this.gBtnUndo, this.ask);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_REBIRTH_SELECT_HERO, ({ data }) => this.choose(data, 0));
    this.listen(EventName.HERO_ROLLBACK_SELECT_HERO, ({ data }) => this.choose(data, 0));
    this.listen(EventName.HERO_CARD_ROLLBACK_SELECT_HERO, ({ data }) => this.choose(0, data));
    // The answer may come after the player has changed the tab or the hero, so both must still
    // match.
    this.listen(EventName.HERO_REBIRTH_PREVIEW_MSG, ({ data }) => {
      if (this.gTab === REBIRTH && data.heroId === this.gHero?.heroId) this.showPreview(data.itemList);
    });
    this.listen(EventName.HERO_ROLLBACK_PREVIEW_MSG, ({ data }) => {
      // Only a hero's rollback also passes the hero, which adds the head with the lowered quality
      // in front of the items.
      if (this.gTab === ROLLBACK && data.heroId === this.gHero?.heroId) this.showPreview(data.itemList, this.gHero);
    });
    this.listen(EventName.HERO_CARD_ROLLBACK_PREVIEW_MSG, ({ data }) => {
      // This needs no check of the tab, because changing it sets gCardId to 0 and a late answer
      // for the old card no longer matches.
      if (data.itemId === this.gCardId) this.showPreview(data.itemList);
    });
    this.listen(EventName.HERO_REBIRTH_MSG, () => this.playResult(altar().rebirthItemList));
    this.listen(EventName.HERO_ROLLBACK_MSG, () => this.playResult(altar().rollbackItemList));
    this.listen(EventName.HERO_CARD_ROLLBACK_MSG, () => this.playResult(altar().rollbackItemList2));
    // Forced because gTab may still be REBIRTH from the last time the page was shown. Without
    // that, setIndex would return early and keep the old choice.
    this.setIndex(REBIRTH, null, true);
  }

  override deActive(): void {
    super.deActive();
    this.stopMotions();
  }

  setIndex(index: number, _data: unknown = null, force = false): void {
    if (index === this.gTab && !force) return;
    this.gTab = index;
    this.gTabs.changeIndexOnly(index);
    this.gImgBg.loadByURL(index === REBIRTH ? UrlManager.getHeroRebirthBg() : UrlManager.getHeroRollbackBg());
    this.gTxtTitle1.textId = TITLE_TEXTS[index];
    this.gTxtTitle2.textId = SECOND_TITLE_TEXTS[index];
    this.gTxtDesc1.textId = DESCRIPTION_TEXTS[index];
    this.gTxtDesc2.textId = SECOND_DESCRIPTION_TEXTS[index];
    this.gBtnUndo.textId = TAB_TEXTS[index];
    // A choice doesn't carry over to the other tab. This also redraws the page and stops a running
    // animation.
    this.choose(0, 0);
  }

  private get isChosen(): boolean {
    return !!this.gHero || this.gCardId > 0;
  }

  /**
   * A rebirth's price depends on the hero's quality, which is added to the parameter's id: quality
   * 3 reads the parameter REBIRTH_GOLD + 3. A rollback has one price for heroes and cards.
   */
  private get cost(): number {
    return param(
      this.gTab === REBIRTH ? AltarParam.REBIRTH_GOLD + (this.gHero?.quality ?? 0) : AltarParam.ROLLBACK_GOLD,
    );
  }

  private choose(heroId: number, cardId: number): void {
    this.gHero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
    this.gCardId = cardId;
    // The preview of the new choice comes from the server later, so the items of the previous one
    // are removed at once.
    this.showPreview([]);
    this.updateView();
  }

  private updateView(): void {
    const { isChosen, gGroupPicture, cost } = this;
    this.stopMotions();
    for (const part of [this.gImgMark, this.gBtnSelect, this.gGroupDesc]) part.visible = !isChosen;
    for (const part of [gGroupPicture, this.gBtnChange, this.gGroupPreview]) part.visible = isChosen;
    if (!isChosen) {
      // A stopped loop can leave the mark anywhere between 366 and 406, so it is put back before
      // the loop starts again.
      this.gImgMark.y = 406;
      tween(this.gImgMark, { loop: true }).to({ y: 366 }, 1000).to({ y: 406 }, 1000);
      return;
    }
    this.gTxtCost.text =
      this.gTab === REBIRTH ? getLanguage(TEXT_REBIRTH_COST, cost) : `${cost} ${getLanguage(TAB_TEXTS[ROLLBACK])}`;
    if (this.gHero) this.gPicture.updateView(this.gHero);
    else this.gPicture.updateView2(this.gCardId);
    // playResult shrinks the picture to nothing and moves it down, so scale and position must be
    // restored before the next choice is shown.
    gGroupPicture.scale.set(1);
    gGroupPicture.y = PICTURE_Y;
    tween(gGroupPicture).to({ y: PICTURE_Y - 40 }, 500, ease.quad.out);
  }

  private showPreview(itemList: readonly AltarItemMsgVo[], lowered: HeroVo | null = null): void {
    this.gLowered.visible = !!lowered;
    if (lowered) {
      this.gLowered.heroId = lowered.heroId;
      // The head shows the hero as it will be after the rollback, one quality lower: a hero of
      // quality 5 appears with 4, in the name's color too.
      this.gLowered.quality = lowered.quality - 1;
      this.gLowered.name = HtmlUtil.color(
        lowered.heroConfigVo?.name ?? '',
        ColorUtil.getPropColorStr(lowered.quality - 1),
      );
    }
    const heads = Number(!!lowered);
    // Centers the row, or starts it at 0 if it is too wide. In a scroller 600 wide, a head and 2
    // items take 360, so the head is at 120, the items start at 240 and the group is 480 wide. A
    // head and 6 items take 840, so left is 0 and the row scrolls.
    const left = Math.max(0, Math.floor((this.gScroller.width - PITCH * (heads + itemList.length)) / 2));
    this.gLowered.x = left;
    this.gReturns.x = left + PITCH * heads;
    this.gReturns.show(altarItemsOf(itemList));
    this.gGroupReturns.width = this.gReturns.x + PITCH * itemList.length;
    this.gScroller.scrollH = 0;
  }

  private openChoice(): void {
    if (this.gIsPlaying) return;
    PopPanelManager.creatPanel(
      this.gTab === REBIRTH ? 'heroAltar.HeroRebirthSelectPanel' : 'heroAltar.HeroRollbackSelectPanel',
      true,
    );
  }

  private ask(): void {
    if (this.gIsPlaying) return;
    if (this.isChosen) AlertII.ask(getLanguage(QUESTION_TEXTS[this.gTab]), this.undo, this);
    else Message.say(TEXT_CHOOSE);
  }

  private undo(): void {
    // Checked again because the choice or the animation may have changed while the question was
    // open.
    if (this.gIsPlaying || !this.isChosen) return;
    if (!MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, this.cost)) return;
    const request = this.gHero
      ? attempt(this.gTab === REBIRTH ? EventName.HERO_REBIRTH : EventName.HERO_ROLLBACK, this.gHero.heroId)
      : attempt(EventName.HERO_CARD_ROLLBACK, this.gCardId);
    // Remembered only for a request that was sent, since playResult uses it to tell whether the
    // result belongs to what is on display now.
    if (request.isSent) this.gUndone = this.gHero ?? this.gCardId;
    request.until(M_HERO_ALTAR_UNDO).done(({ itemList }) => {
      // An open page has already begun to show the result.
      if (!this.gAlreadyShowed) HeroRebirthGetPropPanel.getInstance().showPanel(altarItemsOf(itemList));
    });
  }

  private playResult(items: readonly ComPropNumVo[]): void {
    // The player has chosen something else in the meantime, so the items are shown at once and the
    // new choice stays untouched. Heroes are compared as objects, not by id.
    if ((this.gHero ?? this.gCardId) !== this.gUndone) {
      HeroRebirthGetPropPanel.getInstance().showPanel(items);
      return;
    }
    // Must come before the flag is set, because stopMotions clears it.
    this.stopMotions();
    this.gIsPlaying = true;
    tween(this.gGroupPicture.scale).to({ x: 0, y: 0 }, RESULT_TIME, ease.cubic.in);
    tween(this.gGroupPicture)
      .to({ y: 560 }, RESULT_TIME, ease.cubic.in)
      .call(() => this.choose(0, 0));
    // The items are shown even if the player has left this tab, which stops the animation.
    Clock.getInstance().setTimeout(() => HeroRebirthGetPropPanel.getInstance().showPanel(items), this, RESULT_TIME);
  }

  private stopMotions(): void {
    this.gIsPlaying = false;
    // The scale is a tween target of its own, so stopping the picture's tweens alone would let it
    // go on shrinking.
    for (const target of [this.gImgMark, this.gGroupPicture, this.gGroupPicture.scale]) stopTweens(target);
  }
}
