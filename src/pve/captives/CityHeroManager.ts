/*
 * Holds the record of each captive by hero id, along with the tables of wines and of spoken lines.
 * A list from the server is merged into the records, while a single update changes one record and
 * announces it; the window listens for both and reads the same objects. Other code asks here
 * whether undecided captives stand in the way of the next attack or call for the window to open.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SysParamManager } from '#core/config/SysParamManager';
import { Manager } from '#core/state/Manager';
import { NO_FIGHT } from '#fight/data/enums';
import { FightManager } from '#fight/data/FightManager';
import { type CityHeroStatus, isSettled } from './CityHeroStatus';
import { CityHeroStatusVo } from './CityHeroStatusVo';
import type { CityHeroStatusMsgVo, M_CAPTURES_UPDATE } from './messages';
import { CapitalateItemCfgVo, type ChatRow, CityHeroChatVo, SECOND_ATTEMPT_PARAM, type WineRow } from './rows';

/** The generals who were captured with their cities, and about whom the player has to decide. */
export class CityHeroManager extends Manager {
  isShow = false;
  private readonly captives = new Map<number, CityHeroStatusVo>();
  private hasNews = false;
  private readonly tables = this.kept({ chats: [] as CityHeroChatVo[], wines: [] as CapitalateItemCfgVo[] });

  parseConfigData(table: Readonly<Record<number, ChatRow>>): void {
    this.tables.chats = Object.entries(table).map(([id, row]) => new CityHeroChatVo().parseData(Number(id), row));
  }

  parseCapitalateUseItemCfg(table: Readonly<Record<number, WineRow>>): void {
    // Object.entries gives integer keys in ascending order, so the wines stand by id. The search
    // in wineFor depends on this order.
    this.tables.wines = Object.entries(table).map(([id, row]) => new CapitalateItemCfgVo().parseCfg(Number(id), row));
  }

  getCityHeroChatInfo(group: number): CityHeroChatVo[] {
    return this.tables.chats.filter((chat) => chat.group === group);
  }

  get capitalateUseItemArr(): readonly CapitalateItemCfgVo[] {
    return this.tables.wines;
  }

  /** The wine of the lowest quality that a captive of this quality accepts. */
  wineFor(quality: number): CapitalateItemCfgVo | null {
    // Takes the first match, which is the lowest quality as long as quality rises with id. With
    // qualities 2, 3 and 4, a captive of quality 3 gets the second wine.
    return this.tables.wines.find((wine) => wine.quality >= quality) ?? null;
  }

  getAddRecruitCountPropId(): number {
    return SysParamManager.getInstance().getSysParameter<number>(SECOND_ATTEMPT_PARAM) ?? 0;
  }

  getCityHeroStatusDic(): ReadonlyMap<number, CityHeroStatusVo> {
    return this.captives;
  }

  setCityHeroStatusArr(list: readonly CityHeroStatusMsgVo[]): void {
    let isChanged = false;
    for (const record of list) {
      const known = this.captives.get(record.heroId);
      const isComplete = this.isComplete(record.heroStatus.value);
      if (!known && isComplete) continue;
      // The list has changed if a captive is new, or if the message about the player's decision was lost.
      isChanged ||= !known || (isComplete && known.isNeedOperate());
      const captive = known ?? new CityHeroStatusVo();
      // Overwrites the old status, so it has to follow the comparison above. Known objects are
      // reused because the window and its heads hold on to them.
      captive.parseData(record);
      this.captives.set(captive.heroId, captive);
    }
    this.hasNews = true;
    // Deleting during the loop is allowed for a Map. This also removes captives settled by earlier
    // updates, whose heads have kept their badges until now.
    for (const [heroId, captive] of this.captives) if (!captive.isNeedOperate()) this.captives.delete(heroId);
    if (isChanged) GameDispatcher.send(EventName.ADD_CITYHERO_CAPITALATE);
    // During a fight the window is not called up, but hasNews stays set, so isNeedOpenView can
    // report the captives afterwards.
    if (FightManager.getInstance().fightType === NO_FIGHT)
      GameDispatcher.send(EventName.OPEN_CITYHERO_CAPITALATE_PANEL);
  }

  updateCityHeroStatus({ cityHeroStatusVo: record }: M_CAPTURES_UPDATE): void {
    const captive = this.captives.get(record.heroId);
    if (!captive) return;
    captive.parseData(record);
    GameDispatcher.send(EventName.UPDATE_CITYHERO_CAPITALATE_PANEL, captive);
  }

  isComplete(status: CityHeroStatus): boolean {
    return isSettled(status);
  }

  canAttackNextCity(): boolean {
    // With no captives this is true, so an empty map does not hold up the attack.
    return ![...this.captives.values()].some((captive) => captive.isNeedOperate());
  }

  get isNeedOpenView(): boolean {
    return this.hasNews && !this.canAttackNextCity();
  }

  set isNeedOpenView(value: boolean) {
    this.hasNews = value;
  }
}
