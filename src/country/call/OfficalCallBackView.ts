/*
 * Shows a call that the player can answer by moving his city to the caller's place. The window is
 * opened with only the id of the call; it asks the server for the rest and redraws when the update
 * event arrives. Until the manager holds the call with this id, the getter returns null, the terms
 * are hidden and a tap does nothing. When the player accepts, obstacleTo decides whether a message
 * is shown or the move is dispatched for others to carry out.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { BagManager } from '#items/bag/BagManager';
import { cityLevel } from '#maincity/level/cityLevel';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MoveItem } from '#warmap/moveCity/moveItems';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import type { MapVo } from '#warmap/tile/MapVo';
import { CountryController } from '../nation/CountryController';
import { CountryManager } from '../nation/CountryManager';
import { CountryParam, MOVE_BY_CALL } from '../nation/constants';
import type { M_COUNTRY_OFFICE_CALL_BACK_UPDATE } from '../nation/messages';
import { TEXT_CALL_OVER, TEXT_FULL, TEXT_LOW_LEVEL } from './texts';

const TITLE = 220;
const TEXT_COST = 1000389;
const TEXT_ITEMS = 1000390;
const TEXT_CALL = 1000391;
const TEXT_WITH_LEVEL = 1000392;
const TEXT_WAITING = 7604081;
const TEXT_NO_ITEMS = 65885;

type Call = M_COUNTRY_OFFICE_CALL_BACK_UPDATE;

/**
 * The sentence is built from the inside out: the items go into the cost, the cost into the call,
 * and the call into the text with the level.
 */
function describe({ playerName, posX: { value: x }, posY: { value: y }, needPlayerLv }: Call): string {
  const items = LanguageUtil.getLanguage(TEXT_ITEMS, param(CountryParam.CALL_ANSWER_ITEMS));
  const cost = LanguageUtil.getLanguage(TEXT_COST, items, WarfareMapManager.getInstance().getMapAreaNameByPos(x, y));
  // The name ends up in htmlText, so characters that look like markup have to be escaped, or they
  // would change the text around them.
  const caller = HtmlUtil.color(escapeMarkup(playerName), '#ffc002');
  const call = LanguageUtil.getLanguage(
    TEXT_CALL,
    cost,
    caller,
    HtmlUtil.color(StringUtil.getPosStr(x, y), ColorUtil.GREEN_STR),
  );
  return LanguageUtil.getLanguage(TEXT_WITH_LEVEL, call, HtmlUtil.color(needPlayerLv.value, ColorUtil.GREEN_STR));
}

/** The id of the text that says why the player can't answer the call; 0 if he can. */
function obstacleTo({ endTime, leftTimes, needPlayerLv }: Call): number {
  // The first obstacle found is the one reported. A call that ends exactly now counts as over.
  if (endTime <= GameManager.getInstance().clientTime) return TEXT_CALL_OVER;
  if (leftTimes.value <= 0) return TEXT_FULL;
  if (cityLevel() < needPlayerLv.value) return TEXT_LOW_LEVEL;
  const owned = BagManager.getInstance().getPropCountByTid(MoveItem.ANYWHERE);
  // Owning exactly the required number is enough. The 0 works as "no obstacle" because answer
  // tests the result for truth.
  return owned < param(CountryParam.CALL_ANSWER_ITEMS) ? TEXT_NO_ITEMS : 0;
}

/** A call from a member of the nation. The player answers it by moving his city there. */
export class OfficalCallBackView extends PopPanel {
  gGroupTerms: Group;
  gTxtDesc: Label;
  gTxtLeft: Label;
  gTxtTime: Label;
  gBtnOk: SimpleButton;
  /**
   * This is kept as text, so the getter compares it with the text of the manager's id.
   */
  private callId: string;

  constructor() {
    super('skin.officalCallBackViewSkin', Frame.DIALOG);
    this.setSize(588, 436);
    this.setSubImgTitle(TITLE);
  }

  /** Null until the server has sent this call, as the manager may still have another one. */
  private get call(): Call | null {
    const call = CountryManager.getInstance().getOfficeCallBackInfo();
    return call?.callId.toString() === this.callId ? call : null;
  }

  protected override configUI(): void {
    this.onTap(this.gBtnOk, this.answer);
  }

  override open({ campCallId }: Pick<MapVo, 'campCallId'>): void {
    // The id has to be set before refresh, which uses it to recognize the call. The first refresh
    // shows either a call that is already known or the waiting text, and the request follows in
    // both cases to get the current state.
    this.callId = campCallId;
    super.open();
    this.refresh();
    CountryController.getInstance().sendOfficeCallBackCMD(campCallId);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATA_OFFICE_CALL_BACK_INFO, this.refresh);
  }

  private refresh(): void {
    const { call } = this;
    this.gGroupTerms.visible = !!call;
    this.gTxtDesc.htmlText = call ? describe(call) : LanguageUtil.getLanguage(TEXT_WAITING);
    // The countdown is stopped before the early return. Otherwise the time of an earlier call
    // would keep running while this one is awaited.
    stopCountDown(this.gTxtTime);
    if (!call) return;
    this.gTxtLeft.text = `${call.leftTimes.value}/${call.totalTimes.value}`;
    this.gTxtLeft.textColor = call.leftTimes.value > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    countDown(this.gTxtTime, call.endTime, (seconds) => TimeUtil.getTimeStrBySeconds5(seconds));
  }

  private answer(): void {
    const { call } = this;
    if (!call) return;
    // This is checked at the tap and not while drawing, since the call can run out and the number
    // of items can change while the window is open.
    const obstacle = obstacleTo(call);
    if (obstacle) {
      Message.say(obstacle);
      return;
    }
    const [posX, posY] = [call.posX.value, call.posY.value];
    const areaId = WarfareMapManager.getInstance().getMapAreaIdByGridPos(posX, posY);
    // The move carries the id of the call in otherArg, and MOVE_BY_CALL takes the place of an
    // item's id in propId.
    const move = { otherArg: this.callId, posX, posY, propId: MOVE_BY_CALL, areaId };
    this.closeIfSent(() => this.appDispatcher(EventName.MAP_MOVE_CITY, move));
  }
}
