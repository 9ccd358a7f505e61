/*
 * Answers the commands about the nation as a whole: its notice, its offices, its name and the
 * player's move to another nation. Rights follow from the office that the player holds at that
 * moment. Most refusals go through need, but an order for an office is answered with a state code.
 * When the nation's information is asked for, the listener at the end adds names, notice, offices
 * and log.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_ARMIES_OUT, TEXT_KING_STAYS } from '#country/change/texts';
import { APPOINTED, CountryParam, CountryType, KING, OrderState } from '#country/nation/constants';
import * as wire from '#country/nation/messages';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { homeOf, tellTiles } from '../warmap/tiles';
import { armiesOf, isHome } from '../warmapArmy/Armies';
import { campOf, type Member, Nations, nationOf, onNationInfo, playerAsMember, tellNation, writeLog } from './Nation';
import { holderRecord, OFFICES, officeOf, setHolder, tellOffices } from './offices';

/**
 * The first number is the item that a move costs, the second how many of it.
 */
const [PASSPORT, PASSPORTS] = rowsOf<{ num: number[] }>('sysParam')[CountryParam.CHANGE_PRICE]?.num ?? [];

const isKing = (game: Game) => officeOf(game) === KING;
const tellNotice = (game: Game) => game.send(wire.M_COUNTRY_NOTICE, { content: nationOf(game).notice });

const tellNames = (game: Game) =>
  game.send(wire.M_MERGE_CAMP_INFO, {
    campList: [...game.state(Nations).names].map(([campId, name]) => ({ campId, name })),
  });

/**
 * Only judges and changes nothing: DONE means that the order may be carried out. The order of the
 * checks decides which reason the client is given.
 */
function judgeOrder(game: Game, offId: number, member?: Member): number {
  if (!isKing(game) || !OFFICES[offId]) return OrderState.NO_RIGHT;
  if (!member) return OrderState.UNKNOWN;
  if (member.camp !== campOf(game)) return OrderState.FOREIGN;
  const held = officeOf(game, member.id);
  // The throne can be handed to a member who holds another office, since setHolder takes that one
  // from him. IN_OFFICE here means that the king named himself.
  if (offId === KING) return held === KING ? OrderState.IN_OFFICE : OrderState.DONE;
  // For other offices both sides must be free: the member may hold none, and the seat must be
  // empty. The king has to dismiss the old holder first.
  if (held) return OrderState.IN_OFFICE;
  return nationOf(game).holders.has(offId) ? OrderState.TAKEN : OrderState.DONE;
}

/**
 * Tells how many rivals belong to each nation. The player himself is not counted.
 */
function greet(game: Game): void {
  const countryList = Object.values(CountryType).map((countryId) => {
    return { countryId, countryNum: game.world.rivals.filter(({ camp }) => camp === countryId).length };
  });
  game.send(wire.M_COUNTRY_NUM, { countryList });
}

function answerCountryNotice(game: Game, { content }: wire.C_COUNTRY_NOTICE): void {
  // Having no office gives 0, which is refused here unless the table grants that row the notice
  // right.
  need(OFFICES[officeOf(game)]?.notice, Refused.NO_RIGHT);
  nationOf(game).notice = content;
  tellNotice(game);
  writeLog(game, '{0}修改了国家公告', game.player.name);
}

function answerOrderOfficial(game: Game, { offId: { value: offId }, playerName }: wire.C_ORDER_OFFICIAL): void {
  // The client names the member by name, so he is looked up among the player and all rivals.
  // Rivals of other nations are included so that judgeOrder can answer FOREIGN rather than
  // UNKNOWN.
  const member = [playerAsMember(game), ...game.world.rivals].find(({ name }) => name === playerName);
  const state = judgeOrder(game, offId, member);
  if (member && state === OrderState.DONE) {
    setHolder(game, offId, member);
    const words = offId === KING ? '{0}将王位禅让给了{1}' : '{0}任命{1}为{2}';
    writeLog(game, words, game.player.name, member.name, OFFICES[offId].name);
  }
  // The record is read after the change, so it shows the new holder on success and the present one
  // on refusal.
  game.send(wire.M_ORDER_OFFICIAL, { ...holderRecord(game, offId), state });
}

function answerFireOfficial(game: Game, { offId: { value: offId } }: wire.C_FIRE_OFFICIAL): void {
  need(isKing(game) && OFFICES[offId]?.type === APPOINTED, Refused.NO_RIGHT);
  // The member is taken out before setHolder empties the seat, because the log entry still needs
  // his name.
  const { member } = need(nationOf(game).holders.get(offId), Refused.GONE);
  setHolder(game, offId, null);
  writeLog(game, '{0}免去了{1}的{2}之职', game.player.name, member.name, OFFICES[offId].name);
}

/**
 * Moves the player to another nation. All conditions are checked before the charge, so a refused
 * move costs nothing.
 */
function answerChangeCamp(game: Game, { camp: { value: camp } }: wire.C_CHANGE_CAMP): void {
  need(camp !== campOf(game) && Object.values<number>(CountryType).includes(camp));
  // A king has to pass on the throne before he can leave.
  need(!isKing(game), TEXT_KING_STAYS);
  need(armiesOf(game).every(isHome), TEXT_ARMIES_OUT);
  charge(game, [{ tid: PASSPORT, count: PASSPORTS }]);
  // The office is given up while the player still belongs to the old nation; after changePlayer
  // the lookup would concern the new one. Deleting 0 does nothing for a player without an office.
  nationOf(game).holders.delete(officeOf(game));
  changePlayer(game, { camp });
  // The player's home is sent again because its tile shows whose nation it belongs to.
  tellTiles(game, homeOf(game));
  writeLog(game, '{0}前来投奔', game.player.name);
  game.send(wire.M_CHANGE_CAMP, { camp });
}

function answerChangeCampName(game: Game, { name }: wire.C_CHANGE_CAMP_NAME): void {
  need(isKing(game), Refused.NO_RIGHT);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count: parameter(CountryParam.RENAME_GOLD) }]);
  // Names are kept by nation number, so the new name replaces the old one and the whole list is
  // sent again.
  game.state(Nations).names.set(campOf(game), name);
  tellNames(game);
  writeLog(game, '{0}改国号为{1}', game.player.name, name);
}

export default function nation(game: Game): void {
  game.onEnter(() => greet(game));
  game.on(wire.C_COUNTRY_INFO, () => tellNation(game));
  // A moment after midnight, since all features must have begun their day first.
  game.onNewDay(() => game.at(game.now(), () => tellNation(game)));
  onNationInfo(game, () => {
    tellNames(game);
    tellNotice(game);
    tellOffices(game);
    game.send(wire.M_COUNTRY_LOG_LIST, { logMsgArray: nationOf(game).log });
  });

  game.on(wire.C_COUNTRY_NOTICE, (command) => answerCountryNotice(game, command));
  game.on(wire.C_ORDER_OFFICIAL, (command) => answerOrderOfficial(game, command));
  game.on(wire.C_FIRE_OFFICIAL, (command) => answerFireOfficial(game, command));
  game.on(wire.C_CHANGE_CAMP, (command) => answerChangeCamp(game, command));
  game.on(wire.C_CHANGE_CAMP_NAME, (command) => answerChangeCampName(game, command));

  game.onGm(
    { module: '国家', desc: '设置官职（1为国王，0为卸任）', cmd: 'set office 编号', example: 'set office 1' },
    (offId) => {
      // 0 passes this check because it stands for leaving the office.
      if (offId && !OFFICES[offId]) throw new Error(`there is no office ${offId}`);
      // With 0 the player's present office is emptied. With a number he takes that office, and a
      // former holder loses it.
      setHolder(game, offId || officeOf(game), offId ? playerAsMember(game) : null);
    },
  );
}
