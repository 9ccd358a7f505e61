/*
 * Edits a map's armies one at a time and keeps the window in step with the server.
 * `setTabBtnSelect` saves the army being left and shows the next. Edits go out through `sendTeam`,
 * and answers come back through `onArmyUpdate`, which holds back the server's team while later
 * saves are still open. `gEmbattleId` names the army that all this works on. While
 * `gShowDistributeSoldier` is set, the labels count planned shares instead of the heroes' real
 * troops.
 */
import { soldierLevelOf } from '#city/camp/arms';
import { CampManager } from '#city/camp/CampManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { MAIN_SIZE } from '#ui/window/Frame';
import { ArmType } from '../config/configs';
import { EmbattleTabBtn } from '../info/EmbattleTabBtn';
import { HeroBattleInfoVo } from '../own/HeroBattleInfoVo';
import { HeroManager } from '../own/HeroManager';
import { BARRACKS_OF_ARM } from '../own/HeroSoldiers';
import type { HeroVo } from '../own/HeroVo';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import { type EditedTeam, EmbattleBasePanelNew } from '../team/EmbattleBasePanelNew';
import type { ArmyPlace } from './ArmyPlace';
import { type ArmySource, armOf, type SoldierShare, troopsOf } from './ArmySource';
import type { SoldierDistribution } from './SoldierDistribution';

const { getLanguage } = LanguageUtil;
const TAB_TEXTS = [994012, 994013, 994014, 994015, 994016];
/** The messages for locked tabs, from the second on. The first tab is never locked. */
const LOCKED_TEXTS = [993003, 993004, 993005];
const TEXT_SIEGE = 994019;
const TEXT_LOAD = 994020;
const TEXT_FIGHT = 994021;
const TEXT_SOLDIERS = 994022;
const TEXT_NO_HERO = 45002;
const TEXT_ALL_FULL = 45003;
const TEXT_AWAY_SOLDIERS = 32930;
const TEXT_TOPS_UP = 32929;
const TEXT_AWAY = 7404000;
const TEXT_TIREDNESS = 7404001;
const SLIDE = { x: -640, time: 400 };
const SKILL_BAR_Y = 853;
const PET_PLACE = [18, 598] as const;
const GOD_WEAPON_PLACE = [20, 718] as const;
const ARM_ORDER = [ArmType.INFANTRY, ArmType.CAVALRY, ArmType.BOWMEN];

/**
 * `autoAddHp` tests these cases in the order AWAY, NO_HERO, FULL, NO_SOLDIERS, and the first that
 * fits is returned. AWAY also covers an army that has no team yet.
 */
const TopUp = { ASKED: 0, AWAY: 1, NO_HERO: 3, FULL: 4, NO_SOLDIERS: 5 } as const;

/**
 * An arm whose barracks have no info counts as having no soldiers.
 */
const stockOf = (armType: number) =>
  CampManager.getInstance().getCampInfoVoByBuildId(BARRACKS_OF_ARM[armType])?.currentSoldier ?? 0;

/**
 * The window of a map's armies: a tab for each army, its places, and the soldiers that the barracks give its heroes.
 * Every change is saved at once. A subclass opens its picker in `touchItem`, hands the chosen hero to
 * `onHeroItemSelectHandler`, and passes news from the server to `onArmyUpdate` and `onUpdateEmbattleListHandler`.
 */
export abstract class ArmyPanel extends EmbattleBasePanelNew {
  gTabRow: Group;
  gFootRow: Group;
  gSideButtons: Group;
  gDistributeGroup: Group;
  gBtnTired: SimpleButton;
  gBtnDistribute: SimpleButton;
  gCheckBox: CheckBox;
  gTxtFight: Label;
  gTxtSoldiers: Label;
  gTxtSiege: Label;
  gTxtLoad: Label;
  gTxtStock1: Label;
  gTxtStock2: Label;
  gTxtStock3: Label;
  protected readonly gTabBtnList: EmbattleTabBtn[];
  /**
   * Null from closing until a tab is chosen again, so that the next opening loads its army afresh.
   */
  protected gCurTabBtn: EmbattleTabBtn | null = null;
  protected gShowDistributeSoldier = false;
  /**
   * How many saves of the shown army have no answer yet. Until the last answer, the server's army is older than the
   * window's.
   */
  private unanswered = 0;
  /** Created when the player opens it for the first time. */
  private shownDistribution?: SoldierDistribution;

  constructor(
    protected readonly source: ArmySource,
    Place: new () => ArmyPlace,
    private readonly Distribution: new () => SoldierDistribution,
    skinName = 'skins.armyPanel',
  ) {
    super(Place, skinName);
    this.makeRoom();
    // A tab takes the text at its own index, so the order of `armyIds` decides which army gets
    // which title.
    this.gTabBtnList = source.armyIds.map((embattleId, index) => {
      const tab = this.gTabRow.addChild(new EmbattleTabBtn());
      tab.setData({ title: getLanguage(TAB_TEXTS[index]), embattleId });
      this.onTap(tab, () => this.setTabBtnSelect(tab));
      return tab;
    });
    this.onTap(this.gBtnAddHp, this.onAddHpHandler);
    this.onTap(this.gBtnDistribute, this.onTouchBtnDistributeHandler);
    this.onTap(this.gBtnTired, () => RulesPanel.getInstance().show(getLanguage(TEXT_TIREDNESS)));
    this.gCheckBox.label = getLanguage(TEXT_TOPS_UP);
    this.gCheckBox.addEventListener(CheckBox.CHANGE, this.onCheckBoxChangeHandler, this);
  }

  protected get distribution(): SoldierDistribution {
    this.shownDistribution ??= new this.Distribution();
    return this.shownDistribution;
  }

  /** Opens the window at an army. If it has no tab, the first army that is at home is shown. */
  override showPanel(embattleId?: number): void {
    const { source, gTabBtnList: tabs } = this;
    this.updateTabStatus();
    this.showGodWeaponIcon(...GOD_WEAPON_PLACE, source.embattleType, source.armyIds);
    this.showPetFightQueue(...PET_PLACE, source.embattleType, source.armyIds);
    const isReady = ({ lock, embattleId: id }: EmbattleTabBtn) =>
      !lock && this.marches(id) && source.teamOf(id) && !source.isAway(id);
    // A tab asked for by id is taken even if it is locked. `setTabBtnSelect` then refuses it, and
    // the tab shown before stays.
    const wanted = tabs.find((tab) => tab.embattleId === embattleId) ?? tabs.find(isReady) ?? tabs[0];
    // `setTabBtnSelect` returns at once for the tab already shown, so the army's state is brought
    // up to date here.
    if (wanted === this.gCurTabBtn) this.updateArmyState();
    this.setTabBtnSelect(wanted);
    // Reached without a tab only if the wanted one was refused while none was shown yet.
    if (!this.gCurTabBtn) this.setTabBtnSelect(tabs[0]);
    this.open();
  }

  setTabBtnSelect(tab: EmbattleTabBtn): void {
    if (tab === this.gCurTabBtn || !this.mayShow(tab)) return;
    // The old army is left before the new one is shown: first the shared soldiers are saved, then
    // the team, because `sendTeam` works on `gEmbattleId`.
    this.onHideDistributeSoldierViewHandler();
    // After an opening there is no current tab, so nothing is saved before the first army is
    // shown.
    if (this.gCurTabBtn) this.sendTeam();
    this.gCurTabBtn = tab;
    // The count belongs to the shown army. Answers to saves of the one just left are turned away
    // in `onArmyUpdate` by their army id, so they must not be waited for.
    this.unanswered = 0;
    for (const other of this.gTabBtnList) other.select = other === tab;
    this.showTeam(tab.embattleId);
    this.updateArmyState();
    this.updateArmyNum();
    this.gCheckBox.onlySelectShow = this.source.topsUp(this.gEmbattleId);
    this.topUpIfWanted();
  }

  override active(): void {
    super.active();
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, this.updateLabel2);
    this.listen(EventName.TEMP_HERO_SOLDIER_INFO_UPDATE, this.updateLabel2);
    this.listen(EventName.TEMP_CAMP_SOLDIER_COUNT_UPDATE, this.updateArmyNum);
    this.listen(EventName.CAMP_LIST_DATA_UPDATE, this.onStockChange);
    this.listen(EventName.ADD_SOLDIER_TO_HERO_UPDATE, () => {
      if (this.gShowDistributeSoldier) this.distribution.startAnew();
    });
    this.listen(EventName.HIDE_MAP_EMBATTLE_DISTRIBUTE_SOLDIER_VIEW, this.onHideDistributeSoldierViewHandler);
    this.listen(EventName.RECRUIT_GOLD_BUY_SUCCESS, () => this.askForSoldiers());
    this.listen(EventName.AUTO_ADD_HERO_HP_DISABLE, () => {
      this.gCheckBox.selected = false;
    });
  }

  override deActive(): void {
    this.onHideDistributeSoldierViewHandler();
    // The field is read instead of the getter, which would create the page just to remove it. The
    // slide-out that was started above is cut short, and the page is taken off at once.
    if (this.shownDistribution) stopTweens(this.shownDistribution);
    this.shownDistribution?.removeFromParent();
    super.deActive();
    // If the tab were kept, the next opening at the same army would return early from
    // `setTabBtnSelect` and show the old team.
    this.gCurTabBtn = null;
    this.appDispatcher(EventName.UPDATE_HERO_PANEL);
  }

  /** Asks the barracks for the soldiers that the heroes lack. Shows no message, but returns one of `TopUp`. */
  autoAddHp(): number {
    if (!this.canHeroItemBeTouched()) return TopUp.AWAY;
    if (!this.standing.length) return TopUp.NO_HERO;
    if (!this.shortHeroes.length) return TopUp.FULL;
    if (CampManager.getInstance().getCurrentSoldier() <= 0) return TopUp.NO_SOLDIERS;
    this.askForSoldiers();
    return TopUp.ASKED;
  }

  /** False for an army that only defends. */
  protected marches(_armyId: number): boolean {
    // Such an army is passed over when a tab is chosen by default, and its siege and load labels
    // are hidden.
    return true;
  }

  /** Whether the army's tab is open. If not, the player reads why. */
  protected mayShow(tab: EmbattleTabBtn): boolean {
    // The texts begin with the second tab, so a locked tab at index 1 reads entry 0. The first tab
    // would read entry -1, which is undefined, and so is let through.
    const refusal = tab.lock && LOCKED_TEXTS[this.gTabBtnList.indexOf(tab) - 1];
    if (refusal) Message.say(refusal);
    return !refusal;
  }

  protected showStateOn(tab: EmbattleTabBtn): void {
    tab.updateState();
  }

  /** Updates what depends on whether the army is at home or away. */
  protected updateArmyState(): void {
    const isHome = !this.source.isAway(this.gEmbattleId);
    this.gBtnOneKey.enabled = isHome;
    this.gBtnOneKey2.enabled = isHome;
    this.gBtnAddHp.visible = isHome;
  }

  protected onArmyUpdate(armyId: number): void {
    // Done before the army is compared, as the news may concern a tab that isn't shown.
    this.updateTabStatus();
    if (armyId !== this.gEmbattleId) return;
    // News can also come without a save from this window, so the count is kept from falling below
    // 0.
    this.unanswered = Math.max(0, this.unanswered - 1);
    const shown = this.getBattleHeroIds();
    // Compared place by place, so two heroes who have swapped places count as a difference.
    const differs = this.team.heroList.some(({ heroId }, index) => heroId !== shown[index]);
    // Say the player changes two places quickly, so `unanswered` is 2. The first answer leaves 1,
    // and its team lacks the second change. Showing it would undo that change in the window, so it
    // is passed over. The second answer leaves 0, and from then on the server's team is shown if
    // it differs.
    if (differs && !this.unanswered) this.showTeam(armyId);
    else if (this.canHeroItemBeTouched()) this.recordExtras();
    this.updateLabel2();
    this.updateArmyState();
    this.topUpIfWanted();
    this.refillDistribution();
  }

  protected onUpdateEmbattleListHandler(): void {
    // A new list overrules saves that are still open. With the count at 0, the server's team is
    // shown if it differs from the window's.
    this.unanswered = 0;
    this.onArmyUpdate(this.gEmbattleId);
  }

  protected override get team(): EditedTeam {
    // Without a team in the source, each read makes a new empty one, and whatever is written to it
    // is lost. `canHeroItemBeTouched` is false for such an army.
    return this.source.teamOf(this.gEmbattleId) ?? new HeroBattleInfoVo();
  }

  protected override canHeroItemBeTouched(): boolean {
    return !!this.source.teamOf(this.gEmbattleId) && !this.source.isAway(this.gEmbattleId);
  }

  protected override sendTeam(): void {
    // An army that is away or has no team is skipped silently, so callers such as
    // `setTabBtnSelect` needn't check.
    if (!this.canHeroItemBeTouched()) return;
    // Counted before the save, so that an answer arriving during `save` would already find it
    // counted.
    this.unanswered++;
    this.source.save(this.gEmbattleId, this.getBattleHeroIds(), this.team);
  }

  protected override updatePlaceSendCMD(): void {
    super.updatePlaceSendCMD(false);
    // Changed places go through `sendTeam` too, so that they are counted in `unanswered`.
    this.sendTeam();
  }

  protected override getEmbattleAllHeroList(): readonly (HeroVo | null)[] {
    return this.source.bestHeroesFor(this.gEmbattleId);
  }

  protected override onItemTouchHandler(view: ArmyPlace): void {
    if (this.canHeroItemBeTouched()) super.onItemTouchHandler(view);
    else if (this.source.isAway(this.gEmbattleId)) Message.say(TEXT_AWAY);
  }

  protected override updateGodWeaponSelHandler(choice: LumEvent<{ readonly id: number } | null>): void {
    // The base class takes in the choice first, because `sendTeam` saves the team as it then
    // stands.
    super.updateGodWeaponSelHandler(choice);
    this.sendTeam();
  }

  protected override updatePetQueueSelHandler(choice: LumEvent<PetQueuePosVo[] | null>): void {
    super.updatePetQueueSelHandler(choice);
    this.sendTeam();
  }

  protected override onHeroItemSelectHandler(choice: LumEvent<HeroVo>): void {
    // Asked again here, because the army may have left while the picker was open.
    if (!this.canHeroItemBeTouched()) return;
    super.onHeroItemSelectHandler(choice);
    this.topUpIfWanted();
  }

  protected override updateSums(): void {
    super.updateSums();
    this.updateLabel2();
  }

  protected get shortHeroes(): HeroVo[] {
    return this.standing.filter((hero) => this.lackOf(hero) > 0);
  }

  protected onAddHpHandler(): void {
    const { standing, shortHeroes } = this;
    if (!shortHeroes.length) {
      Message.say(standing.length ? TEXT_ALL_FULL : TEXT_NO_HERO);
      return;
    }
    // Needs are added up by arm. If two infantry heroes lack 300 and 200 soldiers, infantry needs
    // 500, and with 400 in its barracks it is scarce.
    const needOf = (arm: number) => ArrayUtls.sum(shortHeroes, (hero) => (armOf(hero) === arm ? this.lackOf(hero) : 0));
    // Only the first scarce arm in `ARM_ORDER` gets an offer to recruit, even if others are short
    // as well.
    const scarce = ARM_ORDER.find((arm) => stockOf(arm) < needOf(arm));
    // The soldiers are asked for even if an arm is scarce. The offer to recruit comes on top of
    // that.
    this.autoAddHp();
    if (!scarce) return;
    this.appDispatcher(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP, {
      buildId: BARRACKS_OF_ARM[scarce],
      heroIdList: standing.map(({ heroId }) => heroId),
      type: this.source.troopsType,
    });
  }

  /** Saves what the player has shared out, and closes the page for it. */
  protected onHideDistributeSoldierViewHandler(): void {
    // Does nothing while the page is closed, so tab changes, closing and the event can all call it
    // freely.
    if (!this.gShowDistributeSoldier) return;
    const { distribution } = this;
    distribution.saveDistributeSoldier();
    this.setDistributing(false);
    tween(distribution, { replace: true })
      .to({ x: SLIDE.x, alpha: 0 }, SLIDE.time)
      .call(() => distribution.removeFromParent());
  }

  /** Moves parts of the general team window, to make room for the tabs, the barracks and a fourth button. */
  private makeRoom(): void {
    this.gSideButtons.addChild(this.gBtnArmyRelation).position.set(0, 0);
    // Measured from the bottom edge: at the main size the bar lies at y 853, and in a taller
    // window it moves down with the edge.
    this.gSkillBar.anchors = { fromBottom: MAIN_SIZE.height - SKILL_BAR_Y };
    // `addChild` takes each button out of its former parent, and the order of the calls is their
    // order in the row.
    for (const button of [this.gBtnOneKey, this.gBtnOneKey2, this.gBtnAddHp]) {
      this.gFootRow.addChild(button).source = 'army_json.army_btnJade_png';
    }
    this.gFootRow.addChild(this.gBtnExpedition).source = 'army_json.army_btnRed_png';
    // The places lie above the tabs, so that a dragged hero isn't hidden by them.
    this.addChild(this.gItemGroup);
  }

  private onTouchBtnDistributeHandler(): void {
    if (this.source.isAway(this.gEmbattleId)) {
      Message.say(TEXT_AWAY_SOLDIERS);
      return;
    }
    const distribution = this.gDistributeGroup.addChild(this.distribution);
    distribution.x = SLIDE.x;
    distribution.alpha = 0;
    // Filled before `setDistributing`, which updates the labels from the page's shares.
    distribution.updateView(this.gEmbattleId);
    this.setDistributing(true);
    // Replaces a slide-out that is still running, whose end would take the reopened page away.
    tween(distribution, { replace: true }).to({ x: 0, alpha: 1 }, SLIDE.time);
  }

  private setDistributing(isOn: boolean): void {
    const covered: DisplayObject[] = [this.gSideButtons, this.gItemGroup, this.gGroundGroup, this.gExtraGroup];
    for (const part of [...covered, this.gCheckBox]) part.visible = !isOn;
    // Set before the two updates below, as both read it to choose between planned and real
    // numbers.
    this.gShowDistributeSoldier = isOn;
    // While the page slides out it takes no touches, because its shares have already been saved.
    this.distribution.touchChildren = isOn;
    this.updateArmyNum();
    this.updateLabel2();
  }

  private refillDistribution(): void {
    if (this.gShowDistributeSoldier) this.distribution.updateView(this.gEmbattleId);
  }

  private onStockChange(): void {
    // The page recounts first, because the stock labels read the free soldiers while it is open.
    if (this.gShowDistributeSoldier) this.distribution.recount();
    this.updateArmyNum();
  }

  private onCheckBoxChangeHandler(): void {
    // The wish must be stored first, since `topUpIfWanted` reads it back from the source.
    this.source.setTopsUp(this.gEmbattleId, this.gCheckBox.selected);
    this.topUpIfWanted();
  }

  protected topUpIfWanted(): void {
    // Runs after a tab change, news of the army, a chosen hero or a changed tick. The result of
    // `autoAddHp` is dropped, so the player gets no message if nothing could be asked for.
    if (this.source.topsUp(this.gEmbattleId)) this.autoAddHp();
  }

  private askForSoldiers(): void {
    // Names only the heroes who are short at this moment. After a purchase this is called without
    // the checks of `autoAddHp`, so the list may be empty.
    const heroList = this.shortHeroes.map(({ heroId }) => heroId);
    this.appDispatcher(EventName.SEND_CAMP_ADDSOLDIERTOHERO, { heroList, type: this.source.troopsType });
  }

  private lackOf(hero: HeroVo): number {
    // A hero with `totalHp` 1000 and 400 soldiers lacks 600. A result of 0 or less means he is
    // full, and `shortHeroes` leaves him out.
    return hero.totalHp - troopsOf(hero, this.source.troopsType);
  }

  private updateTabStatus(): void {
    for (const tab of this.gTabBtnList) {
      tab.checkTabBtnLock();
      this.showStateOn(tab);
    }
  }

  private updateLabel2(): void {
    const heroes = HeroManager.getInstance();
    // While the page is open its shares are counted, so the labels follow the player's plan before
    // it is saved.
    const shares: SoldierShare[] = this.gShowDistributeSoldier
      ? this.distribution.shares
      : this.standing.map((hero) => ({ heroId: hero.heroId, soldierCount: troopsOf(hero, this.source.troopsType) }));
    // Adds up one value over all shares and appends it to the text. Shares of 300 and 200 soldiers
    // give 500 if the worth is the count itself.
    const show = (label: Label, text: number, worth: (heroId: number, count: number) => number) => {
      label.text = getLanguage(text) + ArrayUtls.sum(shares, ({ heroId, soldierCount }) => worth(heroId, soldierCount));
    };
    this.gTxtFight.text = getLanguage(TEXT_FIGHT) + this.gTotalFight;
    show(this.gTxtSoldiers, TEXT_SOLDIERS, (_, count) => count);
    show(this.gTxtSiege, TEXT_SIEGE, (id, count) => heroes.getHeroSoldierAttackCity(id, count));
    show(this.gTxtLoad, TEXT_LOAD, (id, count) => heroes.getHeroSoldierWeight(id, count));
    this.gTxtSiege.visible = this.marches(this.gEmbattleId);
    this.gTxtLoad.visible = this.gTxtSiege.visible;
  }

  private updateArmyNum(): void {
    [this.gTxtStock1, this.gTxtStock2, this.gTxtStock3].forEach((label, index) => {
      const arm = ARM_ORDER[index];
      // While soldiers are being shared out, this shows what is still free rather than what the
      // barracks hold.
      const count = this.gShowDistributeSoldier ? this.source.freeSoldiers.getTempCampSoldierCount(arm) : stockOf(arm);
      // A level of 0 is shown as 1.
      label.text = `(Lv${soldierLevelOf(BARRACKS_OF_ARM[arm]) || 1})${MoneyUtil.formatMoney(count)}`;
    });
  }
}
