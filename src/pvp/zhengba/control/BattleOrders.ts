/*
 * Checks the player's battle commands on the client before they are sent, and shows the results
 * that the server reports. Each command first asks the managers whether the battle allows it and
 * which army in the city can carry it out, and a request goes out only if the price can be paid
 * or, for duels and calls, a use is left. The answers are handled apart from the commands, in
 * registerMsgHandler, so a call made by another player gets its flag in the same way.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { tween } from '#engine/time/tween';
import { AlertII } from '#ui/alert/AlertII';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { isOwnId } from '../../shared/Combatant';
import { ZhengbaCityBattleManager } from '../battle/ZhengbaCityBattleManager';
import * as wire from '../data/battleMessages';
import { ContestParam } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaCityItem } from '../map/ZhengbaCityItem';

const TEXT_CALL_MADE = 1020025;
const TEXT_ASK_INSPIRE = 1020146;
const TEXT_INSPIRED = 7632500;
const FLAG = { footX: 20, footY: 104, height: 300, scale: 3, falls: 250, stays: 750, fades: 500 };

/**
 * Both arguments are ids of parameters and not values: param looks up the item and its count when
 * the check runs.
 */
const affords = (itemParam: number, priceParam: number) =>
  canPay([{ tid: param(itemParam), count: param(priceParam) }]);

/** The commands that cost something in a city's battle: a duel, a call for help, an inspiration. */
export class BattleOrders extends Controller {
  private readonly map = ZhengbaManager.getInstance();
  private readonly battles = ZhengbaCityBattleManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.SEND_ZHENGBA_BATTLE_CITY_PK, ({ data }) => this.duel(data));
    this.addEventListener(EventName.SEND_ZHENGBA_INSPIRE, ({ data }) => this.inspire(data));
    // An event with a callId is about an existing call and is ignored here; only one without it
    // makes a new call.
    this.addEventListener(EventName.OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL, ({ data }) => {
      if (data.callId === undefined) this.callForHelp(data.cityId);
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(wire.M_ZHENGBA_INSPIRE, () => Message.say(TEXT_INSPIRED));
    this.socket.addMsgListener(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP, ({ callUpList }) => {
      for (const call of callUpList) {
        // The text is for the player's own call, while the flag is tried for each call in the
        // list.
        if (isOwnId(call.playerId.toString())) Message.say(TEXT_CALL_MADE);
        this.playCallUpSuccessEffect(call);
      }
    });
  }

  private duel(cityId: number): void {
    const { map, battles } = this;
    if (!battles.checkCityIsInBattle(cityId, true)) return;
    const formationId = map.getCanPKFormationIdInCity(cityId, true);
    if (!formationId || !battles.checkThisCityCanPK(cityId, true)) return;
    // The price counts only when no duel is left: at 1 the check of the price is skipped, at 0 it
    // decides.
    if (map.getPKTimes() <= 0 && !affords(ContestParam.PK_ITEM, ContestParam.PK_PRICE)) return;
    attempt(wire.C_ZHENGBA_BATTLE_CITY_PK, { formationId }).until(wire.M_ZHENGBA_BATTLE_CITY_PK);
  }

  private callForHelp(cityId: number): void {
    if (this.battles.checkPlayerCallUpStillUsing(true)) return;
    const formationId = this.battles.getCallCallUpFormationIdInCity(cityId, true);
    if (!formationId) return;
    if (this.map.getCallTimes() <= 0 && !affords(ContestParam.CALL_ITEM, ContestParam.CALL_PRICE)) return;
    attempt(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP, { formationId }).until(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP);
  }

  private inspire(cityId: number): void {
    const { INSPIRE_ITEM, INSPIRE_PRICE, INSPIRE_ATTACK, INSPIRE_DEFENCE } = ContestParam;
    if (!this.map.checkInspire(cityId, true) || !affords(INSPIRE_ITEM, INSPIRE_PRICE)) return;
    // The army is fixed before the question appears, so send uses this one however long the player
    // takes to agree.
    const formationId = this.map.getCanInspireFormationIdInCity(cityId);
    const question = LanguageUtil.getLanguage(
      TEXT_ASK_INSPIRE,
      ...[INSPIRE_PRICE, INSPIRE_ATTACK, INSPIRE_DEFENCE].map(param),
    );
    const send = () => attempt(wire.C_ZHENGBA_INSPIRE, { formationId }).until(wire.M_ZHENGBA_INSPIRE);
    AlertII.ask(question, send, this, NoAlertType.ZHENGBA_INSPIRE);
  }

  private playCallUpSuccessEffect({ cityId, playerCamp }: wire.ZhengbaBattleCityCallUpMsgVo): void {
    const point = this.map.tables.getCityPoint(cityId);
    // A city without a map point, or whose item isn't on the stage, gets no flag, since there is
    // no place to plant it.
    if (!point || !ZhengbaCityItem.getCityByCityId(cityId)?.stage) return;
    const flag = mapLayers().sceneTroopEffectLayer.addChild(
      new Image(ZhengbaUtil.getCallUpCampFlagImg(playerCamp.value)),
    );
    // With the pivot at its foot, the flag shrinks towards the spot where it lands. It starts 300
    // pixels above the city's point at three times its size and ends with its foot on that point.
    flag.pivot.set(FLAG.footX, FLAG.footY);
    flag.position.set(point.posX, point.posY - FLAG.height);
    flag.scale.set(FLAG.scale);
    flag.alpha = 0;
    // The steps follow one another, so the flag is removed after 250 + 750 + 500 = 1500. Without
    // the last step an invisible flag would stay on the layer after each call.
    tween(flag)
      .to({ y: point.posY, scaleX: 1, scaleY: 1, alpha: 1 }, FLAG.falls)
      .wait(FLAG.stays)
      .to({ alpha: 0 }, FLAG.fades)
      .call(flag.removeFromParent, flag);
  }
}
