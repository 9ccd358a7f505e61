/*
 * Turns the server's report on a city's war into objects for the views and picks the attacker to
 * show. Each report replaces the former one as a whole. The event is sent last, so that listeners
 * find all fields up to date.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { secondsUntil } from '#core/state/secondsUntil';
import { RoleManager } from '#player/role/RoleManager';
import type { M_MAP_NATION_DATA, MapCountryWarAttackerMsgVo } from './messages';

export class MapCountryWarAttackerVo {
  fightTime = 0;
  hp = 0;
  campId = 0;
  attackerId = '';

  get leftTime(): number {
    return secondsUntil(this.fightTime);
  }

  setData({ fightTime, attackHp, campId, attackerId }: MapCountryWarAttackerMsgVo): this {
    return this.cloneVo({ fightTime, hp: attackHp, campId: campId.value, attackerId: attackerId.toString() });
  }

  cloneVo(other: Pick<MapCountryWarAttackerVo, 'fightTime' | 'hp' | 'campId' | 'attackerId'>): this {
    const { fightTime, hp, campId, attackerId } = other;
    return Object.assign(this, { fightTime, hp, campId, attackerId });
  }
}

/** The war for a nation's city, with all its attackers. */
export class MapCountryWarVo {
  attackerVoArray: readonly MapCountryWarAttackerVo[] = [];
  /** The attacker that is shown: the player's own nation, or else the one whose attack starts first. */
  attackerVo = new MapCountryWarAttackerVo();
  defendHp = 0;

  setData({ attackerVoArray, defendHp }: M_MAP_NATION_DATA): void {
    const attackers = attackerVoArray.map((attacker) => new MapCountryWarAttackerVo().setData(attacker));
    // If the player's nation has several entries, pop takes the last. Without one it gives
    // undefined, and `soonest` is used.
    const own = attackers.filter(({ campId }) => campId === RoleManager.getInstance().selfPlayerVo.campid).pop();
    // Only a time that is above 0 and shorter replaces the current choice: 50, 0 and 30 seconds
    // lead to the attacker with 30. With no attackers, the result is an object with zeros.
    const soonest = attackers.reduce(
      (shown, next) => (next.leftTime > 0 && next.leftTime < shown.leftTime ? next : shown),
      attackers[0] ?? new MapCountryWarAttackerVo(),
    );
    this.attackerVoArray = attackers;
    this.attackerVo = own ?? soonest;
    this.defendHp = defendHp;
    GameDispatcher.send(EventName.MAP_COUNTRY_WAR_UPDATE);
  }
}
