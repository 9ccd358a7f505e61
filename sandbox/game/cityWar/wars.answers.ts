/*
 * Handles battles for players' cities. The player starts one as a raid or a rally, joins one of
 * his camp or calls for help; each order goes through its checks before it is paid for or an army
 * leaves. Rivals fight in the same wars: they answer calls for help and strike back some time
 * after a battle. Changes in the game lead to a review of the wars, and map tiles carry the
 * attackers, walls and truces that the client shows.
 */
import { ChannelType } from '#core/const/ChannelType';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { ParamType } from '#social/chat/messages';
import {
  C_CITY_BATTLE_HELP,
  C_CITY_BATTLE_INFO,
  C_CITY_BATTLE_JOIN,
  C_CITY_BATTLE_READY,
  M_CITY_BATTLE_WARN_LIST,
} from '#warmap/cityWar/messages';
import {
  CITYWAR_FIGHT_TYPE,
  CityWarCost,
  CityWarParameter,
  JJ_TIME_TYPE_FIVE,
  JJ_TIME_TYPE_TEN,
  RallyLength,
} from '#warmap/cityWar/warRules';
import { canPay, charge } from '../bag/items';
import { endTruce } from '../buff/buffs';
import { playerAsRival } from '../chart/ranking';
import { say, typed } from '../chat/channels';
import { useRight } from '../country/offices';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { rivalOf } from '../rivals';
import type { Tile } from '../warmap/Tile';
import { addToDetails, addToTiles, homeOf, isMine, isUnlocked, playerAsOwner, tileAt } from '../warmap/tiles';
import { armyOf } from '../warmapArmy/Armies';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';
import { marchSeconds, needReady } from '../warmapArmy/marches';
import { Cities, cityOf, isUnderTruce, storesOf, wallOf } from './cities';
import { declareWar, isGoingOn, review, rivalsNear, sendArmy, sendRival } from './course';
import { attackPlayer } from './enemies';
import { defendersIn, tellAllWars, tellWar, tellWarsOn, warningOf } from './news';
import { WarRefused } from './WarRefused';
import { afterBattle, incomingWars, Wars, warsOn } from './Wars';

declare module '../deeds' {
  interface DeedKinds {
    attackCity: "battles for other players' cities that the player has fought in";
    siegeWin: 'those of them that were won';
  }
}

interface Terms {
  /** The system parameter that holds the price. */
  readonly cost: number;
  readonly seconds: number;
}

/**
 * With 0 seconds of its own, a raid's battle time comes from the march alone.
 */
const RAID: Terms = { cost: CityWarParameter.RAID_COST, seconds: 0 };
/**
 * Keyed by the `time` of the order. A length without an entry gives undefined, which `answerReady`
 * refuses. The factor 60 is there because `seconds` is compared with marching times.
 */
const RALLIES: Readonly<Record<number, Terms | undefined>> = {
  [RallyLength.SHORT]: { cost: CityWarParameter.SHORT_RALLY_COST, seconds: 60 * JJ_TIME_TYPE_FIVE },
  [RallyLength.LONG]: { cost: CityWarParameter.LONG_RALLY_COST, seconds: 60 * JJ_TIME_TYPE_TEN },
};
/** Seconds between an army's arrival and the earliest battle. */
const FORMS_UP_IN = 3;
/**
 * Seconds between the player's call for help and the moment an ally is looked for.
 */
const ALLY_ANSWERS_AFTER = 4;
const STRIKES_BACK_AFTER = 60;
/** A rival whose wall is down takes a truce of this length. */
const TRUCE_SECONDS = 600;

type Place = Pick<C_CITY_BATTLE_INFO, 'posX' | 'posY'>;
const spotOf = ({ posX, posY }: Place) => ({ x: posX.value, y: posY.value });

/**
 * A player's city whose owner is found among the rivals. Wall, truce and stores are told for such
 * cities only.
 */
const isRivalsCity = (game: Game, tile: Tile) => tile.type === MapType.PLAYER && !!rivalOf(game, tile.owner?.id);

/**
 * Several attackers can be at war with one city at the same time, so a war is found by its place
 * and its attacker together. The id from the wire is turned into a string, because attackers' ids
 * are strings.
 */
const warOf = (game: Game, command: Place & Pick<C_CITY_BATTLE_JOIN, 'atkId'>) =>
  need(
    warsOn(game, spotOf(command)).find(({ attacker }) => attacker.id === command.atkId.toString()),
    WarRefused.OVER,
  );

/**
 * Starts a war for the player. The checks on army and city come first and the payment last, so
 * that an order refused for its target takes no tokens. The player's own truce ends once the
 * attack is certain.
 */
function answerReady(game: Game, order: C_CITY_BATTLE_READY): void {
  const [army, city] = [armyOf(game, order.formatId.value), tileAt(game, spotOf(order))];
  // A raid ignores `time`; any other type needs a rally length that is known.
  const terms = need(order.type.value === CITYWAR_FIGHT_TYPE.RAID ? RAID : RALLIES[order.time]);
  const price = [{ tid: MoneyId.ATTACK_CITY_TOKEN, count: parameter(terms.cost) }];
  needReady(game, army);
  need(city.type === MapType.PLAYER, ArmyRefused.TARGET_GONE);
  need(isUnlocked(game, city), ArmyRefused.AREA_LOCKED);
  need(city.owner?.camp !== playerAsOwner(game).camp, WarRefused.OWN_CAMP);
  need(!isUnderTruce(game, city), WarRefused.TRUCE);
  // One attacker has at most one war with a city. `warOf` relies on this, since it takes the first
  // war that matches place and attacker.
  need(!warsOn(game, city).some(({ attacker }) => attacker.id === playerAsOwner(game).id), WarRefused.AT_WAR_ALREADY);
  if (order.costType.value === CityWarCost.TOKENS) {
    need(canPay(game, price), WarRefused.NO_TOKENS);
    charge(game, price);
  } else need(useRight(game, 'free_war'), Refused.NO_RIGHT);
  endTruce(game);
  // The battle waits for the longer of the rally and the march with its reserve. With terms of 300
  // seconds, a march of 40 gives 300, while a march of 400 gives 403, so the first army is there
  // in time.
  sendArmy(
    game,
    declareWar(game, playerAsOwner(game), city, Math.max(terms.seconds, marchSeconds(game, city) + FORMS_UP_IN)),
    army,
  );
}

function answerJoin(game: Game, order: C_CITY_BATTLE_JOIN): void {
  const [war, army] = [warOf(game, order), armyOf(game, order.formatId.value)];
  needReady(game, army);
  need(war.attacker.camp === playerAsOwner(game).camp, Refused.NO_RIGHT);
  need(isUnlocked(game, war.city), ArmyRefused.AREA_LOCKED);
  // The army must arrive strictly before the battle. If the battle is 60 seconds away, a march of
  // 59 is accepted and one of 60 is refused.
  need(game.now() + marchSeconds(game, war.city) < war.battleTime, WarRefused.TOO_LATE);
  endTruce(game);
  sendArmy(game, war, army);
}

function answerHelp(game: Game, call: C_CITY_BATTLE_HELP): void {
  const war = warOf(game, call);
  // Attacker and defender have separate counts of calls. Anyone who is not the attacker gets the
  // defender's key here, but the next check turns away those who do not own the city before a
  // count is touched.
  const calls = war.attacker.id === playerAsOwner(game).id ? 'atkHelpTimes' : 'defHelpTimes';
  need(war.attacker.id === playerAsOwner(game).id || isMine(game, war.city), Refused.NO_RIGHT);
  need(war[calls] < parameter(CityWarParameter.HELP_CALLS), WarRefused.NO_MORE_CALLS);
  war[calls]++;
  const values = [war.attacker.name, war.defender.name, typed(ParamType.PLACE, war.city.x, war.city.y)];
  // The values fill the placeholders in order: attacker, defender, place. The text is the same
  // whichever side calls.
  say(game, playerAsRival(game), ChannelType.CAMP, '【求援】{0}正在攻打{1}{2}，请速来相助！', {
    values,
    isShare: true,
  });
  tellWar(game, war);
  // The war may end during the delay, so it is looked at again. Who is present is also worked out
  // only then, so that an ally who has joined in the meantime is not chosen. If no countryman is
  // left, nobody comes.
  game.at(game.now() + ALLY_ANSWERS_AFTER, () => {
    if (!isGoingOn(game, war)) return;
    const present = [...war.attackers, ...defendersIn(game, war)].map(({ owner }) => owner.id);
    const [ally] = rivalsNear(
      game,
      homeOf(game),
      ({ id, camp }) => camp === playerAsOwner(game).camp && !present.includes(id),
    );
    if (ally) sendRival(game, war, ally);
  });
}

/**
 * Lets a countryman open a rally against an enemy's city, which gives the player a war to join. It
 * does nothing if that ally already attacks the city, in keeping with the rule of one war for each
 * attacker and city.
 */
function allyRally(game: Game): void {
  const [ally] = rivalsNear(game, homeOf(game), ({ camp }) => camp === playerAsOwner(game).camp);
  const [enemy] = rivalsNear(game, homeOf(game), ({ camp }) => camp !== playerAsOwner(game).camp);
  const city = cityOf(game, enemy.id);
  if (warsOn(game, city).some(({ attacker }) => attacker.id === ally.id)) return;
  sendRival(game, declareWar(game, ally, city, 60 * JJ_TIME_TYPE_FIVE), ally);
}

export default function wars(game: Game): void {
  game.onEnter(() => {
    tellAllWars(game);
    game.send(M_CITY_BATTLE_WARN_LIST, { list: incomingWars(game).map((war) => warningOf(game, war)) });
  });
  // The plunder counts are for one day, so they go back to 0.
  game.onNewDay(() => changePlayer(game, { plunderForage: 0, plunderWood: 0, plunderIronore: 0 }));
  game.onChange(() => {
    for (const war of game.state(Wars).all) review(game, war);
  });
  // The list of attackers is part of what each tile gets, even if it is empty. Wall and truce are
  // added for rivals' cities, with 0 for a rival who has no truce on record.
  addToTiles(game, (tile) => ({
    cityWarAtkList: warsOn(game, tile).map(({ attacker, battleTime }) => ({
      atkId: attacker.id,
      atkCamp: attacker.camp,
      battleTime,
    })),
    ...(isRivalsCity(game, tile) && {
      cityDefense: wallOf(game, tile).defence,
      truceTime: game.state(Cities).truces.get(tile.owner!.id) ?? 0,
    }),
  }));
  addToDetails(game, (tile) => (isRivalsCity(game, tile) ? { collectList: storesOf(game, tile) } : undefined));

  game.on(C_CITY_BATTLE_INFO, (place) => {
    // Remembers the place that the client asked about last.
    game.state(Wars).watched = spotOf(place);
    tellWarsOn(game, spotOf(place));
  });

  game.on(C_CITY_BATTLE_READY, (command) => answerReady(game, command));
  game.on(C_CITY_BATTLE_JOIN, (command) => answerJoin(game, command));
  game.on(C_CITY_BATTLE_HELP, (command) => answerHelp(game, command));

  // Follows up battles in which a rival defended. If the defender is not a rival, there is no
  // deed, truce or revenge.
  afterBattle(game, ({ attackers, defender, city }, isWin) => {
    const enemy = rivalOf(game, defender.id);
    if (!enemy) return;
    // Stands before the check of who attacked, so a rival whose wall is down gets his truce even
    // if the player took no part.
    if (!wallOf(game, city).defence) game.state(Cities).truces.set(enemy.id, game.now() + TRUCE_SECONDS);
    if (!attackers.some(({ owner }) => owner.id === playerAsOwner(game).id)) return;
    reportDeed(game, 'attackCity');
    if (isWin) reportDeed(game, 'siegeWin');
    // The rival strikes back whether the player won or lost.
    game.at(game.now() + STRIKES_BACK_AFTER, () => attackPlayer(game, enemy));
  });

  game.onGm({ module: '地图', desc: '敌人来袭', cmd: 'rival attack', example: 'rival attack' }, () =>
    attackPlayer(game),
  );
  game.onGm({ module: '地图', desc: '盟友发起集结', cmd: 'ally rally', example: 'ally rally' }, () => allyRally(game));
}
