/*
 * Lets the player turn over the cards of a cycle and then take all heroes of one card, cycle after
 * cycle until the last. The cards are not stored: dealt works them out anew from the cycle number,
 * and only the cycle, the revealed indexes and the end flag are kept per event run. Both requests
 * go through cardAt, which refuses a wrong index or a finished event before anything changes.
 */
import {
  BY_CITY,
  C_GET_FAMOUS_HERO_DRAW,
  C_GET_FAMOUS_HERO_LOTTERY,
  type CycleCondition,
  CycleStatus,
  FamousParam,
  M_GET_FAMOUS_HERO_DRAW,
  M_GET_FAMOUS_HERO_INFO,
  M_GET_FAMOUS_HERO_LOTTERY,
} from '#activity/famousHero/messages';
import { ROSTER } from '#content/features/hero/roster';
import { rowsOf } from '#content/tables';
import { ColorType } from '#core/color/ColorType';
import { HeroSource } from '#hero/own/HeroSource';
import { Chance } from '../Chance';
import { Campaign, CITIES } from '../campaign/Campaign';
import { ownEvent } from '../events/schedule';
import type { Game } from '../Game';
import { giveHero } from '../hero/owning';
import { qualityOf } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';

const CYCLES = parameter(FamousParam.CYCLES);
const CONDITIONS = (rowsOf<{ num: unknown }>('sysParam')[FamousParam.CONDITIONS]?.num ??
  []) as readonly CycleCondition[];
/** For each cycle and each card: the quality of the best hero, and that of the other heroes. */
const { BLUE, PURPLE, ORANGE, RED, GOLDEN } = ColorType;
const LEADERS = [ORANGE, ORANGE, RED, RED, GOLDEN];
const FOLLOWERS = [PURPLE, BLUE];

/** The heroes of each card; nobody is on two cards of a cycle. */
function dealt(cycle: number): number[][] {
  // The seed depends on the cycle alone, so the cards shown and the card taken are the same on
  // each call. Changing the seed, the roster or the order of draws would deal other cards in a
  // cycle that is already running.
  const chance = new Chance(58620 + cycle);
  const left = new Set(ROSTER);
  const draw = (quality: number) => {
    const hero = chance.draw([...left].filter((its) => its.quality === quality));
    left.delete(hero);
    return hero.id;
  };
  return Array.from({ length: parameter(FamousParam.CARDS) }, () => [LEADERS[cycle - 1], ...FOLLOWERS].map(draw));
}

export default function famousHero(game: Game): void {
  const event = ownEvent(game, {
    tell: () =>
      game.send(M_GET_FAMOUS_HERO_INFO, {
        cycle: state().cycle,
        status: state().isOver ? CycleStatus.OVER : CycleStatus.RUNNING,
        cardList: dealt(state().cycle).map((heroList, at) => ({
          index: at + 1,
          showHeroId: state().revealed.has(at + 1) ? heroList[0] : 0,
          heroList,
        })),
      }),
  });
  // tell above reads this constant, so it must not run before this line has.
  const state = event.perRun(() => ({ cycle: 1, isOver: false, revealed: new Set<number>() }));
  const cardAt = (index: number) => {
    need(!state().isOver, Refused.GONE);
    return need(dealt(state().cycle)[index - 1], Refused.GONE);
  };
  const isMet = () => {
    const [kind, value] = CONDITIONS[state().cycle - 1];
    return kind === BY_CITY
      ? game.state(Campaign).taken.size >= CITIES[value]!.sort
      : game.player.mainCityLv.value >= value;
  };

  // The answer only names a card, which the client looks up in the state. So the state is sent first.
  event.on(C_GET_FAMOUS_HERO_LOTTERY, ({ index: { value: index } }) => {
    cardAt(index);
    state().revealed.add(index);
    event.tell();
    game.send(M_GET_FAMOUS_HERO_LOTTERY, { result: 0, index });
  });
  event.on(C_GET_FAMOUS_HERO_DRAW, ({ index: { value: index } }) => {
    const card = cardAt(index);
    const { cycle, revealed } = state();
    // The set ignores a card turned twice, and cardAt admits only real indexes, so its size
    // reaches the number of cards only when each one is revealed.
    if (revealed.size < parameter(FamousParam.CARDS) || !isMet()) {
      game.send(M_GET_FAMOUS_HERO_DRAW, { result: Refused.NOT_MET });
      return;
    }
    const won = card.map((heroId) => ({ heroId, cards: giveHero(game, heroId, HeroSource.SUMMON) }));
    // The next cycle starts with nothing revealed. After the last one the cycle number stays put,
    // so tell can still deal its cards.
    if (cycle < CYCLES) Object.assign(state(), { cycle: cycle + 1, revealed: new Set() });
    else state().isOver = true;
    event.tell();
    game.send(M_GET_FAMOUS_HERO_DRAW, {
      result: 0,
      heroList: won.flatMap(({ heroId, cards }) => (cards.length ? [] : { heroId, quality: qualityOf(heroId) })),
      list: won.flatMap(({ cards }) => cards),
    });
  });
}
