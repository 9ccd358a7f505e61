import { isNormalResPoint, MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapAttackVo } from './MapAttackVo';
import { MapBaseVo, NOBODY } from './MapBaseVo';
import { MapConst } from './MapConst';
import type { MapAttackMsgVo, MapMsgVo } from './records';
import type { SpecialResourceVo } from './SpecialResourceVo';

interface CityWarAtkInfoVo {
  readonly atkId: string;
  readonly atkCamp: number;
  readonly battleTime: number;
}

const now = () => GameManager.getInstance().clientTime;
const player = () => RoleManager.getInstance().selfPlayerVo;

/** A tile of the world map. Updates change this object and never replace it. */
export class MapVo extends MapBaseVo {
  static readonly MAP_VO_UPDATE = 'MAP_VO_UPDATE';
  /** Some marches no longer go to this tile. The data is their queues' ids. */
  static readonly CLEAR_ATTACK_LINE = 'CLEAR_ATTACK_LINE';

  type: number = MapType.SPACE;
  level = 0;
  userId = NOBODY;
  userName = '';
  camp = 0;
  isHigher = false;
  truceTime = -1;
  mapName = '';
  mapState = 0;
  newlyUserId = NOBODY;
  cityDefense = 0;
  wallLv = 0;
  unionName = '';
  villageLeftCount = 0;
  campCallId = NOBODY;
  campCallEndTime = 0;
  liveTime = 0;
  bornTime = 0;
  attackId = NOBODY;
  countryWarMassTime = 0;
  countryWarFightEndTime = 0;
  countryWarAttackCampId = 0;
  countryWarOpenTime = 0;
  countryWarFightTime = 0;
  leftHp = 0;
  totalHp = 0;
  bossId = 0;
  mainCitySkin = 0;
  mainCityPlate = 0;
  declareCamp: readonly number[] = [];
  cityWarAtkList: readonly CityWarAtkInfoVo[] = [];
  /** The marches to this tile, by their queues' ids. */
  readonly attackList = new Map<number, MapAttackVo>();
  /** Whether the last update has changed anything but marches. */
  isVoChange = false;
  /** The special resource on this tile. The client chooses empty tiles for them, which the server doesn't know. */
  specialResourceVo: SpecialResourceVo | null = null;

  static getSpaceVo(posX: number, posY: number): MapVo {
    return Object.assign(new MapVo(), { posX, posY });
  }

  get specialResourceId(): number {
    return this.specialResourceVo?.resourceId ?? 0;
  }

  get hasAttack(): boolean {
    return this.attackList.size > 0;
  }

  /**
   * Identifies the opponent on this tile. It changes when another one takes his place, while the record stays the same.
   */
  get foeKey(): string {
    const { type, level, userId } = this;
    if (this.isCityWarType) return `${type}:${userId}`;
    return this.isMonsterType || this.isNanbanType ? `${type}:${level}` : `${type}`;
  }

  get isSpaceType(): boolean {
    return this.type === MapType.SPACE;
  }

  /** Whether the tile is completely empty, without even a decoration. */
  get isEmptySpaceType(): boolean {
    return this.isSpaceType && !WarfareMapManager.getInstance().getItemResName(this.posX, this.posY);
  }

  get isOutskirtsType(): boolean {
    return MapConst.isOutskirts(this.type);
  }

  get isPointResourceType(): boolean {
    return isNormalResPoint(this.type);
  }

  get isOtherPlayerResourceType(): boolean {
    return this.isPointResourceType && this.isHeld && !this.isMine;
  }

  get isMonsterType(): boolean {
    return this.type === MapType.MONSTER;
  }

  get isNanbanType(): boolean {
    return this.type === MapType.NANBAN;
  }

  get isFieldBossType(): boolean {
    return MapConst.isFieldBoss(this.type);
  }

  get isFamousBossType(): boolean {
    return this.type === MapType.FAMOUS_BOSS;
  }

  get isCountryWarType(): boolean {
    return this.type === MapType.CITY_RES;
  }

  /** Whether this is a player's city. */
  get isCityWarType(): boolean {
    return this.type === MapType.PLAYER;
  }

  get isRoyalBattleType(): boolean {
    return this.type === MapType.ROYAL_RES;
  }

  get isVillageType(): boolean {
    return this.type === MapType.VILLAGE;
  }

  get isTreasureBoxType(): boolean {
    return this.type === MapType.TREASURE_BOX;
  }

  get isUnionFortType(): boolean {
    return this.type === MapType.UNION_FORT;
  }

  get isSpecialResourceType(): boolean {
    return this.type === MapType.SPECIAL_RESOURCE;
  }

  get isOtherPlayerNewlyType(): boolean {
    return this.newlyUserId !== NOBODY && this.newlyUserId !== player().userId;
  }

  get isHeld(): boolean {
    return this.userId !== NOBODY && this.userId !== '';
  }

  get isMine(): boolean {
    return this.isHeld && this.userId === player().userId;
  }

  /** Whether there is something on the tile that the player can attack. */
  get isHostile(): boolean {
    if (this.isMonsterType || this.isNanbanType || this.isFieldBossType || this.isFamousBossType) return true;
    const isContested = this.isHeld || this.isCountryWarType || this.isRoyalBattleType || this.isVillageType;
    return isContested && !this.isMine && !this.isMyCampOccupied();
  }

  get isInTruce(): boolean {
    return this.truceTime > now();
  }

  /** The seconds until the city can be attacked; 0 or less if it can be now. */
  get countryWarOpenLeftTime(): number {
    return Math.ceil(this.countryWarOpenTime - now());
  }

  get countryWarFightLeftTime(): number {
    return Math.ceil(this.countryWarFightEndTime - now());
  }

  get isDuringcountryWarFightTime(): boolean {
    return this.countryWarFightTime <= now() && this.countryWarFightLeftTime > 0;
  }

  /** Whether the player's camp takes part in a war on this tile. */
  get isCountryWarJoin(): boolean {
    return this.hasMyCampDeclare() || (this.isMyCampOccupied() && this.declareCamp.length > 0);
  }

  /**
   * Whether an attack on this field boss is being gathered. The server sends its end in the same field as for a
   * nation's war.
   */
  get isShowFieldBossWarIcon(): boolean {
    return this.isFieldBossType && this.countryWarMassTime > now();
  }

  get isFieldBossMassTimePass(): boolean {
    return this.isFieldBossType && this.countryWarMassTime > 0 && !this.isShowFieldBossWarIcon;
  }

  /** The opponent's health in percent. It is rounded up, so that a living opponent has at least 1. */
  get hpPercent(): number {
    return this.totalHp ? Math.ceil((100 * this.leftHp) / this.totalHp) : 0;
  }

  /** The owner's name as markup, in his camp's colour. */
  get userColorName(): string {
    return HtmlUtil.color(escapeMarkup(this.userName), MapConst.getCampColor(this.camp));
  }

  hasMyCampDeclare(): boolean {
    return this.declareCamp.includes(player().campid);
  }

  isMyCampOccupied(): boolean {
    return this.camp > 0 && this.camp === player().campid;
  }

  setData(this: MapVo, tile: MapMsgVo): void {
    const before = this.describeLists();
    this.take({ posX: tile.posX.value, posY: tile.posY.value, newlyUserId: tile.newlyUserId.toString() });
    const isHidden = this.isOtherPlayerNewlyType;
    this.isVoChange = false;
    this.setType(isHidden ? MapType.SPACE : tile.type.value);
    const hasChanged = this.take({
      level: isHidden ? 0 : tile.level.value,
      userId: isHidden ? '' : tile.userId.toString(),
      userName: isHidden ? '' : tile.userName,
      camp: isHidden ? 0 : tile.camp.value,
      isHigher: tile.isHigher.value === 1,
      truceTime: tile.truceTime,
      mapName: tile.mapName,
      mapState: tile.mapState.value,
      unionName: tile.unionName,
      countryWarMassTime: tile.countryWarMassTime,
      villageLeftCount: tile.villageLeftCount.value,
      campCallId: tile.campCallId.toString(),
      campCallEndTime: tile.campCallEndTime,
      cityDefense: tile.cityDefense,
      wallLv: tile.wallLv.value,
      liveTime: tile.liveTime,
      attackId: tile.attackId.toString(),
      bornTime: tile.bornTime,
      countryWarFightEndTime: tile.countryWarFightEndTime,
      countryWarAttackCampId: tile.countryWarAttackCampId.value,
      countryWarOpenTime: tile.countryWarOpenTime,
      countryWarFightTime: tile.countryWarFightTime,
      leftHp: tile.leftHp,
      totalHp: tile.totalHp,
      bossId: tile.bossId,
      mainCitySkin: tile.mainCitySkin.value,
      mainCityPlate: tile.mainCityPlate.value,
    });
    this.declareCamp = tile.declareCamp.map(({ value }) => value);
    this.parseAttackList(tile.attackList);
    this.cityWarAtkList = tile.cityWarAtkList.map(({ atkId, atkCamp, battleTime }) => {
      return { atkId: atkId.toString(), atkCamp: atkCamp.value, battleTime };
    });
    this.isVoChange ||= hasChanged || before !== this.describeLists();
    if (this.isVoChange) this.dispatchEventWith(MapVo.MAP_VO_UPDATE);
  }

  /** Sets the tile's type. If it is no longer empty, its special resource has to move to another tile. */
  setType(type: number): void {
    if (this.specialResourceVo && type !== MapType.SPACE)
      WarfareMapManager.getInstance().recycleSpecialResourceVo(this);
    const shown = this.specialResourceVo ? MapType.SPECIAL_RESOURCE : type;
    this.isVoChange ||= shown !== this.type;
    this.type = shown;
  }

  /** If the tile is empty, puts one of the player's unplaced special resources here. */
  checkWhetherCanPlaceSpecialResource(): void {
    if (!this.isSpaceType) return;
    this.specialResourceVo = WarfareMapManager.getInstance().getUnplacedSpecialResource();
    this.setType(MapType.SPACE);
  }

  parseAttackList(marches: readonly MapAttackMsgVo[]): void {
    if (!marches.length && !this.hasAttack) return;
    for (const march of marches) {
      const record = this.attackList.get(march.queueId) ?? new MapAttackVo();
      this.attackList.set(march.queueId, record);
      record.setData(march, this.posX, this.posY);
    }
    const gone = [...this.attackList.keys()].filter((id) => !marches.some(({ queueId }) => queueId === id));
    for (const id of gone) this.attackList.delete(id);
    if (gone.length) this.dispatchEventWith(MapVo.CLEAR_ATTACK_LINE, false, gone);
  }

  private describeLists(): string {
    // Most tiles have no war at all. For these, checking the two lengths is faster than building the text.
    if (!this.declareCamp.length && !this.cityWarAtkList.length) return '';
    return `${this.declareCamp}|${this.cityWarAtkList.map(({ atkId, battleTime }) => [atkId, battleTime])}`;
  }
}
