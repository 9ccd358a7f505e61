/*
 * Works out what a march to a map target costs, puts the needed questions to the player, and sends
 * the request that fits the target. An `Expedition` belongs to one target and one purpose. Its
 * `checkExpedition` goes through checks and dialogs as a chain of callbacks and calls `march` at
 * the end. The caller saves the army there and then calls `sendExpeditionMsg`. The purpose is
 * looked at before the target's type, both for the price and for the request.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import type { CityWarParam } from '../cityWar/CityWarManager';
import { CityWarCost } from '../cityWar/warRules';
import { WarfareMapController } from '../control/WarfareMapController';
import { FamousBossManager } from '../famousBoss/FamousBossManager';
import { FieldBossManager } from '../fieldBoss/FieldBossManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapVo } from '../tile/MapVo';
import { MapBattleTeamItemType } from './armyRules';
import { WarfareManager } from './WarfareManager';

const { getLanguage } = LanguageUtil;
const TEXT_TOO_WEAK = 59008;
const TEXT_NO_ORDERS = 3005;
const TEXT_NOT_FULL = 59096;
const TEXT_NO_BOSS_WAR = 30159;
const TEXT_TRUCE_NATION = 32320;
const TEXT_TRUCE_CITY = 32321;
const TEXT_TRUCE_POINT = 32322;
const TEXT_TRUCE_ROYAL = 32324;
const TEXT_TRUCE_OTHER = 7404009;
const TEXT_GONE = 1000557;
const ICONS = {
  seize: 'moneyIcon_json.moneyIcon_8_png',
  token: 'moneyIcon_json.moneyIcon_19_png',
  orders: 'moneyIcon_json.moneyIcon_20_png',
};

/**
 * `amount` is text because a seizure shows just an icon, with an empty amount.
 */
interface ExpeditionCost {
  readonly icon: string;
  readonly amount: string;
  readonly isAffordable: boolean;
}

const hasOrders = () => RoleManager.selfPlayerVo.curPower >= 1;

/** A march that the player has in mind: what it costs, what he is asked first, and the request that begins it. */
export class Expedition {
  /**
   * Copied when the expedition is created. The target's record can change while the window is
   * open, and the difference from this copy shows that the foe is no longer the same.
   */
  private readonly foeKey: string;

  constructor(
    readonly target: MapVo,
    /** One of `MapBattleTeamItemType`. */
    readonly purpose: number,
    private readonly cityWarParam: CityWarParam | null,
  ) {
    this.foeKey = target.foeKey;
  }

  /**
   * Null means that the button shows no price. For a city war that costs 20 of an item of which
   * the player owns 15, the amount is "20" and `isAffordable` is false.
   */
  get cost(): ExpeditionCost | null {
    const { cityWarParam: order } = this;
    if (this.purpose === MapBattleTeamItemType.SEIZE) return { icon: ICONS.seize, amount: '', isAffordable: true };
    if (this.takesOrder) return { icon: ICONS.orders, amount: '×1', isAffordable: hasOrders() };
    // Joining a war that has already been declared shows no price, and neither does the cost type
    // `OFFICE`.
    if (!this.target.isCityWarType || !order || order.isjoin || order.costType === CityWarCost.OFFICE) return null;
    return {
      icon: order.costPropsId === MoneyId.MARCHING_ORDERS ? ICONS.orders : ICONS.token,
      amount: `${order.costNum}`,
      isAffordable: MoneyUtil.getItemCountbytid(order.costPropsId) >= order.costNum,
    };
  }

  /** Goes on with `march` unless something is missing or the player says no. The truce ends only after his last yes. */
  checkExpedition(armyId: number, lacksSoldiers: boolean, march: () => void): void {
    const { target } = this;
    if (!WarfareManager.getInstance().checkCanFight(armyId)) {
      Message.say(TEXT_TOO_WEAK);
      return;
    }
    // `DEFAULT` ends here without a word. A lack of orders has already been reported by
    // `checkPlayerPowerEnough`.
    if (this.purpose === MapBattleTeamItemType.DEFAULT || !this.checkPlayerPowerEnough()) return;
    // Read once, before the dialogs open. The question and the later request to cancel the truce
    // then agree, even if the truce runs out while the player is still thinking.
    const { endsTruce } = this;
    const decide = () => {
      // Another player has beaten the monster while this one chose his army.
      if (target.foeKey !== this.foeKey && this.purpose !== MapBattleTeamItemType.SEIZE) {
        Message.say(TEXT_GONE);
        return;
      }
      // This request goes out before `march` starts, so the truce is cancelled ahead of the
      // attack.
      if (endsTruce) WarfareMapController.getInstance().sendCancelProtectTime();
      march();
    };
    // Runs after the truce question. The boss's condition comes before the question about missing
    // soldiers, so the player isn't asked about a march that can't take place.
    const doExpedition = () => {
      if (target.isFamousBossType && !FamousBossManager.getInstance().checkExpeditionCondition(target)) return;
      if (!lacksSoldiers || target.isTreasureBoxType) decide();
      else AlertII.ask(getLanguage(TEXT_NOT_FULL), decide, null, NoAlertType.EXPEDITION_SOLDIER_NOT_MAX);
    };
    if (endsTruce) AlertII.ask(getLanguage(this.truceText), doExpedition);
    else doExpedition();
  }

  /** Call this once the army has been saved: the server sends out the army that it knows. */
  sendExpeditionMsg(embattleId: number): void {
    const { target, cityWarParam: order } = this;
    const march = { embattleId, posX: target.posX, posY: target.posY };
    // These two purposes come before the target's type. Help for an ally is addressed by the
    // player's id, not by a position.
    if (this.purpose === MapBattleTeamItemType.CO_DEFENSE) {
      GameDispatcher.send(EventName.CO_DEFENSE_GO, { embattleId, playerId: target.userId });
    } else if (this.purpose === MapBattleTeamItemType.SEIZE) {
      GameDispatcher.send(EventName.MAP_START_ATTACK, { ...march, isSeizure: true });
    } else if (target.isCityWarType) {
      // Joining needs just the id of the war that is under way, while a new war also needs the
      // terms that the player has chosen.
      if (order?.isjoin) GameDispatcher.send(EventName.REQUEST_CITYWAR_JOIN, { ...march, atkId: order.atkId });
      else if (order) {
        const terms = { type: order.fightType, timeType: order.jjTimeType, constType: order.costType };
        GameDispatcher.send(EventName.REQUEST_CITYWAR_READY, { ...march, ...terms });
      }
    } else if (target.isFieldBossType) {
      // Looked up at the moment of sending, since a common attack may have ended while the player
      // chose his army.
      const attackId = FieldBossManager.getInstance().getBossWarVoByPostion(target.posX, target.posY)?.attackId;
      if (attackId) GameDispatcher.send(EventName.REQUEST_FIELD_BOSS_JOIN, { ...march, attackId });
      else Message.say(TEXT_NO_BOSS_WAR);
    } else GameDispatcher.send(EventName.MAP_START_ATTACK, march);
  }

  /** Whether the march costs marching orders. A war against a city has another price. */
  private get takesOrder(): boolean {
    // Both `cost` and `checkPlayerPowerEnough` rely on this, so the price on the button and the
    // check before the march can't disagree.
    const { purpose, target } = this;
    return (
      purpose === MapBattleTeamItemType.FIGHT &&
      !target.isCityWarType &&
      WarfareManager.getInstance().isNeedCurPower(target)
    );
  }

  /**
   * If orders are missing, this also opens the window for buying them. The march isn't resumed
   * afterwards, so the player has to tap again.
   */
  private checkPlayerPowerEnough(): boolean {
    if (!this.takesOrder || hasOrders()) return true;
    Message.say(TEXT_NO_ORDERS);
    GameDispatcher.send(EventName.OPEN_POWER_BUY_VIEW);
    return false;
  }

  /**
   * During a truce, a purpose other than `FIGHT` counts as ending it. A fight doesn't if the map
   * allows that target in a truce.
   */
  private get endsTruce(): boolean {
    const map = WarfareMapManager.getInstance();
    const isPeaceful = this.purpose === MapBattleTeamItemType.FIGHT && map.whetherCanFightWhileInTruce(this.target);
    return map.checkIsInTruce() && !isPeaceful;
  }

  /**
   * Purposes other than `FIGHT` get the general text, even if the target is a city.
   */
  private get truceText(): number {
    const { target } = this;
    if (this.purpose !== MapBattleTeamItemType.FIGHT) return TEXT_TRUCE_OTHER;
    if (target.isCountryWarType) return TEXT_TRUCE_NATION;
    if (target.isCityWarType) return TEXT_TRUCE_CITY;
    if (target.isOtherPlayerResourceType) return TEXT_TRUCE_POINT;
    return target.isRoyalBattleType ? TEXT_TRUCE_ROYAL : TEXT_TRUCE_OTHER;
  }
}
