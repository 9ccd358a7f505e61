/*
 * Runs the window around one hero record, `gHeroVo`. `showPanel`, the arrows and a replaced record
 * lead to `setSelectHero`, which stores the record, rebuilds the tabs for it and redraws the rest.
 * Tabs are known outside by their `PanelTabType`, but inside by their position, which depends on
 * the hero, so `positionOf` translates and `updateTabDatas` keeps the arrays by position in step.
 * Events from the bag and the hero list refresh only the parts that they touch.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { HeroUpgradeQualityPanelTab } from '#core/const/HeroUpgradeQualityPanelTab';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_HERO_LOCKED, TEXT_LEVEL } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { PropEquipSubType } from '#items/prop/subtypes';
import { shareHero } from '#social/share/shareHero';
import type { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame, MAIN_SIZE } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { SayPosition } from '../config/HeroTables';
import { HeroSayItemView } from '../head/HeroSayItemView';
import { orderOwnedHeroes } from '../list/heroOrders';
import { HeroManager } from '../own/HeroManager';
import type { HeroVo } from '../own/HeroVo';
import { HeroBaseTabView } from './HeroBaseTabView';
import type { HeroEquipGrid } from './HeroEquipGrid';
import { HeroSlots, SLOTS } from './HeroSlots';
import type { HeroSoulWeaponSlot } from './HeroSoulWeaponSlot';
import { heroPageOf, isHeroPageMarked } from './heroPages';
import { type HeroTab, isFunctionOpen, tabsOf } from './heroTabs';
import { PanelTabType } from './PanelTabType';
import { showFigure } from './showFigure';

const TEXT_NO_HERO = 7103001;
const TEXT_LOCKED = 1000844;
const TEXT_UNLOCKED = 1000845;
const TEXT_NOTHING_TO_RESET = 1000842;
const EFFECT_LEVEL_UP = 5046;
/**
 * The bar of tabs. `gap` is negative, so neighbouring tabs overlap by 8 and start 116 apart.
 * `addGuide` computes its targets from the same numbers.
 */
const BAR = { x: 2, y: 560, width: 636, height: 73, top: 23, gap: -8 };
const TAB_WIDTH = 124;
/** Long names are smaller, so that the hero's stage and level don't lie below his equipment. */
const NAME_ROOM = { usual: 114, aboveStage: 86 };
/** The distance from the level to the lower end of the banner with the name. */
const BANNER_TAIL = 27;

/** The tabs on which the player trains the hero. They hide his equipment, and have their own backgrounds. */
const TRAINING: Readonly<Record<number, { ground: () => string; fightY: number } | undefined>> = {
  [PanelTabType.HERO_LEVEL_UP]: { ground: () => UrlManager.getHeroUpgradeLvBg(), fightY: 520 },
  [PanelTabType.HERO_UPGRADESTAR]: { ground: () => UrlManager.getHeroUpgradeStarBg(), fightY: 460 },
};
const FIGHT_Y = 470;
/**
 * The divisor for enlarging the figure: 304 of additional height gives a scale of 1.5.
 */
const FIGURE_HEIGHT = 608;
/** The shares of a tall screen's additional height that lie above each of `SLOTS`. */
const ROOM_ABOVE = [0, 0.25, 0.5, 0.75, 0.6, 0.8];

const { getLanguage } = LanguageUtil;
const heroes = () => HeroManager.getInstance();

/**
 * The window of one of the player's heroes: his figure and equipment above, and pages for his details and his training
 * below.
 */
export class HeroInfoPanel extends PopTabPanel {
  [slot: `gEquip_${number}`]: HeroEquipGrid;
  gBgImg: Image;
  gHeroImg: Image;
  gCampIcon: Image;
  gNameBg: Image;
  gHeroNameTxt: Label;
  gStageLevelTxt: Label;
  gHeroLevelTxt: Label;
  gGroupFighting: Group;
  gFightTxt: ImageFront;
  /** Holds everything that is hidden on the tabs for training. */
  gGroupEquip: Group;
  gEquip5Name: Label;
  gEquip6Name: Label;
  gSoulWeaponGrid: HeroSoulWeaponSlot;
  gBtnAllEquip: SimpleButton;
  gBtnAllUnload: SimpleButton;
  gBtnLock: SimpleButton;
  gBtnReset: SimpleButton;
  gBtnShare: SimpleButton;
  gBtnPrevious: SimpleButton;
  gBtnNext: SimpleButton;
  gHeroClickTop: Group;
  gHeroClickMiddle: Group;
  gHeroClickBottom: Group;
  /**
   * The record that is drawn. It is compared by identity, since the same hero can get a new
   * record.
   */
  private gHeroVo: HeroVo;
  /**
   * The level at the last redraw, by which an update of the record is recognised as a change of
   * level.
   */
  private gLevelDrawn: number;
  private gSlots: HeroSlots;
  /** The additional height of the painting on a tall screen. */
  private gRoom: number;
  private gSay: HeroSayItemView;
  /** The visible tabs from left to right. */
  private gTabs: readonly HeroTab[];
  /** The pages by `PanelTabType`. The position of a tab isn't the same for all heroes. */
  private gPages: Map<number, PopTabView | null>;

  constructor() {
    super('skins.heroInfoPanel', Frame.MAIN);
    this.setImgTitle(23);
    Effect.preLoadEffect(EFFECT_LEVEL_UP);
  }

  /** The hero whom the window shows or has shown last. */
  get heroId(): number {
    return this.gHeroVo.heroId;
  }

  protected override configUI(): void {
    // `updateTabDatas` compares with the former tabs, so there must be an empty list before the
    // first hero comes.
    this.gTabs = [];
    this.gPages = new Map();
    this.gSlots = new HeroSlots(SLOTS.map((slot) => this[`gEquip_${slot}`]));
    this.gSay = this.addChild(new HeroSayItemView());
    this.gSay.position.set(152, 350);
    this.onTap(this.gBtnAllEquip, () => this.gSlots.wearBest());
    this.onTap(this.gBtnAllUnload, () => this.gSlots.takeAllOff());
    this.onTap(this.gBtnLock, this.onLockHeroHandler);
    this.onTap(this.gBtnReset, this.onResetHeroHandler);
    this.onTap(this.gBtnShare, () => shareHero(this.gHeroVo.heroId));
    this.onTap(this.gBtnPrevious, () => this.onChangeHeroHandler(-1));
    this.onTap(this.gBtnNext, () => this.onChangeHeroHandler(1));
    this.onTap(this.gHeroClickTop, () => this.answerTouch(SayPosition.UP));
    this.onTap(this.gHeroClickMiddle, () => this.answerTouch(SayPosition.MIDDLE));
    this.onTap(this.gHeroClickBottom, () => this.answerTouch(SayPosition.DOWN));
  }

  protected override initTabDatas(): void {
    // The tabs depend on the hero, so the bar starts empty and `updateTabDatas` fills it.
    // `setSize` must have set `gRoom` before, or the position below would be no number.
    this.gTabDatas = [];
    this.setTabBtnFormat(106, BAR.gap, BAR.width, BAR.height, false);
    this.setTabBtnPos(BAR.x, BAR.y + this.gRoom);
  }

  /** A tall screen shows the figure larger, and the pieces of equipment further apart. */
  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    // Only the difference from the last call moves the slots, so repeated calls don't add up. From
    // 0 to 200, a slot with the share 0.25 goes down by 50; from 200 to 120, it goes up by 20 and
    // is then 30 below its first place.
    const more = this.spareHeight - (this.gRoom ?? 0);
    this.gRoom = this.spareHeight;
    // The scale is computed from the whole height, not from the difference, because it is set and
    // not added to.
    this.gHeroImg.scale.set(1 + this.gRoom / FIGURE_HEIGHT);
    for (const [at, slot] of SLOTS.entries()) this[`gEquip_${slot}`].y += more * ROOM_ABOVE[at];
    // The two names use the shares of the fifth and sixth slots, so that they move together with
    // those.
    this.gEquip5Name.y += more * ROOM_ABOVE[4];
    this.gEquip6Name.y += more * ROOM_ABOVE[5];
    // If the bar doesn't exist yet, `initTabDatas` will place it with the same formula.
    if (this.gTabBtns) this.setTabBtnPos(BAR.x, BAR.y + this.gRoom);
    // The group needs its layout now, since the tutorial points at its buttons as soon as the window opens.
    this.gGroupEquip.arrange();
  }

  /** Opens a tab (`PanelTabType`) for the hero whose id is `params[0]`. Without an id, it is the player's best hero. */
  override showPanel(tab: number, params: readonly (number | undefined)[] = []): void {
    const hero = heroes().getOneHeroInfoMsg(params[0] ?? 0) ?? heroes().heroListVo[0];
    if (!hero) {
      Message.say(TEXT_NO_HERO);
      return;
    }
    // The hero comes before the tab, because `positionOf` searches the tabs that `setSelectHero`
    // builds for him.
    this.setSelectHero(hero);
    // No data is passed on here, since `setIndex` puts in the hero's id itself.
    super.showPanel(this.positionOf(tab), null, true);
  }

  override setIndex(index: number, _data?: unknown, force?: boolean, jump?: boolean): void {
    // The page gets the id of the present hero, whatever data the caller gave. The background and
    // the equipment then follow the new tab.
    super.setIndex(index, this.gHeroVo.heroId, force, jump);
    this.updateHeroLvTabView();
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    // A tab without a condition is open, and so is a position that has no tab.
    const needs = this.gTabs[index]?.needs;
    return !needs || (showMessage ? mayUse(needs) : isFunctionOpen(needs));
  }

  override active(): void {
    super.active();
    // The slots get their present pieces before they slide in.
    this.updateHeroEquip();
    this.gSlots.slideIn();
    this.speak(SayPosition.UP);
    // Opening the window fulfils step 4. It is recorded before `addGuide`, which points at the tab
    // for step 5.
    if (tutorial.checkIsInGuide('HERO_UPGRADE', 4)) tutorial.recordNextGuideStep();
    this.addGuide();
  }

  override checkTipsIcon(): void {
    this.gTabs.forEach(({ type }, at) => {
      this.markTab(at, isHeroPageMarked(type, this.gHeroVo));
    });
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.onBagDataUpdateHandler);
    this.listen(heroes(), EventName.HERO_MSG_VO_UPDATE, this.onHeroMsgVoUpdateHandler);
    // After these two events the record may be gone or replaced, so it is looked up again. An
    // added hero affects only the arrows.
    this.listen(heroes(), EventName.DELETE_HERO, this.findHeroAgain);
    this.listen(heroes(), EventName.HERO_LIST_UPDATE, this.findHeroAgain);
    this.listen(heroes(), EventName.ADD_HERO_LIST, this.updateArrows);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(EventName.SHOW_CITY_MAP, this.close);
    this.listen(EventName.SHOW_HERO_TABINDEX, ({ data }) => this.onShowHeroTabIndex(data));
  }

  private get page(): HeroBaseTabView | null {
    // Yields null for a page of another class or while there is none, and callers then skip the
    // page's update.
    const page = this.getShowTabView();
    return page instanceof HeroBaseTabView ? page : null;
  }

  /** The position of a tab. If the hero doesn't have it, this is the first. */
  private positionOf(tab: number): number {
    // `findIndex` gives -1 for a missing tab, which `Math.max` turns into 0.
    return Math.max(
      0,
      this.gTabs.findIndex(({ type }) => type === tab),
    );
  }

  private onShowHeroTabIndex(tab: number): void {
    const position = this.positionOf(tab);
    if (this.getTabIsOpen(position, true)) this.setIndex(position);
  }

  /**
   * The heroes to whom the arrows turn. They keep the order of the hero list, even if a hero's power changes meanwhile.
   */
  private checkActiveList(): readonly number[] {
    // The stored order of the list comes first, and the order of owned heroes replaces it only if
    // none is stored. If the result is empty, all ids are used.
    const order = heroes().showAllViewActiveIdList ?? orderOwnedHeroes();
    return order.length ? order : heroes().heroAllIds;
  }

  private neighbour(step: number): HeroVo | null {
    const order = this.checkActiveList();
    // The order doesn't wrap round: before the first and after the last hero the index finds no
    // id. A hero who isn't in the order counts as position -1, so the step forward leads to the
    // first.
    return heroes().getOneHeroInfoMsg(order[order.indexOf(this.gHeroVo.heroId) + step]);
  }

  private onChangeHeroHandler(step: number): void {
    const hero = this.neighbour(step);
    if (!hero) return;
    this.setSelectHero(hero);
    this.speak(SayPosition.UP);
  }

  /**
   * Finds the hero's present record, since a reconnection replaces all records. Closes the window if he was used up.
   */
  private findHeroAgain(): void {
    const hero = heroes().getOneHeroInfoMsg(this.gHeroVo.heroId);
    if (!hero) this.close();
    else if (hero !== this.gHeroVo) this.setSelectHero(hero);
    else this.updateArrows();
  }

  private setSelectHero(hero: HeroVo): void {
    // The order matters: the steps below read `gHeroVo`, and the page and the marks need the tabs
    // that `updateCurSelectView` has rebuilt.
    this.gHeroVo = hero;
    this.updateCurSelectView();
    // The id tells the page that the hero may be another one. The level page removes its success
    // banner then.
    this.page?.updateView(hero.heroId);
    this.checkTipsIcon();
  }

  private onHeroMsgVoUpdateHandler({ data: changed }: LumEvent<HeroVo>): void {
    // This has to come before the redraw, which stores the new level. With 12 drawn and 13 in the
    // record, the effect plays, and the redraw then sets `gLevelDrawn` to 13.
    if (this.gHeroVo.level !== this.gLevelDrawn) this.playLevelUp();
    if (changed === this.gHeroVo) {
      this.updateCurSelectView();
      // Without an id, the page redraws the same hero, and a success banner that is still playing
      // stays.
      this.page?.updateView();
    }
    this.checkTipsIcon();
  }

  private onBagDataUpdateHandler(): void {
    this.updateHeroEquip();
    this.checkTipsIcon();
  }

  private updateCurSelectView(): void {
    // The tabs come first, because `updateHeroLvTabView` looks up the current one among them.
    this.updateTabDatas();
    this.updateHeroInfo();
    this.updateHeroLvTabView();
    this.updateHeroEquip();
    this.updateArrows();
    this.gSoulWeaponGrid.show(this.gHeroVo);
  }

  /**
   * Replaces the tabs by those of the present hero, but keeps the open page and the pages already
   * created. Tabs are compared by identity, so `tabsOf` must give the same object for the same
   * tab. From tabs A, B, C to A, C, an open C moves from position 2 to 1, while an open B gives
   * way to A.
   */
  private updateTabDatas(): void {
    const { gHeroVo: hero, gPages: pages } = this;
    const tabs = tabsOf(hero);
    // `gTabs` and `gCurIndex` still describe the former hero here. A tab that the new hero lacks
    // must be left before the arrays change, or its position would be lost.
    if (this.gCurIndex >= 0 && !tabs.includes(this.gTabs[this.gCurIndex])) this.setIndex(0, null, true);
    this.gTabs.forEach((tab, at) => {
      // A page is filed under its type, since its position may change. A page without a tab leaves
      // the display but stays in the map for a later hero who has that tab.
      pages.set(tab.type, this.gTabViews[at]);
      if (!tabs.includes(tab)) this.gTabViews[at]?.removeFromParent();
    });
    // The old position is translated through the old list, so this line must stand before `gTabs`
    // is replaced. Before the first tab is opened, the result stays -1.
    this.gCurIndex = tabs.indexOf(this.gTabs[this.gCurIndex]);
    this.gTabs = tabs;
    this.gTabViews = tabs.map(({ type }) => pages.get(type) ?? null);
    this.gClass = tabs.flatMap(({ type }) => heroPageOf(type) ?? []);

    // The width of the tabs with their overlaps: three tabs take 3 * 116 + 8 = 356, and are
    // centred with (636 - 356) / 2 = 140 on the left.
    const room = tabs.length * (TAB_WIDTH + BAR.gap) - BAR.gap;
    this.gTabDatas = tabs.map(({ label }) => new TabData(TAB_WIDTH, getLanguage(label(hero))));
    this.gTabBtns.setTabs(this.gTabDatas);
    this.gTabBtns.changeIndexOnly(this.gCurIndex);
    this.setScrollerSize(room);
    this.setTabBtnsPos((BAR.width - room) / 2, BAR.top);
    this.refreshTabsOpenState();
  }

  private updateHeroInfo(): void {
    const { gHeroVo: hero, gHeroNameTxt: name, gStageLevelTxt: stage, gHeroLevelTxt: level } = this;
    showFigure(this, hero, heroes().getShownFight(hero));
    // The lock state, 0 or 1, is part of the picture's name.
    this.gBtnLock.source = `skin_button_json.lock_${hero.isLock}_png`;
    for (const label of [name, stage, level]) paintName(label, hero.quality);
    name.text = hero.heroConfigVo?.name ?? '';
    // The height is set before `textHeight` is read below, since the room can change the size of
    // the letters.
    name.height = hero.stage > 0 ? NAME_ROOM.aboveStage : NAME_ROOM.usual;
    stage.text = `+${hero.stage}`;
    stage.visible = hero.stage > 0;
    // The labels are stacked from top to bottom. With the name at 20 and 80 high, the stage lies
    // at 105; if its text is 20 high, the level lies at 134. Without a stage, the level follows
    // the name directly, at 109.
    stage.y = name.y + name.textHeight + 5;
    const above = stage.visible ? stage : name;
    level.text = getLanguage(TEXT_LEVEL, hero.level);
    level.y = above.y + above.textHeight + 9;
    // The banner reaches from its own top to 27 below the level, so it needs the level's final
    // position.
    this.gNameBg.height = level.y + level.height + BANNER_TAIL - this.gNameBg.y;
    this.gLevelDrawn = hero.level;
  }

  private updateHeroLvTabView(): void {
    // No entry is found for the other tabs, nor while no tab is open. The usual background, height
    // and equipment then apply.
    const training = TRAINING[this.gTabs[this.gCurIndex]?.type];
    this.gBgImg.source = training?.ground() ?? UrlManager.getHeroInfoBg(this.gHeroVo.quality);
    // The height is given for the usual screen and turned into a distance from the lower edge, so
    // the power moves down with that edge on a tall screen.
    this.gGroupFighting.anchors = { fromBottom: MAIN_SIZE.height - (training?.fightY ?? FIGHT_Y) };
    this.gGroupEquip.visible = !training;
    // The banner for a successful step would cover the hero's words.
    if (training) this.gSay.showView(null);
  }

  private updateHeroEquip(): void {
    const { gSlots, gHeroVo, gBtnAllEquip } = this;
    // The slots get the hero before their better pieces are asked for.
    gSlots.show(gHeroVo);
    const hasBetter = gSlots.betterPieces.length > 0;
    // One of the two buttons is visible at a time. A hero without equipment gets the button for
    // wearing even if nothing better is there, but then without a bubble.
    gBtnAllEquip.visible = hasBetter || !gHeroVo.baseEquipPropVos.length;
    this.gBtnAllUnload.visible = !gBtnAllEquip.visible;
    if (hasBetter) gBtnAllEquip.addBubble('', 10, -5);
    else gBtnAllEquip.removeBubble();
  }

  private updateArrows(): void {
    this.gBtnPrevious.visible = this.neighbour(-1) !== null;
    this.gBtnNext.visible = this.neighbour(1) !== null;
  }

  private playLevelUp(): void {
    // The two flares mirror each other through the sign of `scaleX`. They are inserted just above
    // the background, and so behind the children that follow it.
    const flare = (x: number, scaleX: number) => {
      const effect = Effect.createEffect(EFFECT_LEVEL_UP);
      effect.customScaleX = scaleX;
      effect.customScaleY = 2;
      effect.needPlay = true;
      effect.showEffect(x, 328, this, this.getChildIndex(this.gBgImg) + 1);
    };
    flare(170, -2);
    flare(465, 2);
  }

  private speak(position: number): void {
    this.gSay.showView(heroes().getHeroSayConfigVoFromId(this.gHeroVo.heroId, position));
  }

  /** A tap is ignored while the hero is still saying a line. */
  private answerTouch(position: number): void {
    if (heroes().isShow) this.speak(position);
  }

  private onLockHeroHandler(): void {
    // The record is kept in a constant, so the answer is still checked against this hero if the
    // player turns to another one meanwhile.
    const hero = this.gHeroVo;
    const isLock = hero.isLock ? 0 : 1;
    attempt(EventName.REQUEST_IS_LOCK_HERO, { heroId: hero.heroId, isLock })
      .until(heroes(), EventName.HERO_MSG_VO_UPDATE, () => hero.isLock === isLock)
      .done(() => Message.say(isLock ? TEXT_LOCKED : TEXT_UNLOCKED));
  }

  private onResetHeroHandler(): void {
    const { isLock, srcLevel, heroId } = this.gHeroVo;
    // The lock is checked first, so a locked hero at level 1 gets the message about the lock.
    if (isLock) Message.say(TEXT_HERO_LOCKED);
    else if (srcLevel <= 1) Message.say(TEXT_NOTHING_TO_RESET);
    else {
      // The window is opened before the hero is announced, so that listeners added by the opening
      // can receive his id.
      this.appDispatcher(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, { tabIndex: HeroUpgradeQualityPanelTab.REBIRTH });
      this.appDispatcher(EventName.HERO_REBIRTH_SELECT_HERO, heroId);
    }
  }

  /** In the tutorial, the player equips the hero, looks at his weapon, opens the tabs for training, and leaves. */
  private addGuide(): void {
    const pointAtTab = (stage: string, step: number, tab: number) => {
      // The middle of the tab in the window. With `gTabBtns.x` at 140, the second tab gives 2 +
      // 140 + 116 + 62 = 320. The height is 608 plus `gRoom`.
      const x = BAR.x + this.gTabBtns.x + this.positionOf(tab) * (TAB_WIDTH + BAR.gap) + TAB_WIDTH / 2;
      const y = BAR.y + this.gRoom + (BAR.top + BAR.height) / 2;
      tutorial.pointAt({ stage, step, view: this, x, y, tap: () => this.onShowHeroTabIndex(tab) });
    };
    const { WEAPON } = PropEquipSubType;
    // `steps` maps the name of a stage to the step in which this view is the target, so one button
    // can serve several stages.
    const point = (view: DisplayObject, steps: Record<string, number>, tap: () => void) =>
      pointAt(view, Object.entries(steps), tap);
    point(this.gBtnAllEquip, { EQUIP_STRENGTHEN: 3, BATTLE_5: 5 }, () => this.gSlots.wearBest());
    point(this[`gEquip_${WEAPON}`], { EQUIP_STRENGTHEN: 4, BATTLE_5: 6 }, () => this.gSlots.tap(WEAPON));
    pointAtTab('HERO_UPGRADE', 5, PanelTabType.HERO_LEVEL_UP);
    pointAtTab('HERO_UP_STAR', 3, PanelTabType.HERO_UPGRADESTAR);
    // The window may have no button for closing, and that step then gets no target.
    if (this.gBtnClose) {
      point(this.gBtnClose, { HERO_UPGRADE: 7, HERO_UP_STAR: 5, BATTLE_5: 10 }, () => this.close());
    }
  }
}
