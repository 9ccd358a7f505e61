/*
 * Holds the state of the beauty house: the player's own beauties, the captives he took from
 * others, his energy and the skill tables. Server messages arrive through BeautyHomeController and
 * are written into the records, after which the screens are told to redraw and read the state
 * themselves. It also decides which skills can be upgraded, and from that and the energy whether
 * the building shows a red dot.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { param } from '#core/config/param';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Manager } from '#core/state/Manager';
import type { Int64 } from '#core/wire/Int64';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { VipManager } from '#player/vip/VipManager';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import type {
  BeautyInfoSocketVo,
  M_BEAUTY_HOME_ADD,
  M_BEAUTY_HOME_ARREST_UPDATE,
  M_BEAUTY_HOME_DEL_ARREST,
  M_BEAUTY_HOME_INFO,
  M_BEAUTY_HOME_INFO_UPDATE,
  M_BEAUTY_HOME_UPDATE,
  M_BEAUTY_RAND_SUMMON,
} from './messages';
import { ArrestBeautyInfoVo, BeautyInfoVo, type BeautySkillInfoVo } from './records';
import { BeautyConfigInfoVo, BeautyParam, BeautySkillCfg, type BeautySkillRow, BeautyState } from './rows';

export interface Summoned {
  readonly heroId: number;
  readonly beautyExp: number;
}

const refreshScreens = () => GameDispatcher.send(EventName.UPDATE_BEAUTY_HOME_MADE_VIEW);

export class BeautyHomeManager extends Manager {
  /** Carries `Summoned`. */
  static readonly SUMMON_BEAUTY_SUCCESS = 'SUMMON_BEAUTY_SUCCESS';

  readonly configs = new ConfigTable(BeautyConfigInfoVo, 'id');
  energy = 0;
  maxEnergy = 0;
  refreshTime = 0;
  /** What the last summon gave. */
  propList: readonly PropVo[] = [];
  /** Until the player has opened the window once, the building's red dot also tells of unused energy. */
  firstOpen = true;
  private readonly skillRows = this.kept(new Map<string, BeautySkillCfg>());
  private beauties = new Map<number, BeautyInfoVo>();
  private arrested: readonly ArrestBeautyInfoVo[] = [];

  parseSkillData(rows: Readonly<Record<string, BeautySkillRow>>): void {
    // The spaces in the key keep the numbers apart. Beauty 1 with skill 23 and beauty 12 with
    // skill 3 would otherwise both give 1234 at level 4.
    for (const [key, row] of Object.entries(rows)) {
      this.skillRows.set(`${row.beauty_id} ${row.skill_id} ${row.level}`, new BeautySkillCfg().parseData(key, row));
    }
  }

  /**
   * Returns null for a level without a row. canRaise relies on this to recognise the highest
   * level.
   */
  getSkillVoList(beautyId: number, skillId: number, level: number): BeautySkillCfg | null {
    return this.skillRows.get(`${beautyId} ${skillId} ${level}`) ?? null;
  }

  getBeautyConfigInfoVoByHeroId(heroId: number): BeautyConfigInfoVo | null {
    return this.configs.get(heroId);
  }

  get beautyList(): BeautyInfoVo[] {
    // A new array at each call, so a caller may filter or sort it freely. The records in it are
    // the shared ones.
    return [...this.beauties.values()];
  }

  getBeauty(beautyId: number): BeautyInfoVo | null {
    return this.beauties.get(beautyId) ?? null;
  }

  getArrestBeautyInfoVoList(): readonly ArrestBeautyInfoVo[] {
    return this.arrested;
  }

  get arrestLimit(): number {
    const city = MainCityManager.getInstance();
    const byBuilding = city.getData4InBuildLvlConfigByIdAndLv(MainCityMapId.MAINCITY, city.getMainCityLv());
    // VIP levels add places on top of what the level of the main building gives.
    return byBuilding + VipManager.getInstance().getExtraTimesFromVipLvl(RoleManager.selfPlayerVo.vipLevel);
  }

  /**
   * This also runs after a reconnection. Open windows still hold the old records then, so `file` updates them instead
   * of replacing them.
   */
  initBeautyHomeInfo(message: M_BEAUTY_HOME_INFO): void {
    const beauties = message.beautyInfoList.map((record) => this.file(record));
    // file has already put these records into the old map. The new one is needed to drop beauties
    // whom the message no longer lists.
    this.beauties = new Map(beauties.map((beauty) => [beauty.beautyId, beauty]));
    this.arrested = message.arrestList.map((record) => new ArrestBeautyInfoVo().parseData(record));
    // Comes last because it ends in changed, which must see the new beauties and captives.
    this.updateEnergy(message);
  }

  updateEnergy({ energy, maxEnergy, nextRefTime }: M_BEAUTY_HOME_INFO_UPDATE): void {
    this.energy = energy.value;
    this.maxEnergy = maxEnergy.value;
    this.refreshTime = nextRefTime;
    this.changed();
  }

  /** Also called when the player's money or items change, as they decide which skills he can upgrade. */
  changed(): void {
    // Goes before the redraw: once the building is open to the player, working out the dot also
    // renews the upgrade flags that the cards show.
    this.isShowRedBubble();
    refreshScreens();
  }

  addBeautyHomeBeauty({ beaytyInfo }: M_BEAUTY_HOME_ADD): void {
    this.file(beaytyInfo);
  }

  onBeautyInfoUpdate({ beautyInfo }: M_BEAUTY_HOME_UPDATE): void {
    this.file(beautyInfo);
    this.changed();
  }

  summonRandBeautyReturn({ beautyId, awardList, energy, nextRefTime, beautyExp }: M_BEAUTY_RAND_SUMMON): void {
    this.refreshTime = nextRefTime;
    this.energy = energy.value;
    this.propList = awardList.map(awardOf);
    const beauty = this.getBeauty(beautyId.value);
    // The message carries what was gained, not the new total, so it is added to the stored
    // experience. A beauty the player does not own has no record, and nothing is added.
    if (beauty) beauty.beautyExp += beautyExp;
    this.isShowRedBubble();
    const summoned: Summoned = { heroId: beautyId.value, beautyExp };
    // An open page shows the meeting first. Without it, what she has brought is shown at once.
    if (this.hasEventListener(BeautyHomeManager.SUMMON_BEAUTY_SUCCESS))
      this.dispatchEventWith(BeautyHomeManager.SUMMON_BEAUTY_SUCCESS, false, summoned);
    else rewardQuestions.show(this.propList);
  }

  onArrestBeautyHandler({ arrestBeautyInfo: record }: M_BEAUTY_HOME_ARREST_UPDATE): void {
    const known = this.findArrested(record.playerId, record.beautyInfo.beautyId.value);
    // A known captive is updated in place, so a cell or window that holds her record sees the new
    // loyalty. A new one goes into a fresh array, and lists handed out earlier stay as they were.
    if (known) known.parseData(record);
    else this.arrested = [...this.arrested, new ArrestBeautyInfoVo().parseData(record)];
    refreshScreens();
  }

  onDelArrestBeautyHandler({ playerId, beautyId }: M_BEAUTY_HOME_DEL_ARREST): void {
    const gone = this.findArrested(playerId, beautyId.value);
    // If no captive matches, gone is undefined and the filter keeps everyone.
    this.arrested = this.arrested.filter((held) => held !== gone);
    refreshScreens();
  }

  sortSkillList(skills: BeautySkillInfoVo[]): void {
    skills.sort((a, b) => a.id - b.id);
  }

  /** Works out for every skill whether the player can upgrade it. */
  isCanUpgrade(): void {
    for (const beauty of this.beauties.values()) {
      for (const skill of beauty.beautySkillList) skill.isCanUpgrade = Number(this.canRaise(beauty, skill));
    }
  }

  /**
   * Besides giving the answer, this renews the upgrade flag of every skill, including those of
   * beauties who are away. Only beauties at home count for the answer.
   */
  beautySkillUpgrade(): boolean {
    this.isCanUpgrade();
    const atHome = this.beautyList.filter(({ state }) => state === BeautyState.AT_HOME);
    return atHome.some(({ beautySkillList }) => beautySkillList.some((skill) => skill.isCanUpgrade));
  }

  isShowRedBubble(): void {
    const isOpen = !!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.BEAUTYHOME)?.isOpened;
    const isRested = this.firstOpen && this.energy >= param(BeautyParam.ENERGY_FOR_BUBBLE);
    // While the building is locked, the check of the skills is skipped and the flags stay as they
    // are. The energy counts only as long as firstOpen is set.
    const isUp = isOpen && (this.beautySkillUpgrade() || isRested);
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.BEAUTYHOME, Number(isUp));
  }

  /**
   * The row of the present level holds the price of the next step. A skill at level 3 is checked
   * against row 3 and also needs a row 4 to exist. Having exactly the required intimacy,
   * experience or items is enough, and level 0 can never be raised.
   */
  private canRaise({ beautyId, intimary, beautyExp }: BeautyInfoVo, { id, lvl }: BeautySkillInfoVo): boolean {
    const row = this.getSkillVoList(beautyId, id, lvl);
    if (!lvl || !row || intimary < row.needIntimacy || beautyExp < row.expCost) return false;
    const [price] = row.costItem;
    const canPay = !price || MoneyUtil.getItemCountbytid(price.tid) >= price.count;
    return canPay && !!this.getSkillVoList(beautyId, id, lvl + 1);
  }

  private file(record: BeautyInfoSocketVo): BeautyInfoVo {
    // An existing record is filled again and not replaced, so everyone who holds it sees the new
    // values. Its skills are then sorted by id, as the message may bring them in another order.
    const beauty = (this.getBeauty(record.beautyId.value) ?? new BeautyInfoVo()).parseData(record);
    this.sortSkillList(beauty.beautySkillList);
    this.beauties.set(beauty.beautyId, beauty);
    return beauty;
  }

  private findArrested(owner: Int64, beautyId: number): ArrestBeautyInfoVo | undefined {
    // Both ids are needed, since captives from different owners can be the same beauty. The owner
    // is compared as a string because two Int64 objects with equal values are still different
    // objects.
    return this.arrested.find((held) => held.playerId === owner.toString() && held.beautyInfo.beautyId === beautyId);
  }
}
