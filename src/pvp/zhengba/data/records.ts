/*
 * Turns the server's messages for the contest map into plain records that the rest of the client
 * can read. Each record starts with default values, and its `setData` overwrites them from one
 * message and returns the record, so that creating and filling fit in one expression. Fields with
 * the same name on both sides go through `fillFrom`, while lists and nested records are converted
 * by hand afterwards. The army record also derives from its state and route what the views ask
 * for.
 */
import { fillFrom } from '#core/wire/values';
import { HeroBattleVo, PLACES } from '#hero/own/HeroBattleInfoVo';
import { PetQueuePosVo } from '#hero/pet/PetQueuePosVo';
import { ZhengbaArmyOpType } from './constants';
import type * as wire from './messages';

const { FREE, MOVE, ATTACK, BATTLE, COLLET, DEFEND } = ZhengbaArmyOpType;
/**
 * Marching, attacking and fighting armies share rank 1, collecting ones have 2 and defending ones
 * 3. A state that has no entry here, such as `FREE`, is ranked by its own number.
 */
const SORT_TYPES: Readonly<Record<number, number>> = { [MOVE]: 1, [ATTACK]: 1, [BATTLE]: 1, [COLLET]: 2, [DEFEND]: 3 };

export class ZhengbaCityInfoVo {
  cityId = 0;
  camp = 0;
  state = 0;
  inspireNum = 0;
  inspireCamp = 0;
  inspirePlayerName = '';

  setData(record: wire.ZhengbaCityInfoMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

class ZhengbaSelfArmyMoveInfoVo {
  lastState = 0;
  curCity = 0;
  nextCity = 0;
  startTime = 0;
  endTime = 0;
  movePath: readonly number[] = [];

  setData(record: wire.ZhengbaSelfArmyMoveInfoMsgVo): this {
    fillFrom(this, record);
    // The array is the message's own and not a copy, so the field is typed as read-only.
    this.movePath = record.movePath;
    return this;
  }
}

/** One of the player's armies. `armyNumber` and `formationId` are always equal. */
export class ZhengbaArmyInfoVo {
  armyNumber = 0;
  formationId = 0;
  godWeaponId = 0;
  petUnlockDeployNum = 0;
  actionState = 0;
  readonly moveInfo = new ZhengbaSelfArmyMoveInfoVo();
  sceneId = 0;
  cityId = 0;
  granaryStartTime = 0;
  granaryEndTime = 0;
  isAutoFill = 0;
  afkTargetCity = 0;
  isAfk = 0;
  tiredId = 0;
  /** The army's six places in their order. Empty ones are included. */
  deployList: HeroBattleVo[] = [];
  petPosList: PetQueuePosVo[] = [];

  get isLeisure(): boolean {
    return this.actionState === FREE;
  }

  get isMarching(): boolean {
    return this.actionState === MOVE;
  }

  get sortType(): number {
    return SORT_TYPES[this.actionState] ?? this.actionState;
  }

  /** The city to which the army is marching; 0 if it isn't. */
  get destination(): number {
    // The route's last city is the target: [3, 5, 8] gives 8. An empty route reads index -1, which
    // is undefined, and so gives 0. `actionState` isn't consulted here.
    const { movePath } = this.moveInfo;
    return movePath[movePath.length - 1] ?? 0;
  }

  setData(record: wire.ZhengbaArmyInfoMsgVo): this {
    fillFrom(this, record);
    // `moveInfo` is refilled in place, so references to it stay valid. The two lists below are
    // replaced by new arrays, and whoever kept an old one won't see the change.
    this.moveInfo.setData(record.moveInfo);
    // The message may leave places out. Going through `PLACES` instead of its list gives one entry
    // for each place, in order, even if only places 2 and 5 were sent.
    this.deployList = PLACES.map(
      (at) => new HeroBattleVo(at, record.deployList.find(({ place }) => place.value === at)?.heroId),
    );
    this.petPosList = record.petPosList.map((pet) => new PetQueuePosVo().parseByQueuePosMsgVo(pet));
    return this;
  }
}

/** A part of another player's march, from one city to the next. `id` is the player's id. */
export class ZhengbaArmyMoveInfoVo {
  index = 0;
  type = 0;
  id = '';
  armyNumber = 0;
  camp = 0;
  name = '';
  avatar = 0;
  post = 0;
  titleId = 0;
  monsterArmyId = 0;
  sceneId = 0;
  lastState = 0;
  curCity = 0;
  nextCity = 0;
  startTime = 0;
  endTime = 0;

  setData(record: wire.ZhengbaArmyMoveInfoMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

export class ZhengbaArmyDeployDetailHeroVo {
  pos = 0;
  heroId = 0;
  hp = 0;
  maxHp = 0;
  heroLv = 0;
  fight = 0;
  quality = 0;
  star = 0;

  setData(record: wire.ZhengbaArmyDeployDetailHeroMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

export class ZhengbaArmyDeployDetailVo {
  playerId = '';
  embattleId = 0;
  heroList: ZhengbaArmyDeployDetailHeroVo[] = [];

  setData(record: wire.M_ZHENGBA_ARMY_DEPLOY_DETAIL): this {
    this.playerId = record.playerId.toString();
    this.embattleId = record.embattleId;
    // `map` has already made a new array, so sorting by place doesn't reorder the message's list.
    this.heroList = record.deployList
      .map((hero) => new ZhengbaArmyDeployDetailHeroVo().setData(hero))
      .sort((a, b) => a.pos - b.pos);
    return this;
  }
}

export class ZhengbaCapitalArmyVo {
  formationId = 0;
  playerId = '';
  playerName = '';
  playerAvatar = 0;
  playerCamp = 0;
  playerPost = 0;
  armyFight = 0;

  setData(record: wire.ZhengbaCapitalArmyMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}
