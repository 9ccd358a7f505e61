/*
 * Passes the client's orders to march, seize, turn back and go home on to the functions of
 * `./marches`. The army is first looked up with `armyOf`, which refuses one that is still locked.
 * A recall is also paid for here, before the army turns round.
 */
import { FightState } from '#core/const/FightState';
import { RecallType } from '#warmap/army/armyRules';
import {
  C_MANOR_LIST,
  C_MAP_BATTLE,
  C_MAP_MARCH_RECALL,
  C_MAP_REPATRIATE,
  C_MAP_SEIZE,
  C_QUEUE_TIME,
  M_MANOR_LIST,
  M_QUEUE_TIME,
} from '#warmap/army/messages';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { need } from '../refusal';
import { useFreeRecall } from '../talent/Talents';
import { tileRecord } from '../warmap/tiles';
import { armiesOf, armyOf } from './Armies';
import { ArmyRefused } from './ArmyRefused';
import { goHome, leave, marchSeconds, sendOut, sendToSeize, turnBack } from './marches';

const RECALL_ITEMS: Readonly<Record<number, number | undefined>> = {
  [RecallType.PLAIN_ITEM]: 116001,
  [RecallType.FINE_ITEM]: 116002,
};

export default function marches(game: Game): void {
  game.on(C_QUEUE_TIME, ({ targetX, targetY }) =>
    game.send(M_QUEUE_TIME, { time: marchSeconds(game, { x: targetX.value, y: targetY.value }) }),
  );
  game.on(C_MAP_BATTLE, ({ embattleId, targetX, targetY }) =>
    sendOut(game, armyOf(game, embattleId.value), { x: targetX.value, y: targetY.value }),
  );
  game.on(C_MAP_SEIZE, ({ embattleId, targetX, targetY }) =>
    sendToSeize(game, armyOf(game, embattleId.value), { x: targetX.value, y: targetY.value }),
  );
  game.on(C_MAP_MARCH_RECALL, ({ embattleId, type }) => {
    const army = armyOf(game, embattleId.value);
    // Checked before the payment, so an army that is not on its way out costs the player neither
    // an item nor a free recall.
    need(army.state === FightState.GO_ATTACK || army.state === FightState.SEIZE_GO, ArmyRefused.NOT_MARCHING);
    // Any type other than the free one must have an item in `RECALL_ITEMS`; `need` refuses the
    // rest before anything is charged.
    if (type.value === RecallType.FREE) useFreeRecall(game);
    else charge(game, [{ tid: need(RECALL_ITEMS[type.value]), count: 1 }]);
    turnBack(game, army, type.value === RecallType.FINE_ITEM);
  });
  game.on(C_MAP_REPATRIATE, ({ embattleId }) => {
    const army = armyOf(game, embattleId.value);
    if (army.state === FightState.CITY_WAR_DONE || army.state === FightState.FIELD_BOSS) goHome(game, army);
    else leave(game, army);
  });
  // An army that stays nowhere adds an empty array, which `flatMap` drops, so the list holds just
  // the tiles where an army is staying.
  game.on(C_MANOR_LIST, () =>
    game.send(M_MANOR_LIST, { list: armiesOf(game).flatMap(({ stay }) => (stay ? tileRecord(game, stay.tile) : [])) }),
  );
}
