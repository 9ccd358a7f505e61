/*
 * Runs the main window of the artery: the pages for the break and the increase, the list of slots,
 * and the ways to the refinery and the choice of a hero. The manager holds the data, while this
 * panel keeps the present page in gCurIndex and its widgets. Events redraw the part they concern,
 * and updateView redraws all of them. Orders for a break or an increase pass through affords and
 * then rise, which waits for data that proves the success before it shows a banner.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';
import { HeroManager } from '../own/HeroManager';
import { DragonArteryEnvoyItem } from './DragonArteryEnvoyItem';
import { DragonArteryHeroHead } from './DragonArteryHeroHead';
import { DragonArteryManager, heldOf } from './DragonArteryManager';
import { IncreaseView } from './IncreaseView';
import { isRefusal, M_DRAGON_ARTERY_PROTO_RETURN } from './messages';
import { ArteryParam, type DragonArteryInfoVo } from './records';
import { TEXT_RESTING } from './texts';

const TAB_TEXTS = [30563, 30564];
const TEXT_ALL_OPEN = 30414;
const TEXT_OPEN_FOR_COIN = 30415;
const TEXT_OPEN_FOR_GOLD = 30416;
const TEXT_AT_TOP = 30427;
const TEXT_SHORT = 14328;
const TEXT_LEVEL_UP = 2106;
const TEXT_BREAK = 994174;
const TEXT_RULES = 7613010;
const TEXT_INCREASE_RULES = 7613011;
const TEXT_INCREASE_CLOSED = 7613012;
const TEXT_SLOTS = 7613013;
const TITLE = 7613001;
const SOUND_SUCCESS = 3007;
const BANNERS = [SuccessEffectType.SHENG_JI, SuccessEffectType.SHENG__XING_THROUGH];
const BREAK = 0;
const INCREASE = 1;
const COLOR_TOP = '#F2F7BB';

const { getLanguage } = LanguageUtil;
const artery = () => DragonArteryManager.getInstance();
const bannerKey = (type: SuccessEffectType) => `onlyOne${type}`;

export class DragonArteryPanel extends PopPanel {
  /** The places of the envoys. The first one, who has the highest level, stands in the middle. */
  private static readonly envoyItemPosLit = [
    [260, 0],
    [136, 16],
    [384, 16],
    [12, 42],
    [508, 42],
  ];

  gImgBg: Image;
  gBtnRule: SimpleButton;
  gBtnEssence: SimpleButton;
  gBtnDesc: SimpleButton;
  gGroupLevel: Group;
  gTxtLevel: Label;
  gGroupEnvoy: Group;
  gGroupBreak: Group;
  gBreakCosts: CostRow;
  gBtnBreak: SimpleButton;
  gGroupIncrease: Group;
  gIncreaseCosts: CostRow;
  gBtnPromote: SimpleButton;
  gTxtMax: Label;
  gGroupCoin: Group;
  gImgCoin: Image;
  gTxtCoin: Label;
  gGroupSlotNum: Group;
  gTxtSlotNum: Label;
  gSlotPlace: Group;
  gSlots: LumScroller;
  private gTabs: TabBar;
  private gIncrease: IncreaseView;
  private gEnvoys: DragonArteryEnvoyItem[];
  private gCurIndex: number;

  constructor() {
    super('skins.dragonArteryPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gEnvoys = [];
    SuccessEffect.preLoad(...BANNERS);
    this.gImgBg.loadByURL(UrlManager.getDragonArteryBg());
    this.gImgCoin.loadByURL(iconUrlOf(MoneyId.DRAGON_ARTERY_COIN));
    this.gIncrease = this.gGroupIncrease.addChildAt(new IncreaseView(), 0);
    // Costs may include hero experience, which the usual item count doesn't cover; with heldOf the
    // rows count in the same way as the manager's red dots.
    this.gBreakCosts.countOwned = heldOf;
    this.gIncreaseCosts.countOwned = heldOf;

    this.gTabs = this.addChild(new TabBar(-1, 'page'));
    this.gTabs.position.set(168, 70);
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(152, getLanguage(id))));
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.onTabTap, this);
    this.gSlots = this.gSlotPlace.addChild(new LumScroller(DragonArteryHeroHead, 600, 0));
    this.gSlots.anchors = { left: 0, top: 0, bottom: 0 };
    this.gSlots.setOrientation('rows', 5);
    this.gSlots.addEventListener(LumScroller.ITEM_SELECTED, this.onSlotTap, this);

    this.onTap(this.gBtnRule, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(getLanguage(TEXT_INCREASE_RULES)));
    this.onTap(this.gBtnEssence, () => PopPanelManager.creatPanel('dragonArtery.DragonArteryElitePanel', true));
    this.onTap(this.gGroupCoin, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.DRAGON_ARTERY_COIN, count: 1 }),
    );
    this.onTap(this.gGroupSlotNum, this.onTouchSlotNumGroupHandler);
    this.onTap(this.gBtnBreak, this.onTouchgBtnBreakHandler);
    this.onTap(this.gBtnPromote, this.onTouchgBtnPromoteHandler);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DRAGON_ARTERY_DATA_UPDATE, this.updateView);
    this.listen(EventName.DRAGON_ARTERY_SLOT_LIST_UPDATE, this.updateSlots);
    this.listen(EventName.DRAGON_ARTERY_COIN_CHANGE, this.updateCoin);
    this.listen(EventName.UPDATE_DRAGON_ARTERY_BUBBLE, this.updateDots);
    this.listen(EventName.UPDATE_ELITE_PANEL, this.updateDots);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateDots);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_HERO_EXP, this.updateLevel);
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.updateSlots);
    // Forced, because gCurIndex still holds the page from the last opening, which may already be
    // BREAK.
    this.setIndex(BREAK, true);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    for (const banner of BANNERS) SuccessEffect.clearByKey(bannerKey(banner));
  }

  setIndex(index: number, force = false): void {
    if (index === this.gCurIndex && !force) return;
    this.gCurIndex = index;
    this.gTabs.changeIndexOnly(index);
    // Opening a page counts as having looked, so its dot is disarmed, which also sends
    // UPDATE_DRAGON_ARTERY_BUBBLE and so redraws the dots. A break that isn't open yet keeps its
    // dot even so, because isBreakShowBubble doesn't ask gBoolean1 in that case.
    if (index === BREAK && artery().isBreakShowBubble()) artery().setgBoolean1(false);
    if (index === INCREASE && artery().isIncreaseShowBubble()) artery().setgBoolean2(false);
    this.updateLevel();
  }

  private onTabTap(): void {
    const { index } = this.gTabs;
    if (index === BREAK || artery().getDragonArteryInfo()?.isIncreaseOpen) this.setIndex(index);
    else {
      // The bar has already moved to the tapped tab, so it is put back to the page still shown.
      this.gTabs.changeIndexOnly(this.gCurIndex);
      Message.say(TEXT_INCREASE_CLOSED);
    }
  }

  private updateView(): void {
    // This has to come before udpateEnvoy, which does nothing while updateLevel keeps gGroupEnvoy
    // hidden.
    this.updateLevel();
    this.udpateEnvoy();
    this.updateSlots();
    this.updateCoin();
    this.updateDots();
  }

  private updateLevel(): void {
    const { dragonArteryLevel: level, topLevel, nextBreak, increaseCosts } = artery();
    const { isBreakOpen = false, isIncreaseOpen = false } = artery().getDragonArteryInfo() ?? {};
    // From the cap on, the break takes the place of the envoys. With a cap of 200, level 199 shows
    // the envoys and level 200 the break.
    const isAtCap = level >= param(ArteryParam.CAP);
    this.gGroupLevel.visible = this.gCurIndex === BREAK;
    this.gGroupIncrease.visible = this.gCurIndex === INCREASE;
    this.gGroupEnvoy.visible = !isAtCap;
    this.gGroupBreak.visible = isAtCap;
    // With a cap of 200, a breakMaxLvl of 50 and an open break, level 210 reads Lv.210/250 with
    // the level in green, and level 250 has COLOR_TOP. Before the break is open, the level stands
    // alone.
    this.gTxtLevel.htmlText = isBreakOpen
      ? `${HtmlUtil.color(`Lv.${level}`, level < topLevel ? ColorUtil.GREEN_STR : COLOR_TOP)}/${topLevel}`
      : `Lv.${level}`;
    this.gBtnBreak.textId = isBreakOpen ? TEXT_LEVEL_UP : TEXT_BREAK;
    this.gBtnBreak.enabled = !artery().isBreakAtTop;
    this.gBreakCosts.show(nextBreak?.costItem ?? []);

    if (isIncreaseOpen) this.gTabs.removeLockIcon(INCREASE);
    else this.gTabs.addLockIcon(INCREASE);
    this.gIncrease.showIncrease();
    this.gIncreaseCosts.show(increaseCosts ?? []);
    // increaseCosts is null when there is no row for a next level, and also before the first data;
    // then the maximum text takes the button's place.
    this.gBtnPromote.visible = !!increaseCosts;
    this.gTxtMax.visible = !increaseCosts;
  }

  private udpateEnvoy(): void {
    if (!this.gGroupEnvoy.visible) return;
    const places = DragonArteryPanel.envoyItemPosLit;
    const envoys = artery().envoyList.filter(Boolean).slice(0, places.length);
    // Cells beyond the present number leave: with 5 cells and 3 envoys, splice(3) takes out the
    // last 2. The others are used again, and absent ones are made below.
    for (const cell of this.gEnvoys.splice(envoys.length)) cell.removeFromParent();
    envoys.forEach((heroId, at) => {
      this.gEnvoys[at] ??= this.gGroupEnvoy.addChild(new DragonArteryEnvoyItem());
      this.gEnvoys[at].position.set(places[at][0], places[at][1]);
      // The list runs from the highest level down, so the last envoy shown is the lowest. A single
      // envoy stands in the middle and is also marked.
      this.gEnvoys[at].show(heroId, at === envoys.length - 1);
    });
  }

  private updateSlots(): void {
    const { slotList, unlockSlotNum } = artery();
    this.gSlots.updateData(slotList);
    this.gTxtSlotNum.text = getLanguage(TEXT_SLOTS, slotList.filter(({ heroId }) => heroId).length, unlockSlotNum);
  }

  private updateCoin(): void {
    this.gTxtCoin.text = MoneyUtil.formatMoney(heldOf(MoneyId.DRAGON_ARTERY_COIN));
  }

  private updateDots(): void {
    // The place in this list is the tab's index, so the order has to match BREAK = 0 and INCREASE
    // = 1.
    [artery().isBreakShowBubble(), artery().isIncreaseShowBubble()].forEach((waits, tab) => {
      if (waits) this.gTabs.showTipIcon(tab, '0');
      else this.gTabs.hidTipIcon(tab);
    });
    this.gBtnEssence.marked = artery().getEliteInfo().eliteNum > 0;
  }

  private onSlotTap({ data: at }: EngineEvent): void {
    const { id, heroId, cd, unlock } = artery().slotList[at as number];
    // The order of the tests matters: a locked slot leads to buying, a filled one to unloading,
    // and cd counts just for an open, empty slot.
    if (!unlock) this.onTouchSlotNumGroupHandler();
    else if (heroId) PopPanelManager.creatPanel('dragonArtery.DragonArteryUnloadHeroPanel')?.showPanel(id, heroId);
    else if (cd > GameManager.getInstance().clientTime) Message.say(TEXT_RESTING);
    else PopPanelManager.creatPanel('dragonArtery.DragonArterySelectHeroPanel')?.showPanel(id);
  }

  private onTouchSlotNumGroupHandler(): void {
    // Slots are taken to open in order, so the next one is the number of open slots plus 1. With 3
    // open, a tap on locked slot 7 asks about slot 4.
    const slot = artery().unlockSlotNum + 1;
    const row = artery().getSlotConfigVo(slot);
    if (slot > artery().totalSlotNum) Message.say(TEXT_ALL_OPEN);
    if (!row) return;
    const { price1, price2 } = row;
    const hasCoin = () => heldOf(MoneyId.DRAGON_ARTERY_COIN) >= price1;
    const isForCoin = hasCoin();
    AlertII.ask(getLanguage(isForCoin ? TEXT_OPEN_FOR_COIN : TEXT_OPEN_FOR_GOLD, price1, price2), () => {
      // Holdings can change while the question stands. If the means of payment would now differ
      // from the one named, the player is asked again, so agreeing to coin never spends gold.
      if (hasCoin() !== isForCoin) this.onTouchSlotNumGroupHandler();
      else if (isForCoin || MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, price2)) {
        this.appDispatcher(EventName.SEND_DRAGON_ARTERY_SLOT_OPEN, slot);
      }
    });
  }

  private onTouchgBtnBreakHandler(): void {
    // This record keeps its values from before the request, because the manager puts a new record
    // in its place on each update. The test given to rise compares the two.
    const info = artery().getDragonArteryInfo();
    if (!info) return;
    if (artery().isBreakAtTop) Message.say(TEXT_AT_TOP);
    else if (this.affords(this.gBreakCosts)) {
      // Opening the break shows in isBreakOpen and a further level in breakLvl, so either change
      // proves success. The banner follows the state before the request: SHENG__XING_THROUGH for
      // the opening, SHENG_JI for a level.
      this.rise(
        () => this.appDispatcher(EventName.REQUEST_DRAGON_ARTERY_BREAK),
        (now) => now.breakLvl > info.breakLvl || now.isBreakOpen !== info.isBreakOpen,
        info.isBreakOpen ? SuccessEffectType.SHENG_JI : SuccessEffectType.SHENG__XING_THROUGH,
      );
    }
  }

  private onTouchgBtnPromoteHandler(): void {
    const info = artery().getDragonArteryInfo();
    if (!info || !this.affords(this.gIncreaseCosts)) return;
    this.rise(
      () => this.appDispatcher(EventName.REQUEST_DRAGON_ARTERY_INCREASE),
      (now) => now.increaseLvl > info.increaseLvl,
      SuccessEffectType.SHENG_JI,
    );
  }

  /**
   * A cost that can't be met arrives as short. The player is told the item's name and shown its
   * tips here, so callers just have to stop on false.
   */
  private affords({ short }: CostRow): boolean {
    if (!short) return true;
    Message.say(TEXT_SHORT, PropManager.getInstance().getPropConfigData(short.tid)?.name ?? '');
    GlobalTips.getInstance().showGoodsTipsById(short.tid, 1);
    return false;
  }

  private rise(send: () => void, hasRisen: (now: DragonArteryInfoVo) => boolean, banner: SuccessEffectType): void {
    // The update event alone isn't enough, since other changes to the artery send it too; hasRisen
    // has to agree before success is shown.
    attempt(send)
      .until(EventName.DRAGON_ARTERY_DATA_UPDATE, () => {
        const now = artery().getDragonArteryInfo();
        return !!now && hasRisen(now);
      })
      .unless(M_DRAGON_ARTERY_PROTO_RETURN, isRefusal)
      .done(() => {
        // The answer may come after the panel has closed; then it has no stage, and neither banner
        // nor sound is wanted.
        if (!this.stage) return;
        SuccessEffect.showEffectOnlyOne(bannerKey(banner), banner, 320, 420, this);
        SoundUtil.playEffectSound(SOUND_SUCCESS);
      });
  }
}
