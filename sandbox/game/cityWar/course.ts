// A war from its declaration to its end.
import { FightState } from '#core/const/FightState';
import { M_CITY_BATTLE_WARN_DELETE, M_CITY_BATTLE_WARN_UPDATE } from '#warmap/cityWar/messages';
import { MarchState } from '#warmap/tile/MapAttackVo';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { need } from '../refusal';
import type { Rival } from '../rivals';
import { rivalOf } from '../rivals';
import { distanceOf, type Owner, type Spot, type Tile } from '../warmap/Tile';
import { hideMarch, isMine, playersCities, showMarch } from '../warmap/tiles';
import { armyOf, type MapArmy, tellArmy } from '../warmapArmy/Armies';
import { goHome, marchOn, turnBack } from '../warmapArmy/marches';
import { cityOf, type Force, forceOfArmy, forceOfRival, isUnderTruce } from './cities';
import { tellWar, warningOf } from './news';
import { storm } from './siege';
import { type War, WarRules, Wars } from './Wars';

/** The rivals' marches have queue ids far above the player's own, and above those of the neighbours' hunts. */
const FIRST_QUEUE = 920_000;
const SECONDS_A_TILE = 4;

export const isGoingOn = (game: Game, war: War): boolean => game.state(Wars).all.includes(war);

/** The rivals for whom `fits` is true, the nearest first. */
export const rivalsNear = (game: Game, spot: Spot, fits: (rival: Rival) => boolean): Rival[] =>
  playersCities(game)
    .sort((a, b) => distanceOf(a, spot) - distanceOf(b, spot))
    .flatMap(({ owner }) => rivalOf(game, owner?.id) ?? [])
    .filter(fits);

/** Declares a war. Send its first army at once: a war without an army is called off. */
export function declareWar(game: Game, attacker: Owner, city: Tile, seconds: number): War {
  const { x, y } = cityOf(game, attacker.id);
  const war: War = {
    attacker,
    from: { x, y },
    defender: need(city.owner),
    city,
    battleTime: game.now() + seconds,
    attackers: [],
    defenders: [],
    atkHelpTimes: 0,
    defHelpTimes: 0,
    marches: [],
  };
  game.state(Wars).all.push(war);
  game.at(war.battleTime, () => {
    review(game, war);
    if (!isGoingOn(game, war)) return;
    const isWin = storm(game, war);
    endWar(game, war);
    for (const act of game.rules(WarRules).afterBattle) act(war, isWin);
  });
  if (isMine(game, city)) game.send(M_CITY_BATTLE_WARN_UPDATE, { warnVo: warningOf(game, war) });
  return war;
}

export function sendArmy(game: Game, war: War, army: MapArmy): void {
  war.attackers.push(forceOfArmy(game, army.id));
  army.warOf = war.attacker.id;
  marchOn(game, army, war.city, () => {
    army.state = FightState.CITY_WAR_DONE;
    tellArmy(game, army);
  });
  tellWar(game, war);
}

/** Sends a rival to the war, on the side of his camp. He always arrives in time. */
export function sendRival(game: Game, war: War, rival: Rival): void {
  const [from, { city }, startTime] = [cityOf(game, rival.id), war, game.now()];
  const queueId = FIRST_QUEUE + ++game.state(Wars).rides;
  const arrival =
    isMine(game, city) && rival.id === war.attacker.id ? Infinity : SECONDS_A_TILE * distanceOf(from, city);
  const endTime = Math.min(war.battleTime, startTime + Math.ceil(arrival));
  (rival.camp === war.attacker.camp ? war.attackers : war.defenders).push(forceOfRival(game, rival));
  war.marches.push(queueId);
  showMarch(game, {
    queueId,
    state: MarchState.OUTWARD,
    playerName: rival.name,
    campId: rival.camp,
    startX: from.x,
    startY: from.y,
    endX: city.x,
    endY: city.y,
    startTime,
    endTime,
    originalEndTime: endTime,
  });
  game.at(endTime, () => hideMarch(game, queueId));
  tellWar(game, war);
}

/** Removes armies that have been called back, and calls off a war that has lost its leader or its target. */
export function review(game: Game, war: War): void {
  const isThere = ({ owner, embattleId }: Force) => {
    if (!isPlayer(game, owner.id)) return true;
    const { state } = armyOf(game, embattleId);
    return state === FightState.GO_ATTACK || state === FightState.CITY_WAR_DONE;
  };
  const before = war.attackers.length;
  war.attackers = war.attackers.filter(isThere);
  const isLed = war.attackers.some(({ owner }) => owner.id === war.attacker.id);
  if (!isLed || war.city.owner?.id !== war.defender.id || isUnderTruce(game, war.city)) endWar(game, war);
  else if (war.attackers.length < before) tellWar(game, war);
}

function endWar(game: Game, war: War): void {
  const wars = game.state(Wars);
  wars.all = wars.all.filter((other) => other !== war);
  for (const queueId of war.marches) hideMarch(game, queueId);
  for (const { owner, embattleId } of war.attackers) {
    if (!isPlayer(game, owner.id)) continue;
    const army = armyOf(game, embattleId);
    if (army.march) turnBack(game, army, false);
    else goHome(game, army);
  }
  if (isPlayer(game, war.defender.id)) game.send(M_CITY_BATTLE_WARN_DELETE, { atkId: war.attacker.id });
  tellWar(game, war);
}
