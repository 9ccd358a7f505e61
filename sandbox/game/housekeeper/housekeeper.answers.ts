/*
 * Lets a housekeeper build, research and recruit by himself, on a limited number of actions. Each
 * kind of work is a `Chore` with its own settings, state and counts. On a tick, `work` tries the
 * jobs from `jobsOf` in order until one begins, then takes off an action. Jobs call the same
 * functions as the player's own commands, so their refusals only mean that the next job is tried.
 */
import {
  HOUSEKEEPER_KINDS,
  HousekeeperParam,
  HousekeeperStates,
  HousekeeperType,
  Manner,
} from '#city/housekeeper/HousekeeperType';
import {
  C_AUTO_CHAMBERLAIN_BUY_TIMES,
  C_AUTO_CHAMBERLAIN_SETTING,
  C_AUTO_CHAMBERLAIN_STATES_CHANG,
  HousekeeperSettingMsgVo,
  M_AUTO_CHAMBERLAIN_BUY_TIMES,
  M_AUTO_CHAMBERLAIN_SETTING,
  M_AUTO_CHAMBERLAIN_STATES_CHANG,
  M_AUTO_CHAMBERLAIN_STATES_UPDATE,
  M_AUTO_CHAMBERLAIN_TYPE_LIST,
} from '#city/housekeeper/messages';
import { MoneyId } from '#core/money/MoneyId';
import { kindOf } from '#maincity/city/buildingIds';
import { charge, onGive } from '../bag/items';
import { campAt, nextOrder, recruit } from '../camp/soldiers';
import { upgrade } from '../city/building.answers';
import { City } from '../city/City';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refusal, Refused } from '../refusal';
import { Academy } from '../science/Academy';
import { research } from '../science/science.answers';

declare module '../deeds' {
  interface DeedKinds {
    housekeeping: 'jobs that the housekeeper has begun, of the `HousekeeperType`';
  }
}

const TEXT_NO_PROJECTS = 7302140;
const TEXT_NO_ACTIONS = 7302141;
const DAILY_ACTIONS = 5;
const DAILY_PURCHASES = 10;
/** In rewards, the housekeeper's actions are these items. */
const ORDERS = [
  [MoneyId.HOUSEKEEPER_BUILD, HousekeeperType.BUILD],
  [MoneyId.HOUSEKEEPER_RESERACH, HousekeeperType.RESEARCH],
  [MoneyId.HOUSEKEEPER_RECRUIT, HousekeeperType.RECRUIT],
];

/**
 * The chores are sent to the client as they are, so the field names, with their spelling, are part
 * of the message.
 */
class Chore {
  states: number = HousekeeperStates.PAUSED;
  remianTimes = DAILY_ACTIONS;
  remianBuyTimes = DAILY_PURCHASES;
  settingList: { id: number; manner: number }[] = [];

  constructor(readonly type: number) {}
}

export class Housekeeper {
  readonly chores = HOUSEKEEPER_KINDS.map((type) => new Chore(type));
  /** When the housekeeper last looked for work. He does so once a second. */
  lookedAt = 0;
}

/** The jobs that the housekeeper could begin, the lowest levels first. Each may refuse, as it would for the player. */
function jobsOf(game: Game, { type, settingList }: Chore): (() => void)[] {
  const ids = settingList.map(({ id }) => id);
  if (type === HousekeeperType.RESEARCH) {
    const academy = game.state(Academy);
    return ids.sort((a, b) => academy.levelOf(a) - academy.levelOf(b)).map((id) => () => research(game, id));
  }
  if (type === HousekeeperType.RECRUIT) {
    return ids.map((id) => () => {
      // A camp with an order under way refuses, so the next camp gets its turn.
      need(!campAt(game, id).orders.length);
      recruit(game, id, need(nextOrder(game, id)));
    });
  }
  // Sorted twice for two purposes: highest first to choose within a kind, then lowest first to
  // decide what is tried. If one kind has levels 9, 7 and 4, another has 6, and neither is set to
  // ALL, then 9 and 6 are chosen and 6 is tried first.
  const highestFirst = game.state(City).all.sort((a, b) => b.level - a.level);
  return settingList
    .flatMap(({ id, manner }) => {
      const ofKind = highestFirst.filter((building) => kindOf(building.id) === id);
      return manner === Manner.ALL ? ofKind : ofKind.slice(0, 1);
    })
    .sort((a, b) => a.level - b.level)
    .map(
      ({ id }) =>
        () =>
          upgrade(game, id),
    );
}

function begins(job: () => void): boolean {
  try {
    job();
    return true;
  } catch (error) {
    // Only a refusal means that the job can't begin now. Other errors are passed on, so that real
    // failures aren't hidden.
    if (error instanceof Refusal) return false;
    throw error;
  }
}

function work(game: Game, chore: Chore): void {
  // `some` stops at the first job that begins, so a chore starts at most one each time and spends
  // no action when all refuse.
  if (chore.states === HousekeeperStates.PAUSED || !jobsOf(game, chore).some(begins)) return;
  // Pausing at 0 keeps the count from going below it, since a paused chore does no work.
  if (!--chore.remianTimes) chore.states = HousekeeperStates.PAUSED;
  const { type, states, remianTimes } = chore;
  game.send(M_AUTO_CHAMBERLAIN_STATES_UPDATE, { type, states, remianTimes });
  reportDeed(game, 'housekeeping', { of: type });
}

export default function housekeeper(game: Game): void {
  const keeper = () => game.state(Housekeeper);
  const choreOf = ({ value }: { value: number }) => need(keeper().chores.find(({ type }) => type === value));
  const tell = () => game.send(M_AUTO_CHAMBERLAIN_TYPE_LIST, { list: keeper().chores });

  for (const [tid, value] of ORDERS) {
    onGive(game, { tid }, ({ count }) => {
      // Adds actions without a limit, and leaves a paused chore paused.
      choreOf({ value }).remianTimes += count;
      tell();
    });
  }

  game.onEnter(tell);
  game.onNewDay(() => {
    for (const chore of keeper().chores) {
      // Fills up to the daily number but takes nothing away: 2 becomes 5, while 12 stays 12.
      chore.remianTimes = Math.max(chore.remianTimes, DAILY_ACTIONS);
      chore.remianBuyTimes = DAILY_PURCHASES;
    }
    tell();
  });
  game.onTick(() => {
    // Skips further ticks within the same moment, which would otherwise spend more actions.
    if (keeper().lookedAt === game.now()) return;
    keeper().lookedAt = game.now();
    for (const chore of keeper().chores) work(game, chore);
  });

  game.on(C_AUTO_CHAMBERLAIN_STATES_CHANG, ({ type, states }) => {
    const chore = choreOf(type);
    // Pausing is open at any time; working needs both a setting and an action left.
    if (states.value !== HousekeeperStates.PAUSED) {
      need(chore.settingList.length, TEXT_NO_PROJECTS);
      need(chore.remianTimes, TEXT_NO_ACTIONS);
    }
    chore.states = states.value;
    game.send(M_AUTO_CHAMBERLAIN_STATES_CHANG, { type: chore.type, states: chore.states });
  });

  game.on(
    C_AUTO_CHAMBERLAIN_SETTING,
    ({ type, list }) => {
      const chore = choreOf(type);
      // Replaces the whole list. If it is emptied while the chore is working, no jobs are found
      // and no actions are spent.
      chore.settingList = list.map(({ id, manner }) => ({ id: id.value, manner: manner.value }));
      game.send(M_AUTO_CHAMBERLAIN_SETTING, { type: chore.type, list: chore.settingList });
    },
    { list: [new HousekeeperSettingMsgVo()] },
  );

  game.on(C_AUTO_CHAMBERLAIN_BUY_TIMES, ({ type, times: { value: count } }) => {
    const chore = choreOf(type);
    // The lower bound matters as much as the upper: a negative count would turn the price round
    // and add purchases.
    need(count > 0 && count <= chore.remianBuyTimes, Refused.NO_MORE_TODAY);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: count * parameter(HousekeeperParam.PRICE) }]);
    chore.remianBuyTimes -= count;
    chore.remianTimes += count * parameter(HousekeeperParam.ACTIONS);
    const { remianTimes, remianBuyTimes } = chore;
    game.send(M_AUTO_CHAMBERLAIN_BUY_TIMES, { type: chore.type, remianTimes, remianBuyTimes });
  });
}
