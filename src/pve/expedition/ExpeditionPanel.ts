/*
 * Shows the player's expeditions as a scrolling list, with the score towards the next box, the
 * token stock and the price of a refresh. The panel keeps no expedition data: each redraw reads
 * ExpeditionManager or the bag, and the listeners set up in `active` choose which part to redraw.
 * Taps open other windows, show a message or send requests, and the answers come back through
 * those same events. After a dispatch the list is sorted late, through one timer that is shared by
 * `onChanged` and `deActive`.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay, shortFor } from '#ui/cost/price';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EXPEDITION_TOKEN } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';
import { EXPEDITION_HELP, REFRESH_TOKEN } from './ExpeditionConst';
import { ExpeditionItem, REFRESH_EFFECT_TIME } from './ExpeditionItem';
import { ExpeditionManager } from './ExpeditionManager';

const TEXT_REFRESHED = 14134;
const TEXT_REFRESH = 50006;
const TEXT_GOLD_REFRESH = 66051;
const TEXT_EMPTY = 66052;
const TEXT_FREE = 994097;
const TEXT_LOSES_BEST = 994098;
const TEXT_GOLD_LOSES_BEST = 994099;
const TEXT_NOTHING_FINISHED = 7618004;
const TEXT_ABOUT_SCORE = 7618005;
const SCORE_EFFECT = 5040;
const GUIDE = { stage: 'EXPEDITION', step: 3 };

const { getLanguage } = LanguageUtil;
const manager = () => ExpeditionManager.getInstance();
const held = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
/**
 * Wraps an amount of gold in the list of costs that `canPay` and `shortFor` take.
 */
const gold = (count: number) => [{ tid: MoneyId.GOLD_COIN, count }];

export class ExpeditionPanel extends PopPanel {
  gImgBanner: Image;
  gBtnBox: SimpleButton;
  gImgBoxName: Image;
  gImgScore: Image;
  gBarScore: ProgressBar;
  gTxtScore: Label;
  gImgToken: Image;
  gBarToken: ProgressBar;
  gTxtToken: Label;
  gGroupList: Group;
  gTxtFree: Label;
  gGroupPrice: Group;
  gImgPrice: Image;
  gTxtRefreshTokens: Label;
  gBtnRefresh: SimpleButton;
  gBtnReceiveAll: SimpleButton;
  gBtnRules: SimpleButton;
  private gList: LumScroller;
  /**
   * Handle of the pending sort. There is at most one, because `onChanged` clears the old timer
   * before it sets a new one.
   */
  private gSortTimer = 0;
  private readonly gSparkle = new LoopingEffect(SCORE_EFFECT, (effect) => {
    effect.showEffect(this.gBtnBox.width / 2, this.gBtnBox.height / 2, this.gBtnBox);
  });

  constructor() {
    super('skins.expeditionPanel', Frame.MAIN_RISING);
    this.setImgTitle(236);
  }

  protected override configUI(): void {
    const { gGroupList } = this;
    this.gImgBanner.loadByURL(UrlManager.getExpeditionBannerBgUrl());
    this.gList = gGroupList.addChild(new LumScroller(ExpeditionItem, gGroupList.width, gGroupList.height, 0, 6));
    this.gList.anchors = { top: 0, bottom: 0 };
    this.gList.scrollPolicyV = 'on';
    Effect.preLoadEffect(SCORE_EFFECT);
    // The box id is read at the tap, so the window opens for the current box even if it has
    // changed since the panel was built.
    this.onTap(this.gBtnBox, () =>
      PopPanelManager.creatPanel('expedition.ExpeditionBoxPanel')?.showPanel(manager().boxId),
    );
    this.onTap(this.gImgScore, () => Message.say(TEXT_ABOUT_SCORE));
    this.onTap(this.gImgToken, () => this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, EXPEDITION_TOKEN));
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, EXPEDITION_HELP));
    this.onTap(this.gBtnRefresh, this.askRefresh);
    this.onTap(this.gBtnReceiveAll, this.receiveAll);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateHoldings);
    this.listen(RoleManager.getInstance().selfPlayerVo, SelfPlayerVo.EXPEDITION_SCORE, this.updateBox);
    this.listen(RoleManager.getInstance().selfPlayerVo, SelfPlayerVo.JIN_BI_CHANGE, this.updateRefresh);
    // A new list is shown from its start, while the other redraws keep the default `toStart =
    // false`.
    this.listen(EventName.UPDATE_EXPEDITION_LIST, () => this.updateList(true));
    this.listen(EventName.UPDATE_EXPEDITION_DATA, ({ data }) => this.onChanged(data));
    this.listen(EventName.UPDATE_EXPEDITION_BOX, this.updateBox);
    this.listen(EventName.UPDATE_EXPEDITION_REFRESH_COUNT, this.updateRefresh);
    this.listen(EventName.SHOW_EXPEDITION_SOCRE_ANIMATION, this.sparkle);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    // Sorting comes before `updateHoldings`, which hands the manager's array to the list. The
    // guide comes last, because it looks for a cell in the filled list.
    manager().sortExpeditions();
    this.updateBox();
    this.updateHoldings();
    this.addGuide();
  }

  /**
   * Drops the pending sort, so that `sortRows` does not run for a panel that has been closed.
   */
  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.gSortTimer);
    this.gSparkle.shown = false;
  }

  private get rows(): ExpeditionItem[] {
    return this.gList.shownCells as ExpeditionItem[];
  }

  /**
   * Takes the token limit from the last city in `passCityId`. With no city the index is -1, the
   * lookup finds nothing and the limit is 0. Then 7 tokens give a bar of 7 out of 7 with the text
   * "7". With no tokens either, the final 1 keeps the maximum above zero. It also redraws the
   * refresh button and the list, since both depend on what the bag holds.
   */
  private updateHoldings(): void {
    const campaign = MapManager.getInstance();
    const { passCityId } = campaign;
    const limit = campaign.getCityData(passCityId[passCityId.length - 1])?.expeditionMax ?? 0;
    const tokens = held(EXPEDITION_TOKEN);
    // The limit to show comes with the first city that the player takes. Until then the bar is always full.
    this.gBarToken.maximum = limit || tokens || 1;
    this.gBarToken.value = tokens;
    this.gTxtToken.text = limit ? `${tokens}/${limit}` : `${tokens}`;
    this.updateRefresh();
    this.updateList();
  }

  /**
   * Leaves the old picture in place if the box has no config. The score is not capped at the
   * price, so the text can read "60/50".
   */
  private updateBox(): void {
    const { boxId, score, canOpenBox } = manager();
    const box = manager().getBoxConfigVo(boxId);
    if (!box) return;
    this.gBtnBox.source = `expedition_json.expedition_box_0_${box.color}_png`;
    this.gBtnBox.marked = canOpenBox;
    this.gImgBoxName.source = `expedition_json.expedition_box_name_${box.color}_png`;
    this.gBarScore.maximum = box.price;
    this.gBarScore.value = score;
    this.gTxtScore.text = `${score}/${box.price}`;
  }

  private sparkle(): void {
    // Going through false first starts the effect anew when the score rises again while it is
    // still shown.
    this.gSparkle.shown = false;
    this.gSparkle.shown = true;
  }

  /**
   * Covers three cases. A price of 0 shows the free text and no label. Otherwise a held token is
   * used first, so the label says 1 whatever the gold price is. Without tokens it shows the gold
   * price, for example 30, in red if the player is short of gold.
   */
  private updateRefresh(): void {
    const price = manager().refreshPrice;
    const tokens = held(REFRESH_TOKEN);
    const color = !tokens && shortFor(gold(price)) ? ColorUtil.RED_STR : '#F0F0F1';
    this.gTxtRefreshTokens.text = `${tokens}`;
    this.gBtnRefresh.isFree = !price;
    this.gTxtFree.visible = !price;
    this.gGroupPrice.visible = !!price;
    this.gImgPrice.source = tokens ? 'expedition_json.refreshIcon_png' : 'moneyIcon_json.moneyIcon_2_png';
    this.gTxtFree.text = getLanguage(TEXT_FREE);
    this.gBtnRefresh.label = price ? HtmlUtil.color(`${tokens ? 1 : price} ${getLanguage(TEXT_REFRESH)}`, color) : '';
  }

  private updateList(toStart = false): void {
    const list = manager().expeditionVoArray;
    // The list gets a copy, so it does not share the manager's own array.
    this.gList.updateData([...list], toStart);
    this.gBtnReceiveAll.enabled = this.gBtnReceiveAll.marked = list.some(({ isCanReceive }) => isCanReceive);
    BeautyTipsManager.showIfNone(this, list.length, TEXT_EMPTY, 159, 464);
  }

  /**
   * Redraws at once, but leaves the sorting until the row's effect has had its time; sorting now
   * would move the row away under the effect. A row that is not on the screen gets no effect, yet
   * the sort still follows. A second dispatch within that time restarts the wait.
   */
  private onChanged(justSent?: number): void {
    this.updateList();
    // Compared with undefined, because 0 is a valid index.
    if (justSent === undefined) return;
    this.rows.find(({ itemIndex }) => itemIndex === justSent)?.showRefreshEffect();
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gSortTimer);
    this.gSortTimer = clock.setTimeout(this.sortRows, this, REFRESH_EFFECT_TIME);
  }

  private sortRows(): void {
    manager().sortExpeditions();
    this.updateList();
  }

  /**
   * Here `price` is the gold that this refresh will take: 0 if it is free or a token is held. Only
   * a refresh that costs no gold and loses no best expedition goes ahead without a question. If
   * both gold and a best expedition are at stake, one question covers both, unless the player has
   * silenced that kind; then the plain gold question takes its place.
   */
  private askRefresh(): void {
    const price = held(REFRESH_TOKEN) ? 0 : manager().refreshPrice;
    const losesBest = manager().haveNotDispBestExpedition();
    const { EXPEDITION_GOLD_BEST: BEST, EXPEDITION_REFRESH } = NoAlertType;
    const ask = (textId: number, kind: number) =>
      AlertII.ask(getLanguage(textId, price), () => canPay(gold(price)) && this.refresh(), null, kind);
    if (!price && !losesBest) this.refresh();
    else if (!price) ask(TEXT_LOSES_BEST, BEST);
    else if (losesBest && !AlertII.getNoAlertIsByType(BEST)) ask(TEXT_GOLD_LOSES_BEST, BEST);
    else ask(TEXT_GOLD_REFRESH, EXPEDITION_REFRESH);
  }

  /**
   * Reports success only after the new list has arrived, and stays silent if that list is empty.
   */
  private refresh(): void {
    attempt(EventName.REQUEST_EXPEDITION_LIST_REFRESH)
      .until(EventName.UPDATE_EXPEDITION_LIST)
      .done(() => manager().expeditionVoArray.length && Message.say(TEXT_REFRESHED));
  }

  private receiveAll(): void {
    // A speed-up sets the status before the server has answered, so an expedition with
    // `isTouchedSpeed` may look finished too early and is left out. The button looks at
    // `isCanReceive` alone, which is why a tap can still find nothing to claim.
    const finished = manager().expeditionVoArray.filter((vo) => vo.isCanReceive && !vo.isTouchedSpeed);
    if (finished.length) manager().receive(finished);
    else Message.say(TEXT_NOTHING_FINISHED);
  }

  /** Points the tutorial's finger at an expedition for which the player has the heroes. */
  private addGuide(): void {
    if (!tutorial.checkIsInGuide(GUIDE.stage, GUIDE.step)) return;
    const at = manager().expeditionVoArray.findIndex((vo) => manager().canSetOut(vo));
    // If no expedition can set out, the stage is ended, since there is no row to point at.
    if (at < 0) {
      tutorial.recordGuideStageEnd(GUIDE.stage);
      return;
    }
    // A row outside the visible part may have no cell yet. Scrolling to it first makes the cell
    // that the next line needs.
    if (!this.gList.getItemByIndex(at)) this.gList.scrollToIndex(at);
    const row = this.gList.getItemByIndex(at) as ExpeditionItem;
    tutorial.pointAt({ ...GUIDE, view: row.gBtnDispatch, tap: () => row.dispatch() });
  }
}
