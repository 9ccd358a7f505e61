import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { SysParamManager } from '#core/config/SysParamManager';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { CityWarManager } from '#warmap/cityWar/CityWarManager';
import { CountryCities, hasAllCities, type WarTarget } from './CountryCities';
import type { CountryCityVo } from './CountryCityVo';
import { CountryGiftVo } from './CountryGiftVo';
import { CountryLogVo } from './CountryLogVo';
import {
  CountryBuildCfgVo,
  CountryConfigVo,
  type CountryLevelRow,
  CountryTaskCfgVo,
  type CountryTaskRow,
  HonourRankAwardCfgVo,
  HonourReachGloryAwardCfgVo,
  itemsOf,
  type OfficeRow,
} from './configs';
import {
  CountryAwardState,
  CountryPanelType,
  CountryParam,
  type CountryRedIconVo,
  HelpType,
  HonourType,
  KING,
  OrderState,
  VoteResult,
} from './constants';
import type * as wire from './messages';
import { OfficalInfoVo } from './OfficalInfoVo';
import {
  CountryBuildInfoVo,
  CountryHelpVo,
  CountryTaskVo,
  type HonourRankVo,
  HonourReachGloryInfoVo,
  type VotePlayerListVo,
} from './records';

const CAMP_TEXTS = [30455, 30456, 30457];
const USUAL_LOG_LENGTH = 50;

type Table<Row> = Readonly<Record<string, Row>>;

const self = () => RoleManager.selfPlayerVo;
const isOwn = ({ userId }: CountryHelpVo) => userId === self().userId;
const mapOf = <Row, Made>(table: Table<Row>, make: (id: number, row: Row) => Made) =>
  new Map(Object.entries(table).map(([id, row]) => [Number(id), make(Number(id), row)]));

/** What the client knows of the player's nation. */
export class CountryManager extends Manager {
  // Heard on the manager.
  /** With the `CountryRedIconVo` that was counted. */
  static readonly HAS_RED_ICON = 'HAS_RED_ICON';
  static readonly UPDATE_OFFINFO = 'UPDATE_OFFINFO';
  static readonly SHOW_ORDER_TIPS = 'SHOW_ORDER_TIPS';
  static readonly UPDATE_NOTICE_M = 'UPDATE_NOTICE_M';
  /** With the `HonourType` whose ranking has come. */
  static readonly UPDATA_HONOUR = 'UPDATA_HONOUR';
  /** The tasks have changed. */
  static readonly UPDATA_AWARD_STATE = 'UPDATA_AWARD_STATE';

  readonly mainCityRows = new ConfigTable(CountryConfigVo);
  readonly honourSteps = new ConfigTable(HonourReachGloryAwardCfgVo, 'id');
  readonly honourRankAwards = new ConfigTable(HonourRankAwardCfgVo, undefined, {
    award: (cell: AmountCell) => amountsOf([cell])[0],
  });
  /** What an honour box holds. */
  readonly honourBoxRows = new ConfigTable(ComPropNumVo);
  private gOffCfg = this.kept<Table<OfficeRow>>({});
  private gLevelCfgDic = this.kept(new Map<number, CountryBuildCfgVo>());
  private gCountryTaskCfgDic = this.kept(new Map<number, CountryTaskCfgVo>());
  private gCountryTaskMergeAfterCfgDic = this.kept(new Map<number, CountryTaskCfgVo>());

  readonly cities = new CountryCities();
  readonly giftVo = new CountryGiftVo();
  readonly gHonourReachGloryStates = new HonourReachGloryInfoVo();
  /** The nation with the fewest members. */
  gCountryNumId = 0;
  votePlayerlist: readonly VotePlayerListVo[] = [];
  /** Of the present or last election; 0 before the first. */
  voteStartTime = 0;
  /** By candidate: 1 once the player has voted for him. */
  voteState = new Map<string, number>();

  private readonly gCountryBuildInfoVo = new CountryBuildInfoVo();
  private readonly gRedIconDic = new Map<number, CountryRedIconVo>();
  private readonly gHonour = new Map<number, readonly HonourRankVo[]>();
  private gCountryHelpList: CountryHelpVo[] = [];
  private gHelpNum = 0;
  private gCountryLogDataArray: CountryLogVo[] = [];
  private gCountryTaskList: readonly CountryTaskVo[] = [];
  private gOffInfoDic = new Map<number, OfficalInfoVo>();
  private gState = 0;
  private gOfficeTimes: wire.M_COUNTRY_OFFICE_TIMES_INFO | null = null;
  private gCall: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null = null;
  private gContent = '';
  private gMergeCampInfoDic = new Map<number, string>();

  // The nation itself.

  parseLevelCfg(table: Table<CountryLevelRow>): void {
    this.gLevelCfgDic = mapOf(table, (level, row) => new CountryBuildCfgVo(level, row));
  }

  getCountryLevelCfg(level: number): CountryBuildCfgVo | null {
    return this.gLevelCfgDic.get(level) ?? null;
  }

  getCountryBuildInfoVo(): CountryBuildInfoVo {
    return this.gCountryBuildInfoVo;
  }

  /** The nation is at its highest level. */
  get isBuildFull(): boolean {
    return !this.getCountryLevelCfg(this.gCountryBuildInfoVo.level + 1);
  }

  /** How many more gifts the player may open today. */
  get giftsLeftToday(): number {
    return (this.getCountryLevelCfg(this.gCountryBuildInfoVo.level)?.giftGetMax ?? 0) - this.giftVo.receiveCount;
  }

  formatMoney(amount: number): string {
    return MoneyUtil.formatMoney(amount);
  }

  setContent(notice: string): void {
    this.gContent = notice;
    this.dispatchEventWith(CountryManager.UPDATE_NOTICE_M);
  }

  /** The notice, as a player wrote it: no markup. */
  getContent(): string {
    return this.gContent;
  }

  parseMergeCampInfo({ campList }: wire.M_MERGE_CAMP_INFO): void {
    this.gMergeCampInfoDic = new Map(campList.map(({ campId, name }) => [campId.value, name]));
    GameDispatcher.send(EventName.MERGE_CAMP_INFO_UPDATE);
  }

  /** 0 is the player's own. On a merged server a player has written it, so escape it where it enters markup. */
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
    const windows = SysParamManager.getInstance().getSysParameter<[first: number, last: number][]>(id) ?? [];
    const day = TimeUtil.getOPenDay(Math.round(clientTime), since);
    return !windows.length || windows.some(([first, last]) => first <= day && day <= last);
  }

  // Help.

  setHelpListMsgVo(list: readonly wire.CountryHelpMsgVo[]): void {
    this.gCountryHelpList = [];
    for (const request of list) this.addHelp(new CountryHelpVo().paraseData(request));
    GameDispatcher.send(EventName.UPDATE_COUNTRY_HELP_LIST);
    this.checkHasRedTips();
  }

  updateHelpListMsgVo(message: wire.CountryHelpMsgVo): void {
    const request = new CountryHelpVo().paraseData(message);
    const known = this.findHelp(request.userId, request.helpId, request.helpType);
    if (known) {
      known.updateDataByMsgVo(message);
      if (known.isComplete) {
        this.gCountryHelpList = this.gCountryHelpList.filter((other) => other !== known);
        GameDispatcher.send(EventName.DELETE_COUNTRY_HELP_ITEM);
      }
    } else this.addHelp(request);
    GameDispatcher.send(known ? EventName.UPDATE_COUNTRY_HELP_ITEM : EventName.UPDATE_COUNTRY_HELP_LIST);
    this.checkHasRedTips();
  }

  /** The player's own requests come first. */
  getCountryHelpList(): readonly CountryHelpVo[] {
    return this.gCountryHelpList;
  }

  /** How many requests of others wait. */
  getHelpNum(): number {
    return this.gHelpNum;
  }

  getHasRedTips(): boolean {
    return this.gHelpNum > 0;
  }

  /** The player's own request for a building or a science. */
  getCountryHelpByIdAndType(helpId: number, helpType: number = HelpType.BUILD): CountryHelpVo | null {
    return this.findHelp(self().userId, helpId, helpType);
  }

  /** Whether he could ask for help with it, and hasn't yet. */
  canAskHelp(helpId: number, helpType: number = HelpType.BUILD): boolean {
    return self().campid !== 0 && !this.getCountryHelpByIdAndType(helpId, helpType);
  }

  getCountryConfig(mainCityLevel: number): CountryConfigVo | null {
    return this.mainCityRows.get(mainCityLevel);
  }

  getCountryHelpTimesByLv(mainCityLevel: number): number {
    return this.getCountryConfig(mainCityLevel)?.help_num ?? 0;
  }

  private findHelp(userId: string, id: number, type: number): CountryHelpVo | null {
    return this.gCountryHelpList.find((at) => at.userId === userId && at.helpId === id && at.helpType === type) ?? null;
  }

  private addHelp(request: CountryHelpVo): void {
    if (isOwn(request)) this.gCountryHelpList.unshift(request);
    else if (!request.isComplete) this.gCountryHelpList.push(request);
  }

  private checkHasRedTips(): void {
    const redNumber = this.gCountryHelpList.filter((request) => !isOwn(request)).length;
    if (redNumber === this.gHelpNum) return;
    this.gHelpNum = redNumber;
    GameDispatcher.send(EventName.MAINUI_COUNTRY_RED_ICON);
    this.dispatchEventWith(CountryManager.HAS_RED_ICON, false, { type: CountryPanelType.COUNTRY_HELP, redNumber });
  }

  // The log.

  initCountryLogDataArray({ logMsgArray }: wire.M_COUNTRY_LOG_LIST): void {
    this.setLog(logMsgArray.map((line) => new CountryLogVo().setData(line)));
  }

  updateCountryLogDataArray({ logMsg }: wire.M_COUNTRY_LOG_ADD): void {
    const lines = [new CountryLogVo().setData(logMsg), ...this.gCountryLogDataArray];
    const most = SysParamManager.getInstance().getSysParameter(CountryParam.LOG_LENGTH) ?? USUAL_LOG_LENGTH;
    this.setLog(lines.length > most ? lines.slice(0, -1) : lines);
  }

  /** The newest first. */
  getCountryLogDataArray(): readonly CountryLogVo[] {
    return this.gCountryLogDataArray;
  }

  private setLog(lines: CountryLogVo[]): void {
    if (!GameManager.getInstance().isCanReceiveServerCmd) return;
    this.gCountryLogDataArray = lines.sort((a, b) => b.getTime() - a.getTime());
    GameDispatcher.send(EventName.UPDATE_COUNTRY_LOG);
  }

  // The election.

  recVoteInfoData({ startTime, votePlayerList }: wire.M_VOTE_INFO): void {
    this.voteStartTime = startTime;
    this.votePlayerlist = votePlayerList.map((candidate) => ({
      ...candidate,
      playerId: candidate.playerId.toString(),
    }));
    this.voteState = new Map(this.votePlayerlist.map(({ playerId }) => [playerId, 0]));
    this.tellVote();
  }

  tellVote(): void {
    GameDispatcher.send(EventName.UPDATE_VOTE_VIEW);
    GameDispatcher.send(EventName.MAINUI_COUNTRY_RED_ICON);
  }

  recVoteResultData({ msgCode, playerId }: wire.M_VOTE_RESULT): void {
    if (msgCode !== VoteResult.DONE) return;
    this.voteState.set(playerId.toString(), 1);
    GameDispatcher.send(EventName.UPDATE_VOTE_VIEW);
  }

  /** An election lasts a day. */
  get isVoteOpen(): boolean {
    const passed = GameManager.getInstance().clientTime - this.voteStartTime;
    return this.voteStartTime > 0 && passed >= 0 && passed < TimeUtil.DAY_SECOND;
  }

  /** Whether the player could vote now. */
  getHasInVote(): boolean {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    return this.isVoteOpen && self().campVoteCoin > 0 && mainCityLevel >= param(CountryParam.VOTE_LEVEL);
  }

  // Offices.

  parseOfficeCfg(table: Table<OfficeRow>): void {
    this.gOffCfg = table;
  }

  /** The records are made with the first holders, so that they go with the player. */
  parseOfficeList({ list }: wire.M_OFFICIAL_LIST): void {
    if (!this.gOffInfoDic.size) {
      this.gOffInfoDic = mapOf(this.gOffCfg, (offId, row) => new OfficalInfoVo().setConfigData(offId, row));
    }
    for (const holder of list) this.gOffInfoDic.get(holder.offId.value)?.setData(holder);
    this.dispatchEventWith(CountryManager.UPDATE_OFFINFO);
  }

  parseOrderInfo(order: wire.M_ORDER_OFFICIAL): void {
    this.gState = order.state.value;
    if (this.gState === OrderState.DONE) this.gOffInfoDic.get(order.offId.value)?.setData(order);
    this.dispatchEventWith(CountryManager.UPDATE_OFFINFO);
    this.dispatchEventWith(CountryManager.SHOW_ORDER_TIPS);
  }

  /** How the last appointment went, as an `OrderState`. */
  getState(): number {
    return this.gState;
  }

  getOffInfoDic(): ReadonlyMap<number, OfficalInfoVo> {
    return this.gOffInfoDic;
  }

  /** The king's comes first. */
  getOffInfoList(): OfficalInfoVo[] {
    return [...this.gOffInfoDic.values()];
  }

  getCurOfficeConfigVo(offId: number): OfficalInfoVo | null {
    return this.gOffInfoDic.get(offId) ?? null;
  }

  getSelfOfficeConfigVo(): OfficalInfoVo | null {
    return this.getOffInfoList().find((office) => !office.isVacant && office.playerId === self().userId) ?? null;
  }

  getOfficeConfigVoByPlayerName(name: string): OfficalInfoVo | null {
    return this.getOffInfoList().find((office) => !office.isVacant && office.playerName === name) ?? null;
  }

  /** 0 without an office. */
  getMyOffId(): number {
    return this.getSelfOfficeConfigVo()?.offId ?? 0;
  }

  getOffId(): number {
    return this.getMyOffId();
  }

  getIsKing(): boolean {
    return this.getMyOffId() === KING;
  }

  parseOfficeTimes(times: wire.M_COUNTRY_OFFICE_TIMES_INFO): void {
    this.gOfficeTimes = times;
    GameDispatcher.send(EventName.UPDATA_OFFICE_USE_TIMES_INFO);
  }

  getOfficeCityWarUseTimes(): number {
    return this.gOfficeTimes?.cityWarUseTimes.value ?? 0;
  }

  getOfficeCountryWarUseTimes(): number {
    return this.gOfficeTimes?.countryWarUseTimes.value ?? 0;
  }

  getOfficeCallUseTimes(): number {
    return this.gOfficeTimes?.callUseTimes.value ?? 0;
  }

  getOfficeFreeCallUseTimes(): number {
    return this.gOfficeTimes?.freeCallUseTimes.value ?? 0;
  }

  /** The rights of an office are in force once the server counts their use. */
  getOfficeHasFreeTimes(): boolean {
    return this.getMyOffId() > 0 && (this.gOfficeTimes?.officegetTime ?? 0) > 0;
  }

  /** How many attacks on players' cities the office still pays for. */
  get freeWarsLeft(): number {
    const granted = this.getOfficeHasFreeTimes() ? (this.getSelfOfficeConfigVo()?.freeWarTimes ?? 0) : 0;
    return Math.max(0, granted - this.getOfficeCityWarUseTimes());
  }

  parseOfficeCallBack(call: wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE): void {
    this.gCall = call;
    GameDispatcher.send(EventName.UPDATA_OFFICE_CALL_BACK_INFO);
  }

  /** The call that was last asked about. */
  getOfficeCallBackInfo(): wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE | null {
    return this.gCall;
  }

  // Honour.

  parseHonourRank({ type, list }: wire.M_COUNTRY_HONOR_RANK): void {
    const ranking = list.map((entry) => ({ ...entry, playerId: entry.playerId.toString() }));
    this.gHonour.set(type, ranking);
    this.dispatchEventWith(CountryManager.UPDATA_HONOUR, false, type);
  }

  getHonourInfo(type: number): readonly HonourRankVo[] {
    return this.gHonour.get(type) ?? [];
  }

  getAwardByTypeAndRank(type: number, rank: number): HonourRankAwardCfgVo | null {
    return (
      this.honourRankAwards.all().find((row) => row.type === type && row.first <= rank && rank <= row.last) ?? null
    );
  }

  getHonourReachGloryArardCfgByType(type: number): HonourReachGloryAwardCfgVo[] {
    const steps = this.honourSteps.all().filter((step) => step.type === type);
    return steps.sort((a, b) => a.need - b.need);
  }

  getHonorAwardStatesById(id: number): number {
    return this.gHonourReachGloryStates.statesDic.get(id) ?? CountryAwardState.RUNNING;
  }

  getHonorBuildCount(): number {
    return this.gHonourReachGloryStates.buildTimes;
  }

  getHonorCountryWarCount(): number {
    return this.gHonourReachGloryStates.countryWarTimes;
  }

  getHonorPrestigeCount(): number {
    return this.gHonourReachGloryStates.prestige;
  }

  getHonorCountByType(type: number): number {
    if (type === HonourType.BUILD) return this.getHonorBuildCount();
    return type === HonourType.PRESTIGE ? this.getHonorPrestigeCount() : this.getHonorCountryWarCount();
  }

  // Tasks.

  parseCountryTaskCfg(table: Table<CountryTaskRow>): void {
    this.gCountryTaskCfgDic = mapOf(table, (_, row) => new CountryTaskCfgVo(row));
  }

  parseCountryTaskMergeAfterCfg(table: Table<CountryTaskRow>): void {
    this.gCountryTaskMergeAfterCfgDic = mapOf(table, (_, row) => new CountryTaskCfgVo(row));
  }

  get taskCfgDic(): ReadonlyMap<number, CountryTaskCfgVo> {
    return GameManager.getInstance().isMergeServer ? this.gCountryTaskMergeAfterCfgDic : this.gCountryTaskCfgDic;
  }

  getTaskCfg(taskId: number): CountryTaskCfgVo | null {
    return this.taskCfgDic.get(taskId) ?? null;
  }

  getTaskAwardVoArray(taskId: number, mainCityLv: number): ComPropNumVo[] {
    return itemsOf(this.getTaskCfg(taskId)?.getAwardList(mainCityLv, this.getMyOffId()) ?? []);
  }

  get taskList(): readonly CountryTaskVo[] {
    return this.gCountryTaskList;
  }

  parseCountryTaskList({ list }: wire.M_COUNTRY_TASK_LIST): void {
    this.gCountryTaskList = list.map((task) => new CountryTaskVo(task));
    this.dispatchEventWith(CountryManager.UPDATA_AWARD_STATE);
    this.hasTaskaward();
  }

  /** Marks the task as claimed, and returns what it gave. */
  parseCountryTaskAwardState({ taskId }: wire.M_COUNTRY_TASK_AWARD): ComPropNumVo[] {
    const task = this.gCountryTaskList.find((known) => known.taskId === taskId.value);
    if (!task) return [];
    task.state = CountryAwardState.CLAIMED;
    this.dispatchEventWith(CountryManager.UPDATA_AWARD_STATE);
    this.hasTaskaward();
    return this.getTaskAwardVoArray(task.taskId, task.mainCityLv);
  }

  // Cities.

  parseCountryCityInfo(message: wire.M_COUNTRY_CITY_INFO): void {
    if (!WarfareManager.getInstance().isInitCapitalCong) return;
    this.cities.update(message);
    // Each of these fetches a tile, which is too much for the whole map's cities at peace.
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

  /** With −1 for the id, the city on that tile. */
  getCurAreaCenterCityVoByCityId(cityId: number, x: number, y: number): CountryCityVo | null {
    return cityId === -1 ? this.cities.at(x, y) : (this.cities.all.find((city) => city.cityId === cityId) ?? null);
  }

  /** One that is still to be taken, if there is any. */
  getSelfAreaCityVoByAreaIdAndLv(areaId: number, level: number): CountryCityVo | null {
    const cities = this.cities.inArea(areaId).filter(({ cityLV }) => cityLV === level);
    return cities.find(({ campId }) => campId !== self().campid) ?? cities[0] ?? null;
  }

  get countryWarCityList(): CountryCityVo[] {
    return this.cities.atWar;
  }

  /** For nations' cities and for players'. */
  get totalWarCount(): number {
    return this.countryWarCityList.length + CityWarManager.getInstance().getAllCityWarList().length;
  }

  /** A war of the nation's that keeps it from declaring one on the target. */
  getMyCountryWarVo(target: WarTarget): CountryCityVo | null {
    return this.cities.warInTheWayOf(target);
  }

  get gMyCapitalVo(): CountryCityVo | null {
    return this.cities.heldCapitals.find(({ campId }) => campId === self().campid) ?? null;
  }

  isThreeCampHasCapital(): boolean {
    return this.cities.hasEachCampCapital;
  }

  /** Whether the player is the master of a city. */
  checkHasMyCity(): boolean {
    return this.cities.all.some(({ masterId }) => masterId === self().userId);
  }

  hasCityCanBeLevied(recount = true): boolean {
    if (recount) this.checkRedTip(CountryPanelType.COUNTRY_CITY);
    return this.levyCount > 0;
  }

  private get levyCount(): number {
    const { campid } = self();
    return [...WarfareManager.getInstance().getLevyList().values()].filter(
      ({ campId, leftCount, levyCosts: [cost] }) =>
        campId === campid && leftCount > 0 && cost && MoneyUtil.getItemCountbytid(cost.propId) >= cost.count,
    ).length;
  }

  // Red dots.

  getRedIconDic(): ReadonlyMap<number, CountryRedIconVo> {
    return this.gRedIconDic;
  }

  /** Whether any page of the nation's window has something waiting. */
  get hasNews(): boolean {
    return [...this.gRedIconDic.values()].some(({ redNumber }) => redNumber > 0);
  }

  /** Counts a `CountryPanelType` again, for the nation's window and for the HUD. */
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
        return this.gCountryTaskList.filter(({ state }) => state === CountryAwardState.CLAIMABLE).length;
      case CountryPanelType.COUNTRY_BUILD:
        return this.isBuildFull ? 0 : this.gCountryBuildInfoVo.buildLeftFreeCount;
      case CountryPanelType.COUNTRY_HONOUR:
        return Number(this.gHonourReachGloryStates.hasRedTips);
      case CountryPanelType.COUNTRY_GIFT:
        return Number(this.giftVo.hasReceiveGift);
      default:
        return null;
    }
  }
}
