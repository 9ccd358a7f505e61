/*
 * Holds the client's record of one army: its heroes and pets by place, its state, and the target
 * it is busy with. `setData` fills the record from a server message, and the getters work out
 * everything else when they are read. Heroes and queues are looked up by id in their managers, so
 * the record itself keeps no copy of them.
 */
import { QueueManager } from '#city/queue/QueueManager';
import type { QueueVo } from '#city/queue/QueueVo';
import { FightState } from '#core/const/FightState';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { NOBODY } from '../tile/MapBaseVo';
import { ARMY_PLACES } from './armyRules';
import type { MapEmbattleMsgVo } from './messages';

/** One of an army's six places. */
export class MapEmbattleHeroVo {
  /**
   * A `heroId` of 0 marks an empty place.
   */
  constructor(
    readonly place: number,
    public heroId = 0,
  ) {}

  get heroVo(): HeroVo | null {
    return HeroManager.getInstance().getOneHeroInfoMsg(this.heroId) ?? null;
  }
}

/** One of the player's armies. */
export class MapEmbattleVo {
  queueId = 0;
  embattleId = 0;
  /** 0 while the army is locked. */
  openState = 0;
  godWeaponId = 0;
  /**
   * Holds an entry for every place from the start, so views can draw an army before the server has
   * described it.
   */
  heroList = ARMY_PLACES.map((place) => new MapEmbattleHeroVo(place));
  petUnlockNum = 0;
  petPosList: PetQueuePosVo[] = [];
  fightState: number = FightState.LEISURE;
  targetX = 0;
  targetY = 0;
  targetLv = 0;
  /** The `MapType` of the army's target. */
  type = 0;
  /** The name of the target's owner. */
  userName = '';
  collectStartTime = 0;
  collectEndTime = 0;
  targetName = '';
  cityWarFirstAtkId = NOBODY;

  /**
   * The two lists are rebuilt after the plain copy, because they need objects of this program's
   * own classes. Returning the record lets the caller lay a changed team over it at once.
   */
  setData(army: MapEmbattleMsgVo): this {
    fillFrom(this, army);
    // Goes through the places, not through the message. If the message names heroes for places 1
    // and 4, the others find nothing, and the undefined id falls back to the default 0.
    this.heroList = ARMY_PLACES.map(
      (place) => new MapEmbattleHeroVo(place, army.heroList.find((hero) => hero.place.value === place)?.heroId),
    );
    this.petPosList = army.petPosList.map((pet) => new PetQueuePosVo().parseByQueuePosMsgVo(pet));
    return this;
  }

  /** What the player chooses for the army. */
  get team(): Pick<this, 'heroList' | 'godWeaponId' | 'petPosList'> {
    // Hands out the lists themselves, not copies. A team taken before `setData` keeps the old
    // lists, because that method assigns new ones, and so it can be put back afterwards.
    const { heroList, godWeaponId, petPosList } = this;
    return { heroList, godWeaponId, petPosList };
  }

  /**
   * Looked up again at each read, since the queue may be replaced or end while the army's record
   * stays.
   */
  get queueVo(): QueueVo | null {
    return QueueManager.getInstance().getQueueVo(this.queueId);
  }

  /** The seconds that are left of the army's march or gathering. */
  get leftTime(): number {
    // Gathering is timed by the record, other states by the queue. With an end at 1000 and a clock
    // at 990.4, 10 seconds are left. At 1003 the result is 0, not -3.
    if (!this.isCollecting) return this.queueVo?.leftTime ?? 0;
    return Math.max(0, this.collectEndTime - Math.round(GameManager.getInstance().clientTime));
  }

  /**
   * Uses the same source as `leftTime`, so the two can be compared to show progress.
   */
  get totalTime(): number {
    return this.isCollecting ? this.collectEndTime - this.collectStartTime : (this.queueVo?.totalTime ?? 0);
  }

  /**
   * Leaves out trips to help an ally and seizures. A caller that means any journey has to ask for
   * those states too.
   */
  get isMarching(): boolean {
    return this.isAttack || this.isReturn;
  }

  get isLeisure(): boolean {
    return this.fightState === FightState.LEISURE;
  }

  get isAttack(): boolean {
    return this.fightState === FightState.GO_ATTACK;
  }

  get isReturn(): boolean {
    return this.fightState === FightState.GO_BACK;
  }

  get isCollecting(): boolean {
    return this.fightState === FightState.COLLECTING;
  }

  get isDefending(): boolean {
    return this.fightState === FightState.DEFENDING;
  }

  get isCountryWar(): boolean {
    return this.fightState === FightState.COUNTRY_WAR;
  }

  get isRoyalBattle(): boolean {
    return this.fightState === FightState.ROYAL_BATTLE;
  }

  get isFieldBossWar(): boolean {
    return this.fightState === FightState.FIELD_BOSS;
  }

  /**
   * Help for an ally has three states of its own for going, staying and coming back, so `isAttack`
   * and `isReturn` don't cover it.
   */
  get isCoDefenseGo(): boolean {
    return this.fightState === FightState.CO_DEFENSE_GO;
  }

  get isCoDefensingBack(): boolean {
    return this.fightState === FightState.CO_DEFENSING_BACK;
  }

  get isCoDefenseDone(): boolean {
    return this.fightState === FightState.CO_DEFENSING_DONE;
  }

  get isCityWarDone(): boolean {
    return this.fightState === FightState.CITY_WAR_DONE;
  }

  get isSeizeGo(): boolean {
    return this.fightState === FightState.SEIZE_GO;
  }
}
