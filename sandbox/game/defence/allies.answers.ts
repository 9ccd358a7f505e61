/*
 * Handles the commands by which players lend armies to each other's walls: sending one to an ally,
 * taking it back, calling an ally, dismissing him and looking at a helper's heroes. The helpers'
 * list of each city is the shared record: an army joins it on arrival and leaves it when it is
 * recalled, dismissed or beaten. The commands that change something run through a wrapper that
 * turns a refusal into a result code. Marches finish later, so their callbacks update the lists
 * and tell the client then, after the command has been answered.
 */
import { FightState } from '#core/const/FightState';
import * as wire from '#warmap/defence/messages';
import { MarchState } from '#warmap/tile/MapAttackVo';
import {
  Cities,
  cityOf,
  type Force,
  forceOfArmy,
  forceOfRival,
  helpersOf,
  sideOfForce,
  troopsOfForces,
} from '../cityWar/cities';
import { afterBattle, Wars } from '../cityWar/Wars';
import type { Game } from '../Game';
import { need, Refusal } from '../refusal';
import { rivalOf } from '../rivals';
import { defendersOf } from '../warmap/details';
import type { Tile } from '../warmap/Tile';
import { homeOf, playerAsOwner, tileAt } from '../warmap/tiles';
import { armiesOf, armyOf, tellArmy } from '../warmapArmy/Armies';
import { goHome, marchOn, needReady, turnBack } from '../warmapArmy/marches';
import { Allies, alliedCities, HELPING_ARMY, marchAlly, roomOn, settleAllies, tellHelpers } from './allies';

const TEXT_WALL_FULL = 7504010;
const TEXT_NO_ALLY = 7504011;
const TEXT_NOT_HELPING = 7504012;
const TEXT_HELP_COMING = 7504013;
const TEXT_NOBODY_FREE = 7504014;

/**
 * Both parts are needed, since helpers of different owners can carry the same army number.
 */
const isArmy = (playerId: string, embattleId: number) => (force: Force) =>
  force.owner.id === playerId && force.embattleId === embattleId;

const home = (game: Game) => tileAt(game, homeOf(game));
const myId = (game: Game) => playerAsOwner(game).id;

/** These commands are answered by a result code instead of the common refusal. `name` fills the text of that code. */
function withResult(game: Game, protocolId: number, act: () => void, name = ''): void {
  // Only what `act` does at once is covered. Arrival callbacks run after this has returned, and
  // changes made before a refusal aren't undone, so the checks in `act` belong before its changes.
  try {
    act();
    game.send(wire.M_CO_DEFENSE_ERROR_CODE, { protocolId });
  } catch (error) {
    // Other errors are faults of the program and not answers to the player, so they go on to the
    // caller.
    if (!(error instanceof Refusal)) throw error;
    game.send(wire.M_CO_DEFENSE_ERROR_CODE, { protocolId, errorCode: error.textId, paramList: [name] });
  }
}

/**
 * Lists only the player's armies that already stand on an ally's wall; one still marching, or
 * whose host isn't found among the rivals, is left out.
 */
function tellMine(game: Game): void {
  const list = armiesOf(game).flatMap(({ id, state, target }) => {
    const host = state === FightState.CO_DEFENSING_DONE && rivalOf(game, target?.owner?.id);
    return host ? { embattleId: id, targetId: host.id, targetName: host.name, targetHead: host.headPic } : [];
  });
  game.send(wire.M_CO_DEFENSE_MY_DATA, { list });
}

/**
 * Removes the force from the city's own list, in place. If none matches, it refuses before
 * anything has changed, so callers can move the army afterwards.
 */
function takeOff(game: Game, city: Tile, is: (force: Force) => boolean): Force {
  const helpers = helpersOf(game, city);
  const force = need(helpers.find(is), TEXT_NOT_HELPING);
  helpers.splice(helpers.indexOf(force), 1);
  return force;
}

function answerCoDefenseData(game: Game, { playerId }: wire.C_CO_DEFENSE_DATA): void {
  const city = cityOf(game, playerId.toString());
  settleAllies(game);
  // Must be set before the list is told, as `tellHelpers` stays silent about a city that isn't
  // being watched.
  game.state(Allies).watched = playerId.toString();
  tellHelpers(game, city);
}

function answerCoDefenseGo(game: Game, { embattleId, playerId }: wire.C_CO_DEFENSE_GO): void {
  const city = cityOf(game, playerId.toString());
  const go = () => {
    const army = armyOf(game, embattleId.value);
    // The allies' walls are filled before the room is counted, or a wall that should be full would
    // still look empty.
    settleAllies(game);
    need(alliedCities(game).includes(city), TEXT_NO_ALLY);
    need(roomOn(game, city) > 0, TEXT_WALL_FULL);
    needReady(game, army);
    // Marks the army as under way, by which the return command knows to turn it back instead of
    // seeking it on a wall.
    army.state = FightState.CO_DEFENSE_GO;
    marchOn(game, army, city, () => {
      // Room is counted again because a marching army holds no place. Two armies sent to a wall
      // with one place both pass the first check; the first to arrive gets it, the second goes
      // home.
      if (roomOn(game, city) <= 0) return goHome(game, army);
      army.state = FightState.CO_DEFENSING_DONE;
      helpersOf(game, city).push(forceOfArmy(game, army.id));
      tellArmy(game, army);
      tellMine(game);
      tellHelpers(game, city);
    });
  };
  withResult(game, wire.C_CO_DEFENSE_GO.CMD, go, city.owner?.name);
}

function answerCoDefenseChat(game: Game): void {
  const call = () => {
    const state = game.state(Allies);
    // An ally who already helps at home isn't called twice. The allied cities come nearest first,
    // so the nearest free one answers.
    const isFree = (city: Tile) => helpersOf(game, home(game)).every(({ owner }) => owner.id !== city.owner?.id);
    need(roomOn(game, home(game)) > 0, TEXT_WALL_FULL);
    need(!state.isComing, TEXT_HELP_COMING);
    const city = need(alliedCities(game).find(isFree), TEXT_NOBODY_FREE);
    const force = forceOfRival(game, need(rivalOf(game, city.owner?.id)), HELPING_ARMY);
    // Set only after the checks, or a refusal would block later calls for good. While it is set
    // nobody else can be called, so one free place isn't promised to two allies.
    state.isComing = true;
    marchAlly(game, city, MarchState.OUTWARD, () => {
      state.isComing = false;
      helpersOf(game, home(game)).push(force);
      tellHelpers(game, home(game));
    });
  };
  withResult(game, wire.C_CO_DEFENSE_CHAT.CMD, call, game.player.name);
}

function answerDeployDetail(game: Game, { playerId, embattleId }: wire.C_DEPLOY_DETAIL): void {
  const atWar = game.state(Wars).all.flatMap(({ attackers, defenders }) => [...attackers, ...defenders]);
  // Helpers on walls are searched before the forces now at war. A refusal here takes the common
  // way, as this command has no result code.
  const forces = [...[...game.state(Cities).helpers.values()].flat(), ...atWar];
  const force = need(forces.find(isArmy(playerId.toString(), embattleId.value)), TEXT_NOT_HELPING);
  const { heroList: heroes = [] } = defendersOf(sideOfForce(game, force));
  const heroList = heroes.map(({ place: position, leftHp: blood, totalHp: totalBlood, heroId, level, ...worth }) => ({
    position,
    blood,
    totalBlood,
    heroId,
    level,
    fight: worth.fight,
    quality: worth.quality,
  }));
  game.send(wire.M_DEPLOY_DETAIL, { heroList });
}

export default function allies(game: Game): void {
  game.onEnter(() => tellMine(game));

  game.on(wire.C_CO_DEFENSE_DATA, (command) => answerCoDefenseData(game, command));
  game.on(wire.C_CO_DEFENSE_GO, (command) => answerCoDefenseGo(game, command));

  game.on(wire.C_CO_DEFENSE_RETURN, ({ embattleId }) =>
    withResult(game, wire.C_CO_DEFENSE_RETURN.CMD, () => {
      const army = armyOf(game, embattleId.value);
      // An army still on its way is on no wall yet, so there is nothing to take off. One that has
      // arrived must leave its host's list before it goes home.
      if (army.state === FightState.CO_DEFENSE_GO) return turnBack(game, army, false);
      takeOff(game, cityOf(game, need(army.target?.owner, TEXT_NOT_HELPING).id), isArmy(myId(game), army.id));
      goHome(game, army);
      tellMine(game);
    }),
  );

  game.on(wire.C_CO_DEFENSE_FORCE_RETURN, ({ embattleId, playerId }) =>
    withResult(game, wire.C_CO_DEFENSE_FORCE_RETURN.CMD, () => {
      // The ally stops defending at once; the march home is only shown, and nothing happens at its
      // end.
      const { owner } = takeOff(game, home(game), isArmy(playerId.toString(), embattleId.value));
      marchAlly(game, cityOf(game, owner.id), MarchState.HOMEWARD);
    }),
  );

  game.on(wire.C_CO_DEFENSE_CHAT, () => answerCoDefenseChat(game));
  game.on(wire.C_DEPLOY_DETAIL, (command) => answerDeployDetail(game, command));

  afterBattle(game, ({ city }) => {
    // `filter` makes a copy, which matters because `takeOff` shortens the real list during the
    // loop. A force that has no `side` yet is kept without counting its troops.
    const beaten = helpersOf(game, city).filter((force) => force.side && !troopsOfForces(game, [force]));
    for (const force of beaten) takeOff(game, city, (other) => other === force);
    tellHelpers(game, city);
  });
}
