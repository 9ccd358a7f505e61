import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam, param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { CityWarManager } from '#warmap/cityWar/CityWarManager';
import { CountryCities, hasAllCities, type WarTarget } from './CountryCities';
import type { CountryCityVo } from './CountryCityVo';
import { CountryElection } from './CountryElection';
import { CountryGiftVo } from './CountryGiftVo';
import { CountryHelp } from './CountryHelp';
import { CountryHonour } from './CountryHonour';
import { CountryLog } from './CountryLog';
import { CountryOffices } from './CountryOffices';
import { CountryTables } from './CountryTables';
import { CountryTasks } from './CountryTasks';
import type { CountryTaskCfgVo } from './configs';
import { CountryAwardState, CountryPanelType, CountryParam, type CountryRedIconVo } from './constants';
import type * as wire from './messages';
import { CountryBuildInfoVo, type CountryTaskVo, type VotePlayerListVo } from './records';

const CAMP_TEXTS = [30455, 30456, 30457];

const self = () => RoleManager.selfPlayerVo;

/** Everything that the client knows about the player's nation. */
export class CountryManager extends Manager {
  // These events are dispatched by the manager, not on the bus.
  /** Carries the `CountryRedIconVo` that has changed. */
  static readonly HAS_RED_ICON = 'HAS_RED_ICON';
  static readonly UPDATE_OFFINFO = 'UPDATE_OFFINFO';
  static readonly SHOW_ORDER_TIPS = 'SHOW_ORDER_TIPS';
  static readonly UPDATE_NOTICE_M = 'UPDATE_NOTICE_M';
  /** Carries the `HonourType` of the ranking that has arrived. */
  static readonly UPDATA_HONOUR = 'UPDATA_HONOUR';
  /** The state of the nation's tasks has changed. */
  static readonly UPDATA_AWARD_STATE = 'UPDATA_AWARD_STATE';

  readonly tables = this.kept(new CountryTables());
  readonly help = new CountryHelp(this);
  readonly log = new CountryLog();
  readonly election = new CountryElection();
  readonly offices = new CountryOffices(this);
  readonly honour = new CountryHonour(this);
  readonly tasks = new CountryTasks(this);
  readonly cities = new CountryCities();
  readonly giftVo = new CountryGiftVo();
  /** The nation with the fewest members. */
  gCountryNumId = 0;

  private readonly gCountryBuildInfoVo = new CountryBuildInfoVo();
  private readonly gRedIconDic = new Map<number, CountryRedIconVo>();
  private gContent = '';
  private gMergeCampInfoDic = new Map<number, string>();

  // The nation itself.

  getCountryBuildInfoVo(): CountryBuildInfoVo {
    return this.gCountryBuildInfoVo;
  }

  /** True if the nation has reached its highest level. */
  get isBuildFull(): boolean {
    return !this.tables.getCountryLevelCfg(this.gCountryBuildInfoVo.level + 1);
  }

  /** How many more gifts the player may open today. */
  get giftsLeftToday(): number {
    return (this.tables.getCountryLevelCfg(this.gCountryBuildInfoVo.level)?.giftGetMax ?? 0) - this.giftVo.receiveCount;
  }

  formatMoney(amount: number): string {
    return MoneyUtil.formatMoney(amount);
  }

  setContent(notice: string): void {
    this.gContent = notice;
    this.dispatchEventWith(CountryManager.UPDATE_NOTICE_M);
  }

  /** The nation's notice. It is plain text by a player, not markup. */
  getContent(): string {
    return this.gContent;
  }

  parseMergeCampInfo({ campList }: wire.M_MERGE_CAMP_INFO): void {
    this.gMergeCampInfoDic = new Map(campList.map(({ campId, name }) => [campId.value, name]));
    GameDispatcher.send(EventName.MERGE_CAMP_INFO_UPDATE);
  }

  /**
   * The name of a camp; 0 stands for the player's own. On a merged server a player has chosen it, so escape it before
   * you use it in markup.
   */
  getCampName(campId = 0): string {
    const camp = campId || self().campid;
    const given = GameManager.getInstance().isMergeServer && this.gMergeCampInfoDic.get(camp);
    return given || (CAMP_TEXTS[camp - 1] ? LanguageUtil.getLanguage(CAMP_TEXTS[camp - 1]) : '');
  }

  parseCountryNum({ countryList }: wire.M_COUNTRY_NUM): void {
    const [smallest] = countryList
      .filter(({ countryNum }) => countryNum > 0)
      .sort((a, b) => a.countryNum - b.countryNum);
    if (smallest) this.gCountryNumId = smallest.countryId;
    GameDispatcher.send(EventName.UPDATE_COUNTRY_NUM);
  }

  get campRenameGold(): number {
    return param(CountryParam.RENAME_GOLD);
  }

  /** Whether today is one of the days on which players may change their nation. */
  isChangeCountryIconShow(): boolean {
    const { clientTime, isMergeServer, mergeServerTime } = GameManager.getInstance();
    const since = isMergeServer ? mergeServerTime : CampaignHallManager.getInstance().openServerTime;
    if (!clientTime || !since) return false;
    const id = isMergeServer ? CountryParam.CHANGE_DAYS_MERGED : CountryParam.CHANGE_DAYS;
    const windows = listParam<[first: number, last: number]>(id);
    const day = TimeUtil.getOPenDay(Math.round(clientTime), since);
    return !windows.length || windows.some(([first, last]) => first <= day && day <= last);
  }

  // Cities.

  parseCountryCityInfo(message: wire.M_COUNTRY_CITY_INFO): void {
    if (!WarfareManager.getInstance().isInitCapitalCong) return;
    this.cities.update(message);
    // Each `COUNTRY_BATTLE_POS` makes the map load a tile. If the message has the whole map, only the cities under
    // attack are loaded, since loading all of them would take too long.
    const isWholeMap = hasAllCities(message);
    const changed = message.cityList.filter(({ attackerVoArray }) => !isWholeMap || attackerVoArray.length);
    for (const { cityX, cityY } of changed) {
      GameDispatcher.send(EventName.COUNTRY_BATTLE_POS, { x: cityX.value, y: cityY.value });
    }
    GameDispatcher.send(EventName.UPDATA_COUNTRY_VIEW);
    GameDispatcher.send(EventName.UPDATE_WARFARE_MAP_WAR_RED_BUBBLE);
    this.checkRedTip(CountryPanelType.COUNTRY_WAR);
  }

  getCountryCityVoArray(): readonly CountryCityVo[] {
    return this.cities.all;
  }

  /** If `cityId` is −1, the city on this tile is returned. */
  getCurAreaCenterCityVoByCityId(cityId: number, x: number, y: number): CountryCityVo | null {
    return cityId === -1 ? this.cities.at(x, y) : (this.cities.all.find((city) => city.cityId === cityId) ?? null);
  }

  /** Prefers a city that the player's nation doesn't hold yet. */
  getSelfAreaCityVoByAreaIdAndLv(areaId: number, level: number): CountryCityVo | null {
    const cities = this.cities.inArea(areaId).filter(({ cityLV }) => cityLV === level);
    return cities.find(({ campId }) => campId !== self().campid) ?? cities[0] ?? null;
  }

  get countryWarCityList(): CountryCityVo[] {
    return this.cities.atWar;
  }

  /** Counts the wars for nations' cities and those for players' cities. */
  get totalWarCount(): number {
    return this.countryWarCityList.length + CityWarManager.getInstance().getAllCityWarList().length;
  }

  /** A war of the player's nation that prevents it from attacking this target; null if there is none. */
  getMyCountryWarVo(target: WarTarget): CountryCityVo | null {
    return this.cities.warInTheWayOf(target);
  }

  get gMyCapitalVo(): CountryCityVo | null {
    return this.cities.heldCapitals.find(({ campId }) => campId === self().campid) ?? null;
  }

  isThreeCampHasCapital(): boolean {
    return this.cities.hasEachCampCapital;
  }

  /** Whether the player governs a city. */
  checkHasMyCity(): boolean {
    return this.cities.all.some(({ masterId }) => masterId === self().userId);
  }

  hasCityCanBeLevied(recount = true): boolean {
    if (recount) this.checkRedTip(CountryPanelType.COUNTRY_CITY);
    return this.levyCount > 0;
  }

  private get levyCount(): number {
    const armies = WarfareManager.getInstance();
    return [...armies.getLevyList().values()].filter(({ posX, posY }) => armies.checkCityCanBeLevied(posX, posY))
      .length;
  }

  // Red dots.

  getRedIconDic(): ReadonlyMap<number, CountryRedIconVo> {
    return this.gRedIconDic;
  }

  /** Whether any button in the nation's window has a red dot. */
  get hasNews(): boolean {
    return [...this.gRedIconDic.values()].some(({ redNumber }) => redNumber > 0);
  }

  /** Updates the red dot of a `CountryPanelType`, in the nation's window and on the HUD. */
  checkRedTip(type: number): void {
    const redNumber = this.countOf(type);
    if (redNumber !== null) {
      const icon = { type, redNumber };
      this.gRedIconDic.set(type, icon);
      this.dispatchEventWith(CountryManager.HAS_RED_ICON, false, icon);
    }
    GameDispatcher.send(EventName.MAINUI_COUNTRY_RED_ICON);
  }

  checkHonourRedTips(): void {
    this.checkRedTip(CountryPanelType.COUNTRY_HONOUR);
  }

  hasTaskaward(): void {
    this.checkRedTip(CountryPanelType.COUNTRY_TASK);
  }

  private countOf(type: number): number | null {
    switch (type) {
      case CountryPanelType.COUNTRY_WAR:
        return this.totalWarCount;
      case CountryPanelType.COUNTRY_CITY:
        return this.levyCount;
      case CountryPanelType.COUNTRY_TASK:
        return this.tasks.taskList.filter(({ state }) => state === CountryAwardState.CLAIMABLE).length;
      case CountryPanelType.COUNTRY_BUILD:
        return this.isBuildFull ? 0 : this.gCountryBuildInfoVo.buildLeftFreeCount;
      case CountryPanelType.COUNTRY_HONOUR:
        return Number(this.honour.gHonourReachGloryStates.hasRedTips);
      case CountryPanelType.COUNTRY_GIFT:
        return Number(this.giftVo.hasReceiveGift);
      default:
        return null;
    }
  }

  // For other features: the members below only pass a question on to one of the manager's parts.

  get taskCfgDic(): ReadonlyMap<number, CountryTaskCfgVo> {
    return this.tables.taskCfgDic;
  }

  get votePlayerlist(): readonly VotePlayerListVo[] {
    return this.election.votePlayerlist;
  }

  get voteStartTime(): number {
    return this.election.voteStartTime;
  }

  get voteState(): ReadonlyMap<string, number> {
    return this.election.voteState;
  }

  get taskList(): readonly CountryTaskVo[] {
    return this.tasks.taskList;
  }

  readonly getCountryLevelCfg = (level: number) => this.tables.getCountryLevelCfg(level);
  readonly getCountryConfig = (mainCityLevel: number) => this.tables.getCountryConfig(mainCityLevel);
  readonly getCountryHelpTimesByLv = (mainCityLevel: number) => this.tables.getCountryHelpTimesByLv(mainCityLevel);
  readonly getAwardByTypeAndRank = (type: number, rank: number) => this.tables.getAwardByTypeAndRank(type, rank);
  readonly getHonourReachGloryArardCfgByType = (type: number) => this.tables.getHonourReachGloryArardCfgByType(type);
  readonly getTaskCfg = (taskId: number) => this.tables.getTaskCfg(taskId);

  readonly setHelpListMsgVo = (list: readonly wire.CountryHelpMsgVo[]) => this.help.setHelpListMsgVo(list);
  readonly updateHelpListMsgVo = (message: wire.CountryHelpMsgVo) => this.help.updateHelpListMsgVo(message);
  readonly getCountryHelpList = () => this.help.getCountryHelpList();
  readonly getHelpNum = () => this.help.getHelpNum();
  readonly getHasRedTips = () => this.help.getHasRedTips();
  readonly getCountryHelpByIdAndType = (helpId: number, helpType?: number) =>
    this.help.getCountryHelpByIdAndType(helpId, helpType);

  readonly initCountryLogDataArray = (message: wire.M_COUNTRY_LOG_LIST) => this.log.initCountryLogDataArray(message);
  readonly updateCountryLogDataArray = (message: wire.M_COUNTRY_LOG_ADD) => this.log.updateCountryLogDataArray(message);
  readonly getCountryLogDataArray = () => this.log.getCountryLogDataArray();

  readonly recVoteInfoData = (message: wire.M_VOTE_INFO) => this.election.recVoteInfoData(message);
  readonly recVoteResultData = (message: wire.M_VOTE_RESULT) => this.election.recVoteResultData(message);
  readonly getHasInVote = () => this.election.getHasInVote();

  readonly parseOrderInfo = (order: wire.M_ORDER_OFFICIAL) => this.offices.parseOrderInfo(order);
  readonly getState = () => this.offices.getState();
  readonly getOffInfoDic = () => this.offices.getOffInfoDic();
  readonly getOffInfoList = () => this.offices.getOffInfoList();
  readonly getCurOfficeConfigVo = (offId: number) => this.offices.getCurOfficeConfigVo(offId);
  readonly getSelfOfficeConfigVo = () => this.offices.getSelfOfficeConfigVo();
  readonly getOfficeConfigVoByPlayerName = (name: string) => this.offices.getOfficeConfigVoByPlayerName(name);
  readonly getMyOffId = () => this.offices.getMyOffId();
  readonly getOffId = () => this.offices.getOffId();
  readonly getIsKing = () => this.offices.getIsKing();
  readonly getOfficeCityWarUseTimes = () => this.offices.getOfficeCityWarUseTimes();
  readonly getOfficeCountryWarUseTimes = () => this.offices.getOfficeCountryWarUseTimes();
  readonly getOfficeCallUseTimes = () => this.offices.getOfficeCallUseTimes();
  readonly getOfficeFreeCallUseTimes = () => this.offices.getOfficeFreeCallUseTimes();
  readonly getOfficeHasFreeTimes = () => this.offices.getOfficeHasFreeTimes();
  readonly getOfficeCallBackInfo = () => this.offices.getOfficeCallBackInfo();

  readonly getHonourInfo = (type: number) => this.honour.getHonourInfo(type);
  readonly getHonorAwardStatesById = (id: number) => this.honour.getHonorAwardStatesById(id);
  readonly getHonorBuildCount = () => this.honour.getHonorBuildCount();
  readonly getHonorCountryWarCount = () => this.honour.getHonorCountryWarCount();
  readonly getHonorPrestigeCount = () => this.honour.getHonorPrestigeCount();

  readonly getTaskAwardVoArray = (taskId: number, mainCityLv: number) =>
    this.tasks.getTaskAwardVoArray(taskId, mainCityLv);
  readonly parseCountryTaskAwardState = (message: wire.M_COUNTRY_TASK_AWARD) =>
    this.tasks.parseCountryTaskAwardState(message);
}
