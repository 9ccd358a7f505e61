/*
 * Turns the messages of city battles into records with plain numbers and strings in place of the
 * wire's integer types. Each `setData` fills its record and returns it, so that making and filling
 * fit in one expression. Lists and logs call the `setData` of the records inside them. Most fields
 * are copied by `fillFrom`, and what the message lacks, names differently or nests is set by hand.
 */
import { fillFrom } from '#core/wire/values';
import type * as wire from './battleMessages';
import { ZhengbaArmyOpType } from './constants';

export class ZhengbaBattleCityArmyVo {
  playerId = '';
  formationId = 0;
  playerName = '';
  playerCamp = 0;
  armyType = 0;
  armyStatus = 0;
  cityId = 0;
  /** The army's place in the queue, from 1. */
  index = 0;

  /**
   * The message of a single army has neither its city nor its place, so the list that holds it
   * passes them in.
   */
  setData(record: wire.ZhengbaBattleCityArmyMsgVo, cityId: number, index: number): this {
    fillFrom(this, record);
    this.cityId = cityId;
    this.index = index;
    return this;
  }
}

export class ZhengbaBattleCityArmyListVo {
  cityId = 0;
  attacker: ZhengbaBattleCityArmyVo[] = [];
  defender: ZhengbaBattleCityArmyVo[] = [];

  setData(record: wire.M_ZHENGBA_BATTLE_CITY_ARMY_LIST): this {
    // This comes first because `queueOf` reads `this.cityId` for each army.
    this.cityId = record.cityId;
    const queueOf = (armies: wire.ZhengbaBattleCityArmyMsgVo[]) =>
      armies.map((army, at) => new ZhengbaBattleCityArmyVo().setData(army, this.cityId, at + 1));
    // Both queues are built anew on each call, so armies taken from an earlier list are not
    // updated. The first army of each queue has index 1.
    this.attacker = queueOf(record.attacker);
    this.defender = queueOf(record.defender);
    // While a city is under attack, its defenders wait for their turn like the attackers, and are shown in the same
    // state.
    for (const army of this.attacker.length ? this.defender : []) {
      // Only `DEFEND` is changed, from 3 to 2, so a defender already in `BATTLE` keeps its 4.
      // `armyType` still tells the sides apart.
      if (army.armyStatus === ZhengbaArmyOpType.DEFEND) army.armyStatus = ZhengbaArmyOpType.ATTACK;
    }
    return this;
  }
}

class ZhengbaBattleCityHeroVo {
  heroId = 0;
  heroLv = 0;
  fight = 0;
  pos = 0;
  star = 0;
  quality = 0;

  setData(record: wire.ZhengbaBattleCityHeroMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

export class ZhengbaBattleCityLogPlayerVo {
  serverId = 0;
  playerId = '';
  playerName = '';
  playerCamp = 0;
  playerAvatar = 0;
  headFrame = 0;
  killNum = 0;
  deadNum = 0;
  playerLvl = 0;
  /**
   * The blank hero gives the list its type. It is there only until `setData` replaces the list.
   */
  heroList = [new ZhengbaBattleCityHeroVo()];

  setData(record: wire.ZhengbaBattleCityLogPlayerMsgVo): this {
    fillFrom(this, record);
    // Set after `fillFrom`, so the list ends up with records of its own, whatever was copied
    // before.
    this.heroList = record.heroList.map((hero) => new ZhengbaBattleCityHeroVo().setData(hero));
    return this;
  }
}

export class ZhengbaBattleCityBattleLogVo {
  readonly attacker = new ZhengbaBattleCityLogPlayerVo();
  readonly defender = new ZhengbaBattleCityLogPlayerVo();
  type = 0;
  time = 0;
  playbackId = '';
  winSide = 0;
  cityId = 0;

  /**
   * A log entry's message doesn't name its city, so `cityId` is left as it was. The message with
   * the whole list has it.
   */
  setData(record: wire.ZhengbaBattleCityBattleLogMsgVo): this {
    this.attacker.setData(record.attacker);
    this.defender.setData(record.defender);
    fillFrom(this, record);
    return this;
  }
}

export class ZhengbaBattleCityCampVo {
  playerId = '';
  playerName = '';
  playerCamp = 0;
  playerPost = 0;
  playerAvatar = 0;
  remainTroops = 0;
  initTroops = 0;
  maxTroops = 0;

  setData(record: wire.ZhengbaBattleCityCampMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

export class ZhengbaBattleCityReportVo {
  type = 0;
  cityId = 0;
  reportId = '';
  result = 0;
  readonly attacker = new ZhengbaBattleCityCampVo();
  readonly defender = new ZhengbaBattleCityCampVo();
  startTime = 0;
  overTime = 0;

  /**
   * Copied by hand because this message has names such as `city_id`, which don't match the fields
   * here. `type` and `result` are wire integers and need `.value`, while the times are already
   * plain numbers. Both sides are refilled in place, so a reference to `attacker` shows the next
   * fight after another call.
   */
  setData(record: wire.ZhengbaBattleCityReportMsgVo): this {
    this.type = record.type.value;
    this.cityId = record.city_id;
    this.reportId = record.report_id;
    this.result = record.result.value;
    this.attacker.setData(record.attacker);
    this.defender.setData(record.defender);
    this.startTime = record.start_time;
    this.overTime = record.over_time;

    return this;
  }
}

export class ZhengbaBattleCityLogVo {
  time = 0;
  type = 0;
  result = 0;
  attackerCampId = 0;
  attackerPlayerName = '';
  defenderCampId = 0;
  defenderPlayerName = '';
  cityName = '';

  setData(record: wire.ZhengbaBattleCityLogMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}

/**
 * A call for help. Its `id` is what an army sends as `callId` to answer it.
 */
export class ZhengbaBattleCityCallUpVo {
  id = 0;
  playerId = '';
  playerName = '';
  playerCamp = 0;
  playerPost = 0;
  overTime = 0;
  cityId = 0;
  count = 0;

  setData(record: wire.ZhengbaBattleCityCallUpMsgVo): this {
    fillFrom(this, record);
    return this;
  }
}
