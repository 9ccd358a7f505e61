/*
 * Answers the commands for expeditions, on which heroes or hero cards are sent out and from which
 * they bring a reward after a set time. The offers are kept in the player's state: `deal` fills
 * their places, `setOut` starts one and books its end, and `finish` makes it ready to be received.
 * Receiving takes the offer out of the list, and its place stays empty until the next `deal`. A
 * single changed offer is sent by `change`, the whole state by `tellAll`.
 */
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { STEPS_A_STAR } from '#hero/config/growth';
import type { AmountCell } from '#items/prop/amounts';
import {
  type Condition,
  ExpeditionCondition,
  ExpeditionParam,
  ExpeditionStatus,
  REFRESH_TOKEN,
} from '#pve/expedition/ExpeditionConst';
import * as wire from '#pve/expedition/messages';
import type { ExpeditionRow } from '#pve/expedition/records';
import { PROPS } from '../bag/Bag';
import { charge, lookUp, owned } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { type Hero, makeHero } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { HEROES } from '../hero/tables';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { pay } from '../stage/stages';

declare module '../deeds' {
  interface DeedKinds {
    expedition: 'expeditions whose rewards were received';
  }
}

const { NOT_DISPATCH, DISPATCH, CAN_RECEIVE, HAS_RECEIVED } = ExpeditionStatus;
const ROWS = rowsOf<ExpeditionRow>('expedition');
const BOXES = rowsOf<{ price: number; award: AmountCell[] }>('expeditionBox');
const OFFERS = [1, 2, 3, 4, 5, 6];
const FREE_REFRESHES = 2;
const SCORE_A_STAR = 20;

const rowOf = (configId: number) => need(ROWS[configId], Refused.GONE);
const offerOf = (id: number, configId: number) => ({
  id,
  configId,
  status: NOT_DISPATCH as number,
  startTime: 0,
  endTime: 0,
  isLock: 0,
  exPeHeroArray: [] as { heroId: number; propId: number }[],
});
type Offer = ReturnType<typeof offerOf>;

/**
 * An offer's id is its place. At first only the places 1 to 4 are filled; 5 and 6 get their offers
 * with the first `deal`.
 */
class Expeditions {
  /** The player begins with the shortest expeditions. */
  offers = OFFERS.slice(0, 4).map((id) => offerOf(id, id));
  boxId = 1;
  refreshFreeCount = FREE_REFRESHES;
  /**
   * Refreshes paid with gold since the last new day; each one makes the next dearer.
   */
  refreshGoldCount = 0;
}

function meets([kind, value]: Condition, { id, quality, star }: Hero): boolean {
  if (kind === ExpeditionCondition.QUALITY) return quality >= value;
  // `star` counts the steps between the stars too, so a value of 3 asks for 3 * `STEPS_A_STAR`.
  if (kind === ExpeditionCondition.STAR) return star >= value * STEPS_A_STAR;
  return HEROES[id]?.[kind === ExpeditionCondition.CAMP ? 'belongCamp' : 'armType'] === value;
}

const state = (game: Game) => game.state(Expeditions);
const chargeGold = (game: Game, count: number) => charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
const tellAll = (game: Game) =>
  game.send(wire.M_EXPEDITION_INIT, { ...state(game), expeditionVoArray: state(game).offers });
/**
 * The offer is changed in place, so the state and the message can't differ. It needn't be in the
 * list any more, which `answerReceive` relies on.
 */
const change = (game: Game, offer: Offer, values: Partial<Offer>) =>
  game.send(wire.M_EXPEDITION_UPDATE, { expeditionVoArray: [Object.assign(offer, values)] });

const find = (game: Game, id: number) =>
  need(
    state(game).offers.find((offer) => offer.id === id),
    Refused.GONE,
  );

/**
 * Called at the booked end and also by a speed-up. After a speed-up the booked call still comes;
 * it finds another status and does nothing.
 */
const finish = (game: Game, offer: Offer) => offer.status === DISPATCH && change(game, offer, { status: CAN_RECEIVE });

function setOut(game: Game, offer: Offer, exPeHeroArray: Offer['exPeHeroArray']): void {
  const startTime = game.now();
  change(game, offer, { status: DISPATCH, startTime, endTime: startTime + rowOf(offer.configId).time, exPeHeroArray });
  // `endTime` is read from the offer, so this must come after `change` has set it.
  game.at(offer.endTime, () => finish(game, offer));
}

function deal(game: Game): void {
  // Locked offers survive a deal, and so do those that are under way or wait to be received.
  const kept = state(game).offers.filter(({ status, isLock }) => isLock || status !== NOT_DISPATCH);
  // The higher the `color`, the rarer the row: color 1 has a weight of 5, color 5 a weight of 1.
  const draw = () => game.chance.draw(Object.keys(ROWS).map(Number), (id) => 6 - rowOf(id).color);
  // Kept offers stay in their places, and only the free ones are drawn for. Draws don't depend on
  // each other, so a row can appear twice.
  state(game).offers = OFFERS.map((id) => kept.find((offer) => offer.id === id) ?? offerOf(id, draw()));
  tellAll(game);
}

function answerDispatch(game: Game, { id, heroIdArray, heroCardTidArr }: wire.C_EXPEDITION_DISPATCH): void {
  const offer = find(game, id.value);
  const { tid, cost, groove, condition_show: conditions = [] } = rowOf(offer.configId);
  const cards = lookUp(
    game,
    heroCardTidArr.map((id) => ({ id, count: 1 })),
  );
  need(
    cards.every((card) => PROPS[card.tid]?.type === PropType.HERO_CARD),
    Refused.UNUSABLE,
  );
  // The last four digits of a card's `tid` are the hero's id: 1230045 would give 45. A card takes
  // part as a newly made hero.
  const party = [...heroIdArray.map((id) => ownHero(game, id)), ...cards.map((card) => makeHero(card.tid % 10000))];
  // An offer that waits to be received still has its party, so heroes and cards are busy until the
  // reward is fetched, not just until the time is up.
  const away = state(game).offers.flatMap(({ exPeHeroArray }) => exPeHeroArray);
  const isBusy = away.some(({ heroId, propId }) => heroIdArray.includes(heroId) || heroCardTidArr.includes(propId));
  need(offer.status === NOT_DISPATCH && !isBusy, Refused.BUSY);
  // Each condition needs one member who meets it, and the same member may meet several.
  need(party.length <= groove && conditions.every((each) => party.some((hero) => meets(each, hero))), Refused.NOT_MET);
  // Charged after all checks and before setting out, so a price that can't be paid leaves the
  // offer as it was. The cards themselves aren't used up.
  charge(game, [{ tid, count: cost }]);
  setOut(game, offer, [
    ...heroIdArray.map((heroId) => ({ heroId, propId: 0 })),
    ...heroCardTidArr.map((propId) => ({ heroId: 0, propId })),
  ]);
}

function answerSpeedUp(game: Game, { id }: wire.C_EXPEDITION_SPEED_UP): void {
  const offer = find(game, id.value);
  need(offer.status === DISPATCH, Refused.NOT_POSSIBLE);
  // A unit that has been started is paid in full: 2.5 units left cost as much as 3.
  const units = Math.ceil((offer.endTime - game.now()) / parameter(ExpeditionParam.SPEED_UP_SECONDS));
  chargeGold(game, units * parameter(ExpeditionParam.SPEED_UP_PRICE));
  finish(game, offer);
}

function answerReceive(game: Game, { id }: wire.C_EXPEDITION_RECEIVE): void {
  const offer = find(game, id.value);
  const { award = [], color } = rowOf(offer.configId);
  need(offer.status === CAN_RECEIVE, Refused.TOO_EARLY);
  // Taken out before the reward is paid, so a second command for the same offer finds nothing to
  // receive.
  state(game).offers = state(game).offers.filter((other) => other !== offer);
  pay(game, award);
  // An expedition of color 3 brings 20 * (1 + 3) = 80 points.
  changePlayer(game, { expeditionScore: game.player.expeditionScore + SCORE_A_STAR * (1 + color) });
  change(game, offer, { status: HAS_RECEIVED, exPeHeroArray: [] });
  reportDeed(game, 'expedition');
}

/**
 * Uses a free refresh first, then a token, and gold only when there is neither.
 */
function answerRefresh(game: Game): void {
  const own = state(game);
  if (own.refreshFreeCount) own.refreshFreeCount--;
  else if (owned(game, REFRESH_TOKEN)) charge(game, [{ tid: REFRESH_TOKEN, count: 1 }]);
  else {
    // The first refresh for gold costs the plain price, the second one step more, the third two.
    // The count goes up only after the charge, so a refused refresh doesn't raise the price.
    const rise = own.refreshGoldCount * parameter(ExpeditionParam.REFRESH_PRICE_STEP);
    chargeGold(game, parameter(ExpeditionParam.REFRESH_PRICE) + rise);
    own.refreshGoldCount++;
  }
  deal(game);
}

function answerOpenBox(game: Game): void {
  const own = state(game);
  const { price, award } = need(BOXES[own.boxId], Refused.GONE);
  need(game.player.expeditionScore >= price, Refused.NOT_MET);
  changePlayer(game, { expeditionScore: game.player.expeditionScore - price });
  pay(game, award);
  // The boxes go round in a circle: after the last one comes box 1 again. This needs ids without
  // gaps, since a gap would be taken for the end.
  own.boxId = BOXES[own.boxId + 1] ? own.boxId + 1 : 1;
  game.send(wire.M_EXPEDITION_BOX, { boxId: own.boxId });
}

export default function expedition(game: Game): void {
  game.on(wire.C_EXPEDITION_INIT, () => tellAll(game));
  game.onNewDay(() => {
    // Only the refreshes begin anew; offers, locks and the current box are carried over to the new
    // day.
    Object.assign(state(game), { refreshFreeCount: FREE_REFRESHES, refreshGoldCount: 0 });
    tellAll(game);
  });

  game.on(wire.C_EXPEDITION_DISPATCH, (command) => answerDispatch(game, command), {
    heroIdArray: [0],
    heroCardTidArr: [0],
  });

  game.on(wire.C_EXPEDITION_SPEED_UP, (command) => answerSpeedUp(game, command));
  game.on(wire.C_EXPEDITION_RECEIVE, (command) => answerReceive(game, command));

  game.on(wire.C_EXPEDITION_LOCK, ({ id, isLock }) => {
    const offer = find(game, id.value);
    // Only the change from unlocked to locked costs gold. Unlocking is free, but locking again
    // afterwards is paid again.
    if (isLock.value && !offer.isLock) chargeGold(game, parameter(ExpeditionParam.LOCK_PRICE));
    change(game, offer, { isLock: isLock.value });
  });

  game.on(wire.C_EXPEDITION_REFRESH, () => answerRefresh(game));
  game.on(wire.C_EXPEDITION_OPEN_BOX, () => answerOpenBox(game));

  // Goes straight to `setOut`, past the price and the conditions of `answerDispatch`. The empty
  // party keeps nobody busy.
  game.onGm(
    { module: '玩法', desc: '让一个远征任务不带武将出发', cmd: 'send expedition 序号', example: 'send expedition 1' },
    (id) => setOut(game, find(game, id), []),
  );
}
