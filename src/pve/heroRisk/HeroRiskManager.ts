/*
 * Keeps the client's picture of the hero risk and answers the views' questions about it. Server
 * messages enter through the refresh and update methods: refreshData and refreshShop replace what
 * was there, while the others mostly merge into it. State is stored first and the event sent
 * after, because listeners read the manager again rather than rely on the event alone. Questions
 * such as who fights next or whether a floor is cleared are worked out from the records at each
 * call.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { StageAwardState } from '../stage/awardRows';
import {
  BOARD_SIDE,
  GridStatus,
  guardIdOf,
  HeroRiskGridType,
  PARAM_QUICK_BATTLE,
  PARTY_SIZE,
  RiskStatus,
} from './constants';
import type * as wire from './messages';
import {
  HeroRiskDataVo,
  HeroRiskGridVo,
  HeroRiskGuardConfig,
  HeroRiskHeroVo,
  type HeroRiskRankVo,
  HeroRiskShopConfig,
  HeroRiskShopItemVo,
  HeroRiskStageReward,
  offersOf,
} from './records';
import { TEXT_ALL_DEAD } from './texts';

const TEXT_TOO_EARLY = 1020270;
const TEXT_NO_GUARDS = 1020271;

/**
 * push() returns the new length, so length - 1 is the index of the record just added. That record
 * is still blank, and the caller has to fill it with setData().
 */
function findOrAdd<Record>(list: Record[], isIt: (record: Record) => boolean, Class: new () => Record): Record {
  return list.find(isIt) ?? list[list.push(new Class()) - 1];
}

export class HeroRiskManager extends Manager {
  readonly guards = new ConfigTable(HeroRiskGuardConfig);
  readonly goods = new ConfigTable(HeroRiskShopConfig);
  readonly stageRewards = new ConfigTable(HeroRiskStageReward, 'id');
  data: HeroRiskDataVo | null = null;
  /** The party while it is being chosen. */
  chosenIds: number[] = [];
  isOpenedPanel = false;
  killCount = 0;
  shopData: HeroRiskShopItemVo[] = [];
  /** Null until the server has sent the ranking. */
  rankList: readonly HeroRiskRankVo[] | null = null;
  fightSuccessVo: ComFightSuccessVo | null = null;
  private gSelectHeroId = 0;
  /**
   * Claim state by award id. Ids without an entry count as locked, see receiveStateOf().
   */
  private readonly receiveStates = new Map<number, number>();

  /**
   * The hero who fights next: the one that the player has chosen, or else the strongest who is alive. 0 if all are
   * dead.
   */
  get selectHeroId(): number {
    // The stored choice is tested against the living at each call. When the chosen hero dies the
    // first living one steps in, and should the chosen one live again, the choice counts once
    // more.
    const living = this.data?.heroList.filter(({ isDead }) => !isDead) ?? [];
    return (living.find(({ heroId }) => heroId === this.gSelectHeroId) ?? living[0])?.heroId ?? 0;
  }

  /**
   * Stores the id unchecked, since the getter passes over ids that aren't among the living.
   */
  set selectHeroId(heroId: number) {
    this.gSelectHeroId = heroId;
    GameDispatcher.send(EventName.HERO_RISK_SELECT_HERO_CHANGE);
  }

  refreshData(message: wire.M_HERO_RISK_DATA): void {
    // Must be read before data is replaced, because the events below depend on the change of
    // status and not on the new status alone. Without earlier data it is CLOSED, so a first
    // message that already says EXPLORING doesn't open the board.
    const was = this.data?.status ?? RiskStatus.CLOSED;
    this.data = new HeroRiskDataVo().setData(message);
    const is = this.data.status;
    GameDispatcher.send(EventName.HERO_RISK_DATA_UPDATE);
    if (was === RiskStatus.DISPATCH && is === RiskStatus.EXPLORING) GameDispatcher.send(EventName.OPEN_HERO_RISK_PANEL);
    else if (was >= RiskStatus.EXPLORING && is === RiskStatus.DISPATCH) {
      GameDispatcher.send(EventName.HERO_RISK_END);
      // A choice from the finished run must not carry over to the next party.
      this.gSelectHeroId = 0;
    }
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  updateGrid({ gridList }: wire.M_HERO_RISK_GRID_UPDATE): void {
    const grids = this.data?.gridList;
    // An update without a board to merge into is dropped.
    if (!grids) return;
    // Gathers the stored records, not the messages, so listeners get the same objects that
    // gridList holds.
    const touched = gridList.map((grid) =>
      findOrAdd(grids, ({ gridId }) => gridId === grid.gridId.value, HeroRiskGridVo).setData(grid),
    );
    // New fields were added at the end, so the order by id has to be restored.
    grids.sort((a, b) => a.gridId - b.gridId);
    GameDispatcher.send(EventName.HERO_RISK_GRID_UPDATE, touched);
  }

  updateHero({ heroList }: wire.M_HERO_RISK_HERO_UPDATE): void {
    const party = this.data?.heroList;
    if (!party) return;
    for (const hero of heroList) findOrAdd(party, ({ heroId }) => heroId === hero.heroId, HeroRiskHeroVo).setData(hero);
    GameDispatcher.send(EventName.HERO_RISK_HERO_UPDATE);
  }

  updateData({ hpRecoverCount, killGuardCount, accAwardList }: wire.M_HERO_RISK_DATA_UPDATE): void {
    if (!this.data) return;
    // Writes into the existing record, so references to it stay valid. Note the names: the message
    // says hpRecoverCount, the record hpRecoveryCount.
    Object.assign(this.data, { hpRecoveryCount: hpRecoverCount, killGuardCount, accAwardList });
    GameDispatcher.send(EventName.HERO_RISK_DATA_UPDATE);
  }

  refreshStageAward({ killCount, awardList }: wire.M_HERO_RISK_STAGE_AWARD): void {
    this.killCount = killCount.value;
    // Merges: awards that the message leaves out keep their earlier state.
    for (const { id, state } of awardList) this.receiveStates.set(id.value, state.value);
    GameDispatcher.send(EventName.HERO_RISK_STAGE_AWARD_UPDATE);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  refreshShop({ list }: wire.M_HERO_RISK_SHOP): void {
    this.shopData = offersOf(list);
    GameDispatcher.send(EventName.HERO_RISK_SHOP_UPDATE);
  }

  /**
   * Offers are matched by their index in the shop, and one that isn't known yet is added.
   */
  updateShopItem({ list }: wire.M_HERO_RISK_SHOP_UPDATE): void {
    for (const offer of list)
      findOrAdd(this.shopData, ({ index }) => index === offer.index.value, HeroRiskShopItemVo).setData(offer);
    GameDispatcher.send(EventName.HERO_RISK_SHOP_UPDATE);
  }

  getHeroVoByHeroId(heroId: number): HeroRiskHeroVo | undefined {
    return this.data?.heroList.find((hero) => hero.heroId === heroId);
  }

  /** The id of the guard on this grid of the present floor. */
  getId(gridId: number): number {
    // Floor 3 and field 7 give 3 * 100 + 7 = 307. Without data the floor counts as 0.
    return guardIdOf(this.data?.id ?? 0, gridId);
  }

  getConfigById(guardId: number): HeroRiskGuardConfig | null {
    return this.guards.get(guardId);
  }

  /** A floor may have guards on some of its grids only. */
  get isMaxFloor(): boolean {
    // Looks for guards in the table instead of comparing with a fixed last floor. From floor 3 it
    // tries ids 401 to 425, and a single hit proves that floor 4 exists.
    const next = (this.data?.id ?? 0) + 1;
    for (let grid = 1; grid <= BOARD_SIDE ** 2; grid++) if (this.guards.get(guardIdOf(next, grid))) return false;
    return true;
  }

  /**
   * Also true before there is any data, because then nobody is living either.
   */
  get isAllHeroDead(): boolean {
    return !this.selectHeroId;
  }

  checkAllGain(): boolean {
    // Guards and the boss count too, not just things to collect. An empty board passes as
    // finished.
    return this.grids.every(({ type, isDone }) => isDone || type === HeroRiskGridType.NONE);
  }

  /** The grids with guards that can be attacked now. */
  getGuardGridList(): HeroRiskGridVo[] {
    // The boss is left out, so a floor with nothing but its boss open has no target for the quick
    // battle.
    return this.grids.filter(({ type, status }) => type === HeroRiskGridType.GUARD && status === GridStatus.OPEN);
  }

  getSubFloor(): number {
    return this.grids.filter(({ isDone }) => isDone).length;
  }

  /** Why the quick battle isn't possible; empty if it is. */
  quickBattleRefusal(): string {
    // The first obstacle found is the one reported. The comparison includes equality: with a
    // parameter of 20, maxId must be at least 21.
    const floor = param(PARAM_QUICK_BATTLE);
    if ((this.data?.maxId ?? 0) <= floor) return LanguageUtil.getLanguage(TEXT_TOO_EARLY, floor);
    if (!this.getGuardGridList().length) return LanguageUtil.getLanguage(TEXT_NO_GUARDS);
    return this.isAllHeroDead ? LanguageUtil.getLanguage(TEXT_ALL_DEAD) : '';
  }

  /** The heroes for a tab. Tab 0 has all, and each other tab has one camp. */
  getHeroList(tab: number): HeroVo[] {
    // A hero without config has no camp to match, so he appears under tab 0 alone. The result is a
    // new array, which callers may cut or reorder.
    return HeroManager.getInstance().embattleHeroList2.filter((hero) => !tab || hero.heroConfigVo?.belongCamp === tab);
  }

  isHeroSelected(heroId: number): boolean {
    return this.chosenIds.includes(heroId);
  }

  isSelectedHeroFull(): boolean {
    return this.chosenIds.length >= PARTY_SIZE;
  }

  getShopConfigById(id: number): HeroRiskShopConfig | null {
    return this.goods.get(id);
  }

  getShopItemDataByIndex(index: number): HeroRiskShopItemVo | undefined {
    return this.shopData.find((offer) => offer.index === index);
  }

  getStageAwardList(): HeroRiskStageReward[] {
    return this.stageRewards.all();
  }

  receiveStateOf(id: number): number {
    return this.receiveStates.get(id) ?? StageAwardState.LOCKED;
  }

  get gRemainReceiveCount(): number {
    return this.getStageAwardList().filter(({ id }) => this.receiveStateOf(id) === StageAwardState.READY).length;
  }

  isShowBubble(): boolean {
    // Two reasons for a bubble: an award is ready, or the panel hasn't been opened yet although a
    // hero could fight. The second ends as soon as the panel sets isOpenedPanel.
    return this.gRemainReceiveCount > 0 || (!this.isOpenedPanel && !this.isAllHeroDead);
  }

  private get grids(): readonly HeroRiskGridVo[] {
    return this.data?.gridList ?? [];
  }
}
