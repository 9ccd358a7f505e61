/*
 * Keeps the client's state of field bosses: awards, masses, the players in one mass and the
 * purchases of tokens. Methods that take a server message turn its records into view records,
 * store them and then send an event, so a listener already reads the new state. The token count is
 * not stored here but read from the player's record. Within this class, changes to the list of
 * masses go through `setWars`, which replaces the array and leaves the old one as it was.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { listParam, param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import { FieldBossCost as Cost } from './FieldBossCost';
import type * as wire from './messages';
import { FieldBossAwardVo, FieldBossLevelRow, FieldBossTeamDetailVo, FieldBossWarVo, warIdOf } from './records';

/**
 * The nation is part of the id, so masses of two nations on the same tile stay apart.
 */
const ownWarId = (posX: number, posY: number) => warIdOf(RoleManager.selfPlayerVo.campid, posX, posY);

export class FieldBossManager extends Manager {
  readonly levels = new ConfigTable(FieldBossLevelRow);

  /** Whether the player has opened the list of awards since the last new award came. */
  isCheckBubble = false;
  bossWarVoArray: readonly FieldBossWarVo[] = [];
  /** The mass on the tile that was last asked about. */
  bossWarVo: FieldBossWarVo | null = null;
  fieldBossTeamDetailVoArray: readonly FieldBossTeamDetailVo[] = [];
  propBoughtCount = 0;
  propMaxBoughtCount = 0;
  private readonly gAwardVoMap = new Map<number, FieldBossAwardVo>();

  /** The newest first. */
  get awards(): FieldBossAwardVo[] {
    // Equal times fall back to the smaller id, so the order does not depend on which award arrived
    // first. The array is new at each read but holds the same award objects, which the identity
    // check in the award rows relies on.
    return [...this.gAwardVoMap.values()].sort((a, b) => b.time - a.time || a.id - b.id);
  }

  get ownMassCount(): number {
    return this.bossWarVoArray.filter(({ attackCampId }) => attackCampId === RoleManager.selfPlayerVo.campid).length;
  }

  /**
   * The size counts too, since a message with no awards also sets the flag to false.
   */
  get hasUnseenAwards(): boolean {
    return !this.isCheckBubble && this.gAwardVoMap.size > 0;
  }

  get isAwardFull(): boolean {
    return this.gAwardVoMap.size >= param(Cost.PARAM_MOST_AWARDS);
  }

  get propCount(): number {
    return RoleManager.selfPlayerVo.fieldBossPropCount;
  }

  get isPropFull(): boolean {
    return this.propCount >= param(Cost.PARAM_MOST_PROPS);
  }

  /**
   * Both counts are 0 until the first `updatePanelInfo`, which reads as nothing left to buy.
   */
  get propLeftBoughtCount(): number {
    return Math.max(0, this.propMaxBoughtCount - this.propBoughtCount);
  }

  get fieldBossTeamCount(): number {
    return this.fieldBossTeamDetailVoArray.reduce((sum, { teamCount }) => sum + teamCount, 0);
  }

  /** The price of the first purchase, the second and so on; `purchase` counts from 1. */
  getPropPrice(purchase: number): number {
    const prices = listParam(Cost.PARAM_PRICES);
    // Purchases past the end of the list cost the last price: with three prices, purchase 5 reads
    // index min(5, 3) - 1 = 2. Purchase 0 or an empty list reads index -1, which gives 0.
    return prices[Math.min(purchase, prices.length) - 1] ?? 0;
  }

  /**
   * A level without a row in the table needs 0 tokens, so its award counts as affordable even with
   * none.
   */
  getReceiveAwardNeedPropCount(mapLevel: number): number {
    return this.levels.get(mapLevel)?.need_prop ?? 0;
  }

  getFieldBossMaxTeamCount(level: number): number {
    return this.levels.get(level)?.max_team ?? 0;
  }

  /** Looks only at masses of the player's nation, since he can't join any other. */
  getBossWarVoByPostion(posX: number, posY: number): FieldBossWarVo | null {
    return this.bossWarVoArray.find(({ id }) => id === ownWarId(posX, posY)) ?? null;
  }

  initAwardDataList(list: wire.M_FIELD_BOSS_AWARD_INIT): void {
    // An update just adds or replaces by id, so without this step awards that are missing from the
    // new list would stay.
    this.gAwardVoMap.clear();
    this.updateAwardDataList(list);
  }

  updateAwardDataList({ awardVoArray }: wire.M_FIELD_BOSS_AWARD_UPDATE): void {
    for (const award of awardVoArray) this.gAwardVoMap.set(award.id.value, new FieldBossAwardVo(award));
    this.isCheckBubble = false;
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_AWARD_LIST);
  }

  deleteAwardDataList({ awardIdArray }: wire.M_FIELD_BOSS_AWARD_DELETE): void {
    // Unknown ids do nothing. `isCheckBubble` keeps its value, since a deletion brings nothing new
    // to see.
    for (const { value } of awardIdArray) this.gAwardVoMap.delete(value);
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_AWARD_LIST);
  }

  updatePanelInfo({ boughtCount, maxCount }: wire.M_FIELD_BOSS_PANEL_INFO): void {
    this.propBoughtCount = boughtCount.value;
    this.propMaxBoughtCount = maxCount.value;
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_PANEL_DATA);
  }

  updateTeamDetail({ teamDetailVoArray }: wire.M_FIELD_BOSS_TEAM_DETAIL): void {
    this.fieldBossTeamDetailVoArray = teamDetailVoArray.map((player) => new FieldBossTeamDetailVo(player));
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_TEAM_DETAIL);
  }

  updateFieldBossWarVoArray({ bossVoArray }: wire.M_FIELD_BOSS_WAR_LIST): void {
    this.setWars(bossVoArray.map((war) => new FieldBossWarVo(war)));
  }

  updateFieldBossWarVo({ posX, posY, bossVoArray: [news] }: wire.M_FIELD_BOSS_WAR_DATA): void {
    // An empty array means that the player's nation has no mass on the tile, so just that nation's
    // id is removed. With masses of nations 1 and 2 on one tile and a player of nation 1, the mass
    // of nation 2 stays. `bossWarVo` is set first, because the list events go out before the one
    // below.
    this.bossWarVo = news ? new FieldBossWarVo(news) : null;
    if (this.bossWarVo) this.addFieldBossWarVo(this.bossWarVo);
    else this.removeFieldBossWarVo(ownWarId(posX.value, posY.value));
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_WAR_DATA);
  }

  private addFieldBossWarVo(war: FieldBossWarVo): void {
    // A Map keeps a key at its first place but takes its last value. News of a known mass thus
    // replaces it where it stands, and a new mass goes to the end: [A, B] with a newer A gives
    // [newer A, B].
    this.setWars([...new Map([...this.bossWarVoArray, war].map((one) => [one.id, one])).values()]);
  }

  private removeFieldBossWarVo(id: string): void {
    this.setWars(this.bossWarVoArray.filter((war) => war.id !== id));
  }

  /**
   * Both events go out even when nothing changed, as after a removal that matched no id.
   */
  private setWars(wars: readonly FieldBossWarVo[]): void {
    this.bossWarVoArray = wars;
    GameDispatcher.send(EventName.UPDATE_FIELD_BOSS_WAR_DATA_LIST);
    GameDispatcher.send(EventName.UPDATE_WARFARE_MAP_WAR_RED_BUBBLE);
  }
}
