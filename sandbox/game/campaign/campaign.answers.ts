/*
 * Answers the client's orders about the campaign: a look at a city's guards, an attack, and the
 * report that follows it. An attack passes its checks, costs power and is fought out at once, and
 * the client gets the finished fight. A win then updates the city, the yields, the bag and the
 * heroes before the deeds and the registered win rules hear of it. Its report waits in `Spoils`
 * until the client asks. Progress lives in `Campaign`, where the number of taken cities decides
 * which one is open.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { C_CITY_ATTACK, C_CITY_REPORT_GET, M_CITY_REPORT } from '#fight/modes/city/messages';
import {
  C_CITY_DATA,
  C_PASS_HERO_AWARD,
  C_PASS_HERO_INFO,
  M_CITY_DATA,
  M_CITY_PANEL,
  M_PASS_HERO_INFO,
} from '#pve/campaign/data/messages';
import { amountsIn, GUARD_PLACES, type GuardRow } from '#pve/campaign/data/rows';
import { TEXT_LOCKED } from '#pve/campaign/texts';
import type { Amount } from '../bag/Bag';
import { addItems, onUse } from '../bag/items';
import { liveFight, type Outcome } from '../battle/makeBattle';
import { fightOut, sideOfRows, sideOfTeam } from '../battle/sides';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import type { Values } from '../records';
import { need, Refused, refuse } from '../refusal';
import { Campaign, CITIES, freshCity, ROAD, tellCity, WinRules } from './Campaign';
import { addSweepPower, POWER_LIMIT, spendSweepPower, tellPowerTime } from './sweepPower';
import { trainHero } from './training';

/**
 * A first win reports both kinds, a repeated win only `cityWin`, and the GM command that passes
 * cities only `cityPass`.
 */
declare module '../deeds' {
  interface DeedKinds {
    cityWin: 'won battles of the campaign, of the city';
    cityPass: 'cities of the campaign taken for the first time, of the city';
  }
}

const GUARDS = rowsOf<GuardRow>('cityGuard');
const GIVES_POWER = 12;
/** How often a battle is fought until it ends as it has to. Some battles can't end that way. */
const MOST_TRIES = 200;
const TEXT_EMPTY_TEAM = 7210003;

class Spoils {
  report: Values<M_CITY_REPORT> | null = null;
}

/**
 * Each bound belongs to the lower rating: losses of 0.29 give 3 stars, exactly 0.3 gives 2, and
 * 0.6 or more gives 1.
 */
const starsFor = (losses: number) => (losses < 0.3 ? 3 : losses < 0.6 ? 2 : 1);

/**
 * The drop is read by position: the first amount is the main city's yield, the second the heroes'.
 * A missing one counts as 0.
 */
function yieldsOf({ furthest }: Campaign) {
  const [city, hero] = amountsIn(furthest?.show_drop2 ?? '');
  return { mainCityExpYield: city?.count ?? 0, heroExpYield: hero?.count ?? 0 };
}

const state = (game: Game) => game.state(Campaign);
const tellAll = (game: Game) => game.send(M_CITY_PANEL, { list: ROAD.map((id) => state(game).recordOf(id)) });

/**
 * Empty places are skipped, but each guard keeps his own place number, so gaps in the formation
 * survive.
 */
function guardsOf(cityId: number) {
  const row = need(GUARDS[cityId], Refused.GONE);
  return GUARD_PLACES.flatMap((place) => {
    const guard = row[`position${place}`];
    return guard ? { heroId: guard[0], level: guard[1], strength: guard[2], place } : [];
  });
}

/** The drop is paid once; a city that is fought for again only trains the heroes, and may give more stars. */
function win(game: Game, cityId: number, outcome: Outcome): void {
  // Has to be read before the city enters the map below, or every win would look like a repeated
  // one.
  const isFirst = !state(game).taken.has(cityId);
  const curStar = starsFor(outcome.attackers.losses);
  const city = state(game).taken.get(cityId) ?? freshCity(0);
  city.star = Math.max(city.star, curStar);
  state(game).taken.set(cityId, city);
  tellCity(game, cityId);
  // Read after the city has been set, since `next` follows from the number of taken cities. On a
  // first win it is the city that has just opened.
  const { next } = state(game);
  if (isFirst && next) tellCity(game, next);
  changePlayer(game, yieldsOf(state(game)));

  const awards: Amount[] = isFirst ? amountsIn(CITIES[cityId]!.show_drop) : [];
  addItems(game, awards);
  game.state(Spoils).report = {
    heroList: outcome.attackers.fighters.map(({ heroId }) => trainHero(game, heroId, 150 + 50 * CITIES[cityId]!.sort)),
    itemList: awards,
    mainCityExp: awards.find(({ tid }) => tid === MoneyId.MAINCITY_EXP)?.count ?? 0,
    bestStar: city.star,
    curStar,
  };
  reportDeed(game, 'cityWin', { of: cityId });
  if (isFirst) reportDeed(game, 'cityPass', { of: cityId });
  // The rules get the same array that the report holds as `itemList`, so whatever a rule adds to
  // `awards` shows up there too.
  for (const act of game.rules(WinRules).all) act({ cityId, isFirst, outcome, awards });
}

/**
 * Each guard forms a side of his own here, so `fight` is his strength alone and not that of the
 * whole formation.
 */
function answerCityData(game: Game, { id }: C_CITY_DATA): void {
  const heroList = guardsOf(id.value).map((guard) => {
    const { fighters, fight } = sideOfRows(game, [guard]);
    const { troops } = fighters[0];
    return { tid: guard.heroId, lv: guard.level, pos: guard.place, hp: troops, maxHp: troops, fight };
  });
  game.send(M_CITY_DATA, { id, heroList, itemlist: amountsIn(CITIES[id.value]!.show_drop) });
}

function answerCityAttack(game: Game, { id: { value: cityId }, fightId }: C_CITY_ATTACK): void {
  // Once all cities are taken, `next` is undefined and matches no id, which leaves only repeated
  // attacks.
  need(cityId === state(game).next || state(game).taken.has(cityId), TEXT_LOCKED);
  need(game.player.mainCityLv.value >= CITIES[cityId]!.citylv, Refused.LEVEL);
  const team = sideOfTeam(game, fightId.value);
  need(team.fighters.length, TEXT_EMPTY_TEAM);
  spendSweepPower(game);
  const guards = sideOfRows(game, guardsOf(cityId));
  let outcome = fightOut(game, team, guards);
  // A null `fate` accepts the first outcome. Otherwise the battle is fought again up to 200 times,
  // and then the last outcome stands, whatever it is.
  const isMeant = () => [null, outcome.isWin].includes(state(game).fate);
  for (let tries = 0; !isMeant() && tries < MOST_TRIES; tries++) outcome = fightOut(game, team, guards);
  // Cleared before the result is known, so that a request after a defeat doesn't bring back the
  // spoils of an earlier win.
  game.state(Spoils).report = null;
  game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_CITY, cityId));
  if (outcome.isWin) win(game, cityId, outcome);
}

/**
 * `count` is a total, not an increase: with 4 cities taken, 10 takes the fifth to the tenth, and 3
 * takes none. No drop is paid and no win rules run.
 */
function passCities(game: Game, count: number): void {
  const cities = ROAD.slice(state(game).taken.size, count);
  for (const id of cities) state(game).taken.set(id, freshCity(3));
  changePlayer(game, yieldsOf(state(game)));
  tellAll(game);
  for (const id of cities) reportDeed(game, 'cityPass', { of: id });
}

export default function campaign(game: Game): void {
  game.onSeed(() => Object.assign(game.player, yieldsOf(state(game)), { citySweepPower: POWER_LIMIT }));
  game.onEnter(() => {
    tellAll(game);
    tellPowerTime(game);
  });
  // The stars survive the new day, while the sweep counts go back to those of a fresh city.
  game.onNewDay(() => {
    for (const city of state(game).taken.values()) Object.assign(city, freshCity(city.star));
    tellAll(game);
  });
  onUse(game, { effect: GIVES_POWER }, ({ count }, [power]) => addSweepPower(game, count * power));

  game.on(C_CITY_DATA, (command) => answerCityData(game, command));
  game.on(C_CITY_ATTACK, (command) => answerCityAttack(game, command));
  game.on(C_CITY_REPORT_GET, () => game.send(M_CITY_REPORT, game.state(Spoils).report ?? {}));

  // This world has no monsters on the campaign's map.
  game.on(C_PASS_HERO_INFO, () => game.send(M_PASS_HERO_INFO));
  game.on(C_PASS_HERO_AWARD, () => refuse(Refused.GONE));

  game.onGm({ module: '征战', desc: '攻下前若干座城池', cmd: 'pass cities 数量', example: 'pass cities 10' }, (count) =>
    passCities(game, count),
  );
  // The new value is turned into a difference, so going from 30 to 0 adds -30. This way the
  // recovery starts and the client is told as usual.
  game.onGm({ module: '征战', desc: '设置体力', cmd: 'set sweepPower 数量', example: 'set sweepPower 0' }, (power) =>
    addSweepPower(game, power - game.player.citySweepPower),
  );
}
