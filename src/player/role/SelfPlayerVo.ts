import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { announceChanges } from '#core/state/announceChanges';
import { DetailPlayerVo } from './DetailPlayerVo';
import type { PowerBuyMsgVo } from './messages';
import { PowerBuyVo } from './PowerBuyVo';

/** A tile of the world map. */
interface Tile {
  readonly x: number;
  readonly y: number;
}

/** These values of `guideIndex` mean that the tutorial is over. The larger one comes from older servers. */
const GUIDE_ENDS = [99999999, 999999999];
/** A guide index is the stage times this number, plus the step. */
const STAGE = 10000;

/**
 * Everything that the player is and owns. A logout replaces this record, so get it from the `RoleManager` each time,
 * and listen to it only while a view is shown.
 */
export class SelfPlayerVo extends DetailPlayerVo {
  static readonly JIN_BI_CHANGE = 'JIN_BI_CHANGE';
  static readonly TONG_QIAN_CHANGE = 'TONG_QIAN_CHANGE';
  static readonly FOOD_CHANGE = 'FOOD_CHANGE';
  static readonly WOOD_CHANGE = 'WOOD_CHANGE';
  static readonly STONES_CHANGE = 'STONES_CHANGE';
  /** Food, wood, iron or copper has changed. Changes at the same time cause only one event. */
  static readonly UPDATE_FOUR_RESOURCE = 'UPDATE_FOUR_RESOURCE';
  /** A currency has changed. Changes at the same time cause only one event. */
  static readonly MONEY_UPDATE = 'MONEY_UPDATE';
  static readonly CAMP_VOTE_COIN_CHANGE = 'CAMP_VOTE_COIN_CHANGE';
  static readonly CHINESE_KNOT_CHANGE = 'CHINESE_KNOT_CHANGE';
  static readonly FIELD_BOSS_PROP_COUNT_CHANGE = 'FIELD_BOSS_PROP_COUNT_CHANGE';
  static readonly MILITARY_UPDATE = 'MILITARY_UPDATE';
  /** The military rank has risen. */
  static readonly MILITARY_UPGRADE = 'MILITARY_UPGRADE';
  static readonly MAIN_CITY_EXP_YIELD_CHANGE = 'MAIN_CITY_EXP_YIELD_CHANGE';
  static readonly HERO_EXP_YIELD_CHANGE = 'HERO_EXP_YIELD_CHANGE';
  static readonly POWER_UPDATE = 'POWER_UPDATE';
  static readonly TREASURE_CHIP_UPDATE = 'TREASURE_CHIP_UPDATE';
  static readonly DAY_PAY_UPDATE = 'DAY_PAY_UPDATE';
  static readonly TOTAL_PAY_UPDATE = 'TOTAL_PAY_UPDATE';
  static readonly TITLE_LV_UPDATE = 'TITLE_LV_UPDATE';
  static readonly TITLE_EXP_UPDATE = 'TITLE_EXP_UPDATE';
  static readonly SHENGWANG_CHANGE = 'SHENGWANG_CHANGE';
  static readonly FORMATION_VALUE_UPDATE = 'FORMATION_VALUE_UPDATE';
  static readonly CAMP_VALUE_UPDATE = 'CAMP_VALUE_UPDATE';
  static readonly UNION_DONATE_VAL_UPDATE = 'UNION_DONATE_VAL_UPDATE';
  static readonly UNION_ID_UPDATE = 'UNION_ID_UPDATE';
  static readonly UNION_NAME_UPDATE = 'UNION_NAME_UPDATE';
  static readonly UNION_POSITION_UPDATE = 'UNION_POSITION_UPDATE';
  static readonly CITY_DEFENSE_UPDATE = 'CITY_DEFENSE_UPDATE';
  static readonly NANBAN_SOCRE_UPDATE = 'NANBAN_SOCRE_UPDATE';
  static readonly NANBAN_TOKEN_UPDATE = 'NANBAN_TOKEN_UPDATE';
  static readonly PROTECT_TIMES_UPDATE = 'PROTECT_TIMES_UPDATE';
  static readonly EXPEDITION_SCORE = 'EXPEDITION_SCORE';
  static readonly CITY_SWEEP_POWER = 'CITY_SWEEP_POWER';
  static readonly HERO_FIGHTING_POWER_UPDATE = 'HERO_FIGHTING_POWER_UPDATE';
  static readonly BUILDING_FIGHTING_POWER_UPDATE = 'BUILDING_FIGHTING_POWER_UPDATE';
  static readonly TECHNOLOGY_FIGHTING_POWER_UPDATE = 'TECHNOLOGY_FIGHTING_POWER_UPDATE';
  static readonly GOD_WEAPON_FIGHT_UPDATE = 'GOD_WEAPON_FIGHT_UPDATE';
  static readonly MAP_CENTER_POINT_CHANG = 'MAP_CENTER_POINT_CHANG';
  /** The player's city has moved, and the map has to show its new place. */
  static readonly MAP_SELF_POS_CHANGE = 'MAP_SELF_POS_CHANGE';
  static readonly UPDATE_DRAGON_SCORE = 'UPDATE_DRAGON_SCORE';
  static readonly UPDATE_EXCHANGECOIN = 'UPDATE_EXCHANGECOIN';
  static readonly UPDATE_SCROLLS = 'UPDATE_SCROLLS';
  static readonly UPDATE_GOD_STONE = 'UPDATE_GOD_STONE';
  static readonly UPDATE_LEVYCOIN = 'UPDATE_LEVYCOIN';
  static readonly UPDATE_BORNAREA = 'UPDATE_BORNAREA';
  static readonly UPDATE_RENOWN = 'UPDATE_RENOWN';
  static readonly UPDATE_THATCHED_BOARD = 'UPDATE_THATCHED_BOARD';
  static readonly GUIDE_INDEX_UPDATE = 'GUIDE_INDEX_UPDATE';
  static readonly UPDATE_HERO_EXP = 'UPDATE_HERO_EXP';
  static readonly CITY_WALL_IS_AUTO_SUP_STATE_CHANGE = 'CITY_WALL_IS_AUTO_SUP_STATE_CHANGE';
  static readonly UPDATE_GOD_EQUIP_MAX_FIGHT = 'UPDATE_GOD_EQUIP_MAX_FIGHT';
  static readonly UPDATE_CUPRUM_WINE = 'UPDATE_CUPRUM_WINE';
  static readonly UPDATE_ARGENTUM_WINE = 'UPDATE_ARGENTUM_WINE';
  static readonly UPDATE_GOLD_WINE = 'UPDATE_GOLD_WINE';
  static readonly UPDATE_CU_DEEP_SEA_COIN = 'UPDATE_CU_DEEP_SEA_COIN';
  static readonly UPDATE_AG_DEEP_SEA_COIN = 'UPDATE_AG_DEEP_SEA_COIN';
  static readonly UPDATE_AU_DEEP_SEA_COIN = 'UPDATE_AU_DEEP_SEA_COIN';
  static readonly UPDATE_PLUNDER_FORAGE = 'UPDATE_PLUNDER_FORAGE';
  static readonly UPDATE_PLUNDER_WOOD = 'UPDATE_PLUNDER_WOOD';
  static readonly UPDATE_PLUNDER_IRONORE = 'UPDATE_PLUNDER_IRONORE';
  static readonly UPDATE_ZHENGBA_COIN = 'UPDATE_ZHENGBA_COIN';
  static readonly UPDATE_BEFORE_MAX_FIGHT = 'UPDATE_BEFORE_MAX_FIGHT';
  static readonly UPDATE_SEX = 'UPDATE_SEX';

  /**
   * Shows that the player's power has risen. `delay` is in milliseconds, and `kind` 2 stands for the god weapons. The
   * module that draws this sets the function.
   */
  static showRise: (value: number, increase: number, delay?: number, kind?: number) => void = () => {};
  /** Returns the area of a tile on the world map. The map's module sets the function. */
  static areaOf: (x: number, y: number) => number = () => 0;

  /** The player's 64-bit id as a string, like the ids of all players. Empty until the player's data has arrived. */
  userId = '';
  /** 1 is male, 2 is female. */
  sex = 1;
  /** When the role was created, in the server's seconds. */
  createRoleTime = 0;
  isGM = false;
  /** The nation, from 1 to 3; 0 if the player has none. */
  campid = 0;
  bornArea = 0;
  /** The place of the player's city on the world map. */
  mapCenterPt: Tile = { x: 0, y: 0 };
  /** True if the city wall's troops are refilled automatically. */
  cityWallIsAutoSup = false;
  /** The player's team for team battles; "0" if he has none. */
  teamPKTeamId = '0';
  /** 1 hides the VIP level from other players, despite the field's name. */
  isShowVIP = 0;
  /** Empty or "0" if the player is in no union. */
  unionId = '';
  unionName = '';
  unionPosition = 0;

  /** Gold, the currency that is sold for money. */
  goldCoin = 0;
  copperCoin = 0;
  silverCoin = 0;
  gouYu = 0;
  food = 0;
  wood = 0;
  /** Iron ore. */
  stones = 0;
  /** The experience that the player can give to his heroes. */
  heroExp = 0;
  /** Marching orders. */
  curPower = 0;
  /** The currency honour, despite the field's name. */
  arenaScore = 0;
  trialScore = 0;
  /** The points for the next military rank. */
  militaryExp = 0;
  formation = 0;
  unionDonateVal = 0;
  cityDefense = 0;
  reputation = 0;
  nanbanToken = 0;
  nanbanScore = 0;
  dragonScore = 0;
  countryHonor = 0;
  soulJade = 0;
  levyCoin = 0;
  exchangeCoin = 0;
  scrolls = 0;
  arenaCoin = 0;
  godStone = 0;
  renown = 0;
  hegemonyCoin = 0;
  dragonArteryCoin = 0;
  teamPKCoin = 0;
  campBattleCoin = 0;
  mergeSeasonCoin = 0;
  overlordCoin = 0;
  totalWarCoin = 0;
  thatchedBoard = 0;
  redBagNum = 0;
  seasonFeats = 0;
  chineseKnot = 0;
  conquerIcon = 0;
  godEquipIcon = 0;
  whiteShellIcon = 0;
  prupleShellIcon = 0;
  colorfulShellIcon = 0;
  romanticLove = 0;
  warmLove = 0;
  foreverLove = 0;
  cuprumWine = 0;
  argentumWine = 0;
  goldWine = 0;
  cuDeepSeaCoin = 0;
  agDeepSeaCoin = 0;
  auDeepSeaCoin = 0;
  zhengbaCoin = 0;
  /** The player's votes in elections of his nation. */
  campVoteCoin = 0;
  fieldBossPropCount = 0;
  treasureChip = 0;
  /** Pays for sweeps of cities in the campaign. */
  citySweepPower = 0;
  expeditionScore = 0;
  protectTimes = 0;
  /** How much the player has plundered. The main city's level limits it. */
  plunderForage = 0;
  plunderWood = 0;
  plunderIronore = 0;

  militaryLvl = 0;
  /** The rank of nobility. */
  titledLvl = 0;
  titledExp = 0;
  heroExpYield = 0;
  mainCityExpYield = 0;
  /** The values of the two yields before their last change. */
  lastheroExpYield = 0;
  lastmainCityExpYield = 0;
  /** The payments of today, and all payments, counted in gold: one unit of money is ten gold. */
  dailyPay = 0;
  totalPay = 0;
  /** All payments, in money. */
  totalPayMoney = 0;
  petFight = 0;
  talentFight = 0;
  godEquipMaxFight = 0;
  /** The highest power that the player has ever had. */
  beforeMaxFight = 0;

  /** The current stage and step of the tutorial. */
  guideStage = 0;
  guideStep = 0;
  /** The beauty that the player has chosen in the tutorial. */
  beautyHeroId = 0;
  readonly powerVo = new PowerBuyVo();

  private guide = 0;
  private readonly powers: Record<string, number> = {};

  /** The area of the world map in which the player's city is. */
  get cityAreaId(): number {
    return SelfPlayerVo.areaOf(this.mapCenterPt.x, this.mapCenterPt.y);
  }

  /** The tutorial's stage and step in one number. */
  get guideIndex(): number {
    return this.guide;
  }

  set guideIndex(value: number) {
    const index = value || 1;
    if (index === this.guide) return;
    this.guide = index;
    this.guideStage = Math.floor(index / STAGE);
    this.guideStep = index % STAGE;
    this.dispatchEventWith(SelfPlayerVo.GUIDE_INDEX_UPDATE);
  }

  /** True if the player has finished the tutorial. */
  get isGuideOver(): boolean {
    return GUIDE_ENDS.includes(this.guide);
  }

  get heroFightingPower(): number {
    return this.powers.hero ?? 0;
  }

  set heroFightingPower(value: number) {
    this.setPower('hero', value, SelfPlayerVo.HERO_FIGHTING_POWER_UPDATE, SelfPlayerVo.showRise);
  }

  get buildingFightingPower(): number {
    return this.powers.building ?? 0;
  }

  set buildingFightingPower(value: number) {
    this.setPower('building', value, SelfPlayerVo.BUILDING_FIGHTING_POWER_UPDATE, (_, fValue) =>
      GameDispatcher.send(EventName.OPEN_FIGHTING_POWER_TIPS, { fValue, fType: 1 }),
    );
  }

  get technologyFightingPower(): number {
    return this.powers.technology ?? 0;
  }

  set technologyFightingPower(value: number) {
    this.setPower('technology', value, SelfPlayerVo.TECHNOLOGY_FIGHTING_POWER_UPDATE, (_, fValue) =>
      GameDispatcher.send(EventName.OPEN_FIGHTING_POWER_TIPS, { fValue, fType: 2 }),
    );
  }

  get godWeaponFight(): number {
    return this.powers.godWeapon ?? 0;
  }

  set godWeaponFight(value: number) {
    this.setPower('godWeapon', value, SelfPlayerVo.GOD_WEAPON_FIGHT_UPDATE, (now, increase) =>
      SelfPlayerVo.showRise(now, increase, 100, 2),
    );
  }

  /** Takes over the server's data about marching orders. */
  updatePowerVo(buyVo: PowerBuyMsgVo): void {
    const before = this.curPower;
    this.powerVo.setData(buyVo);
    this.curPower = buyVo.curPower;
    if (this.curPower === before) this.dispatchEventWith(SelfPlayerVo.POWER_UPDATE);
  }

  /** If the power has risen, the player is shown by how much. The first value after a login is only stored. */
  private setPower(
    name: string,
    value: number,
    event: string,
    showRise: (value: number, increase: number) => void,
  ): void {
    const before = this.powers[name];
    if (value == null || value === before) return;
    this.powers[name] = value;
    if (value > before) showRise(value, value - before);
    else if (value < before) GameDispatcher.send(EventName.UPDATE_FIGHTING_POWER_DIRECTLY);
    this.dispatchEventWith(event);
  }
}

announceChanges(SelfPlayerVo, {
  goldCoin: SelfPlayerVo.JIN_BI_CHANGE,
  copperCoin: SelfPlayerVo.TONG_QIAN_CHANGE,
  food: SelfPlayerVo.FOOD_CHANGE,
  wood: SelfPlayerVo.WOOD_CHANGE,
  stones: SelfPlayerVo.STONES_CHANGE,
  heroExp: SelfPlayerVo.UPDATE_HERO_EXP,
  treasureChip: SelfPlayerVo.TREASURE_CHIP_UPDATE,
  campVoteCoin: SelfPlayerVo.CAMP_VOTE_COIN_CHANGE,
  chineseKnot: SelfPlayerVo.CHINESE_KNOT_CHANGE,
  fieldBossPropCount: SelfPlayerVo.FIELD_BOSS_PROP_COUNT_CHANGE,
  dailyPay: SelfPlayerVo.DAY_PAY_UPDATE,
  totalPay: SelfPlayerVo.TOTAL_PAY_UPDATE,
  titledLvl: SelfPlayerVo.TITLE_LV_UPDATE,
  titledExp: SelfPlayerVo.TITLE_EXP_UPDATE,
  reputation: SelfPlayerVo.SHENGWANG_CHANGE,
  formation: SelfPlayerVo.FORMATION_VALUE_UPDATE,
  campid: SelfPlayerVo.CAMP_VALUE_UPDATE,
  unionDonateVal: SelfPlayerVo.UNION_DONATE_VAL_UPDATE,
  unionId: SelfPlayerVo.UNION_ID_UPDATE,
  unionName: SelfPlayerVo.UNION_NAME_UPDATE,
  unionPosition: SelfPlayerVo.UNION_POSITION_UPDATE,
  cityDefense: SelfPlayerVo.CITY_DEFENSE_UPDATE,
  nanbanScore: SelfPlayerVo.NANBAN_SOCRE_UPDATE,
  nanbanToken: SelfPlayerVo.NANBAN_TOKEN_UPDATE,
  protectTimes: SelfPlayerVo.PROTECT_TIMES_UPDATE,
  expeditionScore: SelfPlayerVo.EXPEDITION_SCORE,
  citySweepPower: SelfPlayerVo.CITY_SWEEP_POWER,
  dragonScore: SelfPlayerVo.UPDATE_DRAGON_SCORE,
  exchangeCoin: SelfPlayerVo.UPDATE_EXCHANGECOIN,
  scrolls: SelfPlayerVo.UPDATE_SCROLLS,
  godStone: SelfPlayerVo.UPDATE_GOD_STONE,
  levyCoin: SelfPlayerVo.UPDATE_LEVYCOIN,
  bornArea: SelfPlayerVo.UPDATE_BORNAREA,
  renown: SelfPlayerVo.UPDATE_RENOWN,
  thatchedBoard: SelfPlayerVo.UPDATE_THATCHED_BOARD,
  cityWallIsAutoSup: SelfPlayerVo.CITY_WALL_IS_AUTO_SUP_STATE_CHANGE,
  godEquipMaxFight: SelfPlayerVo.UPDATE_GOD_EQUIP_MAX_FIGHT,
  cuprumWine: SelfPlayerVo.UPDATE_CUPRUM_WINE,
  argentumWine: SelfPlayerVo.UPDATE_ARGENTUM_WINE,
  goldWine: SelfPlayerVo.UPDATE_GOLD_WINE,
  cuDeepSeaCoin: SelfPlayerVo.UPDATE_CU_DEEP_SEA_COIN,
  agDeepSeaCoin: SelfPlayerVo.UPDATE_AG_DEEP_SEA_COIN,
  auDeepSeaCoin: SelfPlayerVo.UPDATE_AU_DEEP_SEA_COIN,
  plunderForage: SelfPlayerVo.UPDATE_PLUNDER_FORAGE,
  plunderWood: SelfPlayerVo.UPDATE_PLUNDER_WOOD,
  plunderIronore: SelfPlayerVo.UPDATE_PLUNDER_IRONORE,
  zhengbaCoin: SelfPlayerVo.UPDATE_ZHENGBA_COIN,
  beforeMaxFight: SelfPlayerVo.UPDATE_BEFORE_MAX_FIGHT,
  sex: SelfPlayerVo.UPDATE_SEX,
  militaryExp: SelfPlayerVo.MILITARY_UPDATE,
  militaryLvl(player, before) {
    player.dispatchEventWith(SelfPlayerVo.MILITARY_UPDATE);
    if (player.militaryLvl > before) player.dispatchEventWith(SelfPlayerVo.MILITARY_UPGRADE);
  },
  curPower(player) {
    player.powerVo.curPower = player.curPower;
    player.dispatchEventWith(SelfPlayerVo.POWER_UPDATE);
  },
  mapCenterPt(player, { x, y }) {
    if (player.mapCenterPt.x === x && player.mapCenterPt.y === y) return;
    player.dispatchEventWith(SelfPlayerVo.MAP_CENTER_POINT_CHANG);
    player.dispatchEventWith(SelfPlayerVo.MAP_SELF_POS_CHANGE);
  },
  heroExpYield(player, before) {
    player.lastheroExpYield = before;
    player.dispatchEventWith(SelfPlayerVo.HERO_EXP_YIELD_CHANGE);
  },
  mainCityExpYield(player, before) {
    player.lastmainCityExpYield = before;
    player.dispatchEventWith(SelfPlayerVo.MAIN_CITY_EXP_YIELD_CHANGE);
  },
  // These changes are announced on the bus, as other features listen there.
  arenaCoin: () => GameDispatcher.send(EventName.ARENA_COIN_CHANGE),
  dragonArteryCoin: () => GameDispatcher.send(EventName.DRAGON_ARTERY_COIN_CHANGE),
  overlordCoin: () => GameDispatcher.send(EventName.OVERLORD_COIN_CHANGE),
  seasonFeats: () => GameDispatcher.send(EventName.SEASON_FEATS_CHANGE),
  petFight: () => GameDispatcher.send(EventName.PET_FIGHT_CHANGE),
  talentFight: () => GameDispatcher.send(EventName.TALENT_FIGHT_CHANGE),
});
