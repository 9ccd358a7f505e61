/*
 * Carries out the buttons of the tile menu. The menu's caller looks up a function in OPERATIONS by
 * button and passes it the tile and its details; most functions then send an event that opens
 * another window. Where an army is to march, the tile is first stored as the target in
 * WarfareManager, because the formation window takes it from there. Scouting and attacks on
 * players' cities put a question in between, and go on only when the player confirms it.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { NoAlertType } from '#core/const/NoAlertType';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RebuildType } from '#country/city/cityRecords';
import { mayUse } from '#guide/functionOpen/mayUse';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { MapBattleTeamItemType } from '../army/armyRules';
import { WarfareController } from '../army/WarfareController';
import { WarfareManager } from '../army/WarfareManager';
import { tileQuestions } from '../label/questions';
import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapVo } from '../tile/MapVo';
import { OperationType as Op } from './OperationType';

const TEXT_NO_POWER = 3005;
const TEXT_ASK_INVESTIGATE = 32402;
const TEXT_ASK_ATTACK = 59061;

/**
 * The target is shared state that outlasts the tap: it stays until something else sets it, even if
 * the player closes the window that follows.
 */
function aimAt(tile: MapVo): void {
  WarfareManager.getInstance().targetMapVo = tile;
}

/**
 * The event has no data, so the target must be set before it is sent.
 */
function sendArmy(tile: MapVo): void {
  aimAt(tile);
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL);
}

/**
 * Asks before it scouts. Without enough money it stops before the question. The price is only
 * checked and shown here, and the command carries just the position.
 */
function onBtnInvestigateClicked({ posX, posY }: MapVo): void {
  const type = param(SystemItemType.INVESTIGATE_MONEY_TYPE);
  const count = param(SystemItemType.INVESTIGATE_MONEY_NUMBER);
  if (!MoneyUtil.judgeMeetMoneyCount(type, count)) return;
  // An unknown currency gives an empty name, so the question still appears.
  const currency = PropManager.getInstance().props.get(MoneyUtil.changeTypeToId(type))?.name ?? '';
  AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_INVESTIGATE, count, currency), () =>
    WarfareController.getInstance().sendInvestigateCMDHandler(posX, posY),
  );
}

/** Returns whether the player was asked to confirm the attack on this city. */
function checkPlayerPowerEnough(city: MapVo): boolean {
  // At least 1 power is needed: 0 is refused, 1 goes on to the question. Nothing is deducted here.
  if (RoleManager.getInstance().selfPlayerVo.curPower < 1) {
    Message.say(TEXT_NO_POWER);
    return false;
  }
  // The window for choosing the kind of war stores the target itself. If the target was set here and the player closed
  // that window, the next formation window would still use it.
  const chooseWar = () => GameDispatcher.send(EventName.OPEN_CITY_WAR_SELECT_VIEW, city);
  AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_ATTACK), chooseWar, null, NoAlertType.MAP_ATTACK_PLAYER_CITY);
  return true;
}

/**
 * Chooses the window by the kind of tile; the first match wins, and whatever matches none gets the
 * general point details. The city window takes the details wrapped in an object, the others take
 * them directly.
 */
function checkInfo(tile: MapVo, details: MapCheckVo): void {
  if (tile.isCityWarType) GameDispatcher.send(EventName.OPEN_MAP_PLAYER_INFO_PANEL, details);
  else if (tile.isCountryWarType) GameDispatcher.send(EventName.OPEN_CITY_DETAIL_PANEL, { vo: details });
  else if (tile.isVillageType) GameDispatcher.send(EventName.OPEN_MAP_VILLAGE_DETAIL_PANEL, details);
  else if (tile.isPointResourceType) GameDispatcher.send(EventName.OPEN_MAP_OUTPUT_PANEL, details);
  else GameDispatcher.send(EventName.OPEN_MAP_POINT_DETAILS_PANEL, details);
}

/**
 * The menu offers the war buttons without looking at these two conditions, so they are checked
 * here, at the tap.
 */
function openCountryWar(city: MapVo): void {
  if (mayUse(SystemIconID.MAIN_COUNTRY) && tileQuestions.isLevelEngoughToJoinCountryWar()) {
    GameDispatcher.send(EventName.OPEN_MAP_COUNTRY_WAR, city);
  }
}

/**
 * Both the introduction and the attack of a famous boss lead to this one window.
 */
const openFamousBoss = (tile: MapVo, details: MapCheckVo) =>
  GameDispatcher.send(EventName.OPEN_FAMOUS_BOSS_DETAIL_PANEL, { tile, details });

/** The function for each button of the menu. */
export const OPERATIONS: Readonly<Record<Op, (tile: MapVo, details: MapCheckVo) => void>> = {
  // This panel expects x and y, while the panels for RUN_FOR and LEVY take posX and posY.
  [Op.MOVING_CITY]: ({ posX: x, posY: y }) => GameDispatcher.send(EventName.OPEN_MOVE_POINT_PANEL, { x, y }),
  // Uses the same formation window as an attack. The type in the event is what marks the march as
  // a seizure.
  [Op.SEIZE](tile) {
    aimAt(tile);
    GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL, { type: MapBattleTeamItemType.SEIZE });
  },
  [Op.CHECK_INFO]: checkInfo,
  [Op.GOTO_PLACE]: sendArmy,
  // This and the next two need no tile, since the menu offers them on the player's own city alone.
  [Op.MAIN_CITY_BUFF]: () => GameDispatcher.send(EventName.OPEN_MAIN_CITY_BUFF_PANEL),
  [Op.COUNTRY_CALL]: () => GameDispatcher.send(EventName.OPEN_COUNTRY_CALL_PANEL),
  [Op.ENTER]: () => GameDispatcher.send(EventName.SHOW_MAINCITY_MAP),
  // The panel gets the city's owner from the event, and the tile by way of the shared target.
  [Op.CO_DEFENSE](city) {
    aimAt(city);
    GameDispatcher.send(EventName.OPEN_CO_DEFENSE_ARMY_PANEL, city.userId);
  },
  [Op.INVESTIGATE]: onBtnInvestigateClicked,
  // A player's city goes through the power check and the question; a village, for example, goes
  // straight to the formation window. The boolean that the check returns is not used here.
  [Op.ATTACK]: (tile) => (tile.isCityWarType ? checkPlayerPowerEnough(tile) : sendArmy(tile)),
  // A famous boss needs both the tile and the details, a field boss just the tile, and other tiles
  // just the details.
  [Op.INTRODUCE](tile, details) {
    if (tile.isFamousBossType) openFamousBoss(tile, details);
    else if (tile.isFieldBossType) GameDispatcher.send(EventName.OPEN_MAP_MONSTER_PANEL, tile);
    else GameDispatcher.send(EventName.OPEN_MAP_POINT_DETAILS_PANEL, details);
  },
  [Op.COUNTRY_WAR_JOIN]: openCountryWar,
  [Op.COUNTRY_WAR_LAUNCH]: openCountryWar,
  [Op.RUN_FOR]: ({ posX, posY }) =>
    GameDispatcher.send(EventName.OPEN_RUN_FOR_PANEL, { posX, posY, type: RebuildType.RUN_FOR }),
  [Op.LEVY]: ({ posX, posY }) => GameDispatcher.send(EventName.OPEN_LEVY_PANEL, { posX, posY }),
  [Op.ATTACK_FAMOUS_BOSS]: openFamousBoss,
};
