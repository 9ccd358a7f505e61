/*
 * Keeps the client's state of the expeditions, the boxes and the party being chosen, and answers
 * the questions that the windows ask about them. Server messages enter through
 * `initExpeditionVoList`, which replaces the list, and `updateExpeditionVoList`, which refills its
 * records in place. Both then send events that make the windows redraw. The hero functions work on
 * `allHeroVoArray`, so `initHeroVoArray` has to run before they are used.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroVo } from '#hero/own/HeroVo';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { ExpeditionParam } from './ExpeditionConst';
import { ExpeditionUtil } from './ExpeditionUtil';
import { ExpeditionVo } from './ExpeditionVo';
import type { ExpeditionMsgVo, M_EXPEDITION_INIT, M_EXPEDITION_UPDATE } from './messages';
import { ExpeditionBoxConfigVo, ExpeditionConfigVo, type ExpeditionRow } from './records';

/** The last four digits of a card's item id are its hero's id. */
const HERO_DIGITS = 10000;
const SHOWN_BOXES = [0, 1, 2];

export class ExpeditionManager extends Manager {
  private readonly configs = this.kept(new Map<number, ExpeditionConfigVo>());
  readonly boxes = new ConfigTable(ExpeditionBoxConfigVo, 'id');
  expeditionVoArray: ExpeditionVo[] = [];
  boxId = 0;
  /** The heroes, the weakest first, so that the "fill" button keeps the best ones for expeditions that need them. */
  allHeroVoArray: HeroVo[] = [];
  /** 0 for all camps. */
  campSelectType = 0;
  /**
   * Set by the first full list. Updates that come earlier are ignored, as they would leave a
   * partial list.
   */
  private isKnown = false;
  private refreshFreeCount = 0;
  private refreshGoldCount = 0;
  private selection: HeroVo[] = [];

  parseConfig(table: Readonly<Record<string, ExpeditionRow>>): void {
    this.configs.clear();
    for (const [id, row] of Object.entries(table)) this.configs.set(Number(id), new ExpeditionConfigVo().setData(row));
  }

  getExpeditionConfigVo(configId: number): ExpeditionConfigVo | null {
    return this.configs.get(configId) ?? null;
  }

  /**
   * Builds new records, so references to old ones no longer follow the server. Received
   * expeditions are left out, and the list is sorted before the event so that listeners see the
   * final order.
   */
  initExpeditionVoList({ boxId, expeditionVoArray, refreshFreeCount, refreshGoldCount }: M_EXPEDITION_INIT): void {
    this.isKnown = true;
    this.boxId = boxId.value;
    this.refreshFreeCount = refreshFreeCount.value;
    this.refreshGoldCount = refreshGoldCount.value;
    this.expeditionVoArray = expeditionVoArray
      .map((record) => this.fill(new ExpeditionVo(), record))
      .filter(({ isReceived }) => !isReceived);
    this.sortExpeditions();
    GameDispatcher.send(EventName.UPDATE_EXPEDITION_LIST);
    this.updateBubble();
  }

  /**
   * Applies a partial update: known ids are refilled, unknown ones added and received ones
   * removed. The same object is kept for a known id, so code that holds it, such as `receive`,
   * sees the new status even after its removal from the list.
   */
  updateExpeditionVoList({ expeditionVoArray: records }: M_EXPEDITION_UPDATE): void {
    if (!this.isKnown) return;
    const list = this.expeditionVoArray;
    let justSent: number | undefined;
    let wasSpedUp = false;
    for (const record of records) {
      const at = list.findIndex(({ id }) => id === record.id.value);
      if (at < 0) {
        list.push(this.fill(new ExpeditionVo(), record));
        continue;
      }
      // These must be read before `fill`, which writes the new status into the same object.
      const { isDispatching, isSpeedUp, isTouchedSpeed } = list[at];
      const vo = this.fill(list[at], record);
      if (!isDispatching && vo.isDispatching) justSent = at;
      // Completes a speed-up that the player asked for: once the server confirms it, the rewards
      // are claimed without another tap.
      if (isTouchedSpeed && isSpeedUp && vo.isCanReceive) {
        wasSpedUp = true;
        this.receive([vo]);
      }
      if (vo.isReceived) list.splice(at, 1);
    }
    this.updateBubble();
    // No redraw yet after a speed-up. The claim just sent waits for a later
    // `UPDATE_EXPEDITION_DATA`, which follows when its own result has been handled.
    if (wasSpedUp) return;
    // If an expedition has just set out, the list is sorted only after its row has shown that.
    if (justSent === undefined) this.sortExpeditions();
    // Carries the list position of the expedition that has just set out, or undefined if none has.
    GameDispatcher.send(EventName.UPDATE_EXPEDITION_DATA, justSent);
  }

  /**
   * Sends one request for each expedition but shows all rewards together: three finished
   * expeditions give three requests and one list. The rewards appear only when every one of them
   * is marked as received.
   */
  receive(finished: readonly ExpeditionVo[]): void {
    const rewards = finished.flatMap(({ config }) => config?.propVoArray ?? []);
    attempt(() => {
      for (const { id } of finished) GameDispatcher.send(EventName.REQUEST_EXPEDITION_RECEIVE, id);
    })
      .until(EventName.UPDATE_EXPEDITION_DATA, () => finished.every(({ isReceived }) => isReceived))
      .done(() => GameDispatcher.send(EventName.SHOW_EXPEDITION_REWARD, rewards));
  }

  sortExpeditions(): void {
    // Lower `sorIndex` first, then higher color, then lower id. With equal `sorIndex`, color 3
    // with id 8 comes before color 2 with id 5.
    this.expeditionVoArray.sort((a, b) => a.sorIndex - b.sorIndex || b.color - a.color || a.id - b.id);
  }

  get refreshPrice(): number {
    if (this.refreshFreeCount > 0) return 0;
    // The price grows with the gold count: a base of 20, a step of 10 and a count of 3 give 50.
    return param(ExpeditionParam.REFRESH_PRICE) + this.refreshGoldCount * param(ExpeditionParam.REFRESH_PRICE_STEP);
  }

  haveNotDispBestExpedition(): boolean {
    return this.expeditionVoArray.some((vo) => vo.isNotDispatch && !vo.isLock && vo.isBestColor);
  }

  getBoxConfigVo(boxId: number): ExpeditionBoxConfigVo | null {
    return this.boxes.get(boxId);
  }

  /** The ids of this box and the next ones. After the last box, the first comes again. */
  getBoxIdArray(boxId: number): number[] {
    const ids = this.boxes.all().map(({ id }) => id);
    // With ids [1, 2, 3, 4], box 4 is at index 3 and gives [4, 1, 2]. An unknown id has index -1,
    // which is raised to 0, so the row starts with the first box.
    return SHOWN_BOXES.map((step) => ids[(Math.max(0, ids.indexOf(boxId)) + step) % ids.length]);
  }

  get score(): number {
    return RoleManager.getInstance().selfPlayerVo.expeditionScore;
  }

  get canOpenBox(): boolean {
    const box = this.getBoxConfigVo(this.boxId);
    return !!box && this.score >= box.price;
  }

  /**
   * Has to be called after any change to the score, the box or a status, because the bubble is set
   * here and not derived when drawn.
   */
  updateBubble(): void {
    const waits = this.canOpenBox || this.expeditionVoArray.some(({ isCanReceive }) => isCanReceive);
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.EXPEDITION, Number(waits));
  }

  /**
   * Rebuilds the heroes from the bag's hero cards and the owned heroes. Cards get new objects on
   * each call, while the selection compares by object, so a card selected before a rebuild is not
   * recognized among the new ones.
   */
  initHeroVoArray(): void {
    const cards = BagManager.getInstance()
      .getPropListByType(PropType.HERO_CARD)
      .map(({ id, tid }) =>
        Object.assign(new HeroVo(), { heroId: tid % HERO_DIGITS, isHeroCard: true, heroCardTid: tid, propId: id }),
      );
    // Cards whose hero has no config are dropped. The spread makes a new array, so the sorting
    // below leaves the hero manager's own list alone.
    const all = [...cards.filter(({ heroConfigVo }) => heroConfigVo), ...HeroManager.getInstance().heroListVoNotSort];
    all.forEach((hero, index) => {
      // Numbered before sorting, cards first: two cards and three heroes get 0 to 1 and 2 to 4.
      // The number is unique within one build and changes with the next, so it must not be stored
      // for longer.
      hero.expeHeroId = index;
    });
    this.allHeroVoArray = all.sort((a, b) => a.quality - b.quality || a.star - b.star || a.expeHeroId - b.expeHeroId);
  }

  get campHeroVoArray(): HeroVo[] {
    const camp = this.campSelectType;
    return this.allHeroVoArray.filter(({ heroConfigVo }) => !camp || heroConfigVo?.belongCamp === camp);
  }

  /**
   * A card counts as away when its stack in the bag is in use, an owned hero when his hero id is.
   */
  isHeroDispatching({ isHeroCard, heroId, propId }: HeroVo): boolean {
    return this.expeditionVoArray.some(({ dispatchHeroArray }) =>
      dispatchHeroArray.some((away) => (isHeroCard ? away.propId === propId : away.heroId === heroId)),
    );
  }

  getHeroVoByExpeheroId(expeHeroId: number): HeroVo | undefined {
    return this.allHeroVoArray.find((hero) => hero.expeHeroId === expeHeroId);
  }

  getHeroVoByPropId(itemId: number): HeroVo | undefined {
    return this.allHeroVoArray.find(({ isHeroCard, propId }) => isHeroCard && propId === itemId);
  }

  pushSelectedHeroId(hero: HeroVo): void {
    if (!this.isHeroSelected(hero)) this.selection.push(hero);
  }

  removeSelectedHeroId(hero: HeroVo): void {
    this.selection = this.selection.filter((other) => other !== hero);
  }

  clearSelection(): void {
    this.selection = [];
  }

  isHeroSelected(hero: HeroVo): boolean {
    return this.selection.includes(hero);
  }

  /**
   * Without a config the limit is 0, so the party counts as full and nobody can be added.
   */
  isSelectedHeroFull(configId: number): boolean {
    return this.selection.length >= (this.getExpeditionConfigVo(configId)?.heroSlotCount ?? 0);
  }

  get selectedHeroIdArray(): number[] {
    return this.selection.flatMap(({ isHeroCard, heroId }) => (isHeroCard ? [] : heroId));
  }

  /** The chosen cards, as the ids of their stacks in the bag and not as item ids. */
  get selectedHeroCardTidArray(): number[] {
    return this.selection.flatMap(({ isHeroCard, propId }) => (isHeroCard ? propId : []));
  }

  getConditionStateOfDispatch(configId: number): boolean[] {
    const party = [
      ...this.selectedHeroIdArray.map((id) => HeroManager.getInstance().getOneHeroInfoMsg(id)),
      ...this.selectedHeroCardTidArray.map((id) => this.getHeroVoByPropId(id)),
    ];
    // A condition needs one fitting member, not the whole party. One hero may meet several
    // conditions, and different heroes may share them out. Ids that yield no hero are skipped.
    return (this.getExpeditionConfigVo(configId)?.dispatchCondition ?? []).map((condition) =>
      party.some((hero) => hero && ExpeditionUtil.checkIsMeetDispatchCondition(condition, hero)),
    );
  }

  getOneKeyDispatchHeroIdArray(configId: number): number[] {
    const config = this.getExpeditionConfigVo(configId);
    // Filtering keeps the order of the array, so the choice is offered the weakest heroes first.
    const free = this.allHeroVoArray.filter((hero) => !this.isHeroDispatching(hero));
    return config ? ExpeditionUtil.chooseParty(free, config.dispatchCondition, config.heroSlotCount) : [];
  }

  /**
   * The status and cost are checked first, because the rest rebuilds and sorts all heroes. That
   * rebuild replaces `allHeroVoArray` and its numbers for every other user too.
   */
  canSetOut({ isNotDispatch, isDispatchCostEnough, configId }: ExpeditionVo): boolean {
    if (!isNotDispatch || !isDispatchCostEnough) return false;
    this.initHeroVoArray();
    return this.getOneKeyDispatchHeroIdArray(configId).length > 0;
  }

  /**
   * Serves new and existing records alike. The config is looked up each time, as a record may
   * arrive with another `configId`, and is null if the table has no such row.
   */
  private fill(vo: ExpeditionVo, record: ExpeditionMsgVo): ExpeditionVo {
    return vo.setData(record, this.getExpeditionConfigVo(record.configId.value));
  }
}
