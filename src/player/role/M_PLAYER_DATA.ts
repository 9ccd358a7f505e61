import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';

/**
 * The player's data, which the server sends after each login. `RENAMED` lists the fields with other names in the
 * player's record.
 */
export class M_PLAYER_DATA extends BaseMsg {
  static readonly MSG = 12001;
  id = new Int64();
  name = '';
  serverId = 0;
  gouyu = new Int64();
  goldCoin = new Int64();
  silverCoin = new Int64();
  copperCoin = new Int64();
  food = new Int64();
  wood = new Int64();
  /** Iron ore. */
  stones = new Int64();
  fight = 0;
  /**
   * How far the tutorial is, as the client has saved it with `C_GUIDE_RECORD`: the stage times 10000, plus the step.
   * 0 for a new player, 99999999 after the tutorial.
   */
  guideIndex = 0;
  vipLevel = new Int16();
  vipIntegral = 0;
  headPic = 0;
  isGM = new Int8();
  mainCityLv = new Int16();
  militaryLvl = new Int16();
  militaryExp = 0;
  /** The currency honour, despite the field's name. */
  arenaScore = 0;
  /** The nation, from 1 to 3; 0 if the player has none. */
  camp = new Int8();
  /** The rank of nobility. */
  jueweiLv = new Int16();
  jueweiExp = 0;
  /** Marching orders. */
  curPower = 0;
  heroExpYield = 0;
  mainCityExpYield = 0;
  /** Today's payments in gold. One unit of money is ten gold. */
  dailyPay = 0;
  /** All payments in gold. */
  totalPay = 0;
  mapCenterX = new Int16();
  mapCenterY = new Int16();
  /** 0 if the city wall's troops are refilled automatically. */
  cityWallIsAutoSup = new Int8();
  reputation = 0;
  /** The speed at which battles are shown, from 1 to 3. */
  fightPlayRate = new Int8();
  trialScore = 0;
  heroExp = new Int64();
  mainCityExp = new Int64();
  treasureChip = 0;
  formation = 0;
  unionDonateVal = 0;
  unionId = new Int64();
  unionName = '';
  unionPosition = new Int8();
  cityDefense = 0;
  cityDefenseTime = 0;
  nanbanScore = 0;
  nanbanToken = 0;
  heroFightingPower = 0;
  buildingFightingPower = 0;
  technologyFightingPower = 0;
  /** 1: male, 2: female. */
  sex = new Int8();
  campVoteCoin = 0;
  fieldBossPropCount = 0;
  protectTimes = new Int8();
  expeditionScore = 0;
  citySweepPower = 0;
  dragonScore = 0;
  soulJade = 0;
  countryHonor = 0;
  exchangeCoin = 0;
  levyCoin = 0;
  bornArea = new Int16();
  /** All payments, in money. */
  totalMoney = 0;
  scrolls = 0;
  arenaCoin = 0;
  godStone = 0;
  hegemonyCoin = 0;
  renown = 0;
  dragonArteryCoin = 0;
  teamPKCoin = 0;
  teamPKTeamId = new Int64();
  thatchedBoard = 0;
  campBattleCoin = 0;
  godWeaponFight = 0;
  mergeSeasonCoin = 0;
  overlordCoin = 0;
  totalWarCoin = 0;
  petFight = 0;
  wxRedPacket = 0;
  seasonOrder = 0;
  chineseKnot = 0;
  playerConquerCoin = 0;
  godEquipCoin = 0;
  godEquipMaxFight = 0;
  whiteShell = 0;
  prupleShell = 0;
  colorfulShell = 0;
  romanticLove = 0;
  warmLove = 0;
  foreverLove = 0;
  cuprumWine = 0;
  argentumWine = 0;
  goldWine = 0;
  cuDeepSeaCoin = 0;
  agDeepSeaCoin = 0;
  auDeepSeaCoin = 0;
  plunderForage = 0;
  plunderWood = 0;
  plunderIronore = 0;
  zhengbaCoin = 0;
  beforeMaxFight = 0;
  createRoleTime = 0;
  talentFight = 0;
}
