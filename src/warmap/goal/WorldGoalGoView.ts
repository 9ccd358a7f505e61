/*
 * Puts an offer to move the city in front of the player and sends the move once its conditions
 * hold. `setData` has to store the offer before the window opens. A tap on the button first checks
 * the armies. An offer of the capital then asks for an item as well, and both paths end in `move`,
 * which sends the event and closes the window.
 */
import { EventName } from '#core/bus/EventName';
import { FightState } from '#core/const/FightState';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { tellShortage } from '#items/shortage/tellShortage';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { FIELD_ARMIES } from '../army/armyRules';
import { WarfareManager } from '../army/WarfareManager';
import { type AreaOffer, AreaOfferType } from './areaOffer';
import { AREA_MOVE_ITEM, MOVE_BY_GOAL } from './constants';

const { getLanguage } = LanguageUtil;
const TEXT_ARMIES_OUT = 32621;
const TEXT_ASK_ITEM = 59115;

/**
 * Empty if the item has no configuration, so the question can still be asked.
 */
const itemName = () => PropManager.getInstance().getPropConfigData(AREA_MOVE_ITEM)?.colorName ?? '';

/** Asks whether the city moves into an area that has been opened. */
export class WorldGoalGoView extends PopPanel {
  gImgTitleName: Image;
  gTxtDes: Label;
  gBtnMove: SimpleButton;
  private offer: AreaOffer | null = null;

  constructor() {
    super('skins.worldGoalGoViewSkin', Frame.DIALOG);
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.onMaskTouchHandlder);
    this.onTap(this.gBtnMove, this.go);
  }

  setData(offer: AreaOffer): void {
    this.offer = offer;
    this.gImgTitleName.source = offer.title;
    this.gTxtDes.htmlText = offer.tips;
    this.gBtnMove.label = offer.btnlab;
  }

  private go(): void {
    // All field armies must be idle. If one of them is out, the idle count is lower than the
    // length of `FIELD_ARMIES`, and the move is refused with a message.
    if (WarfareManager.getInstance().getTeamListByState(FightState.LEISURE).length < FIELD_ARMIES.length) {
      Message.say(TEXT_ARMIES_OUT);
      this.close();
    } else if (this.offer?.type !== AreaOfferType.CAPITAL) this.move();
    else AlertII.ask(getLanguage(TEXT_ASK_ITEM, itemName()), this.moveByItem, this);
  }

  private moveByItem(): void {
    // Runs after the player has agreed. Without the item the window stays open and the shortage is
    // reported, so the player can try again.
    if (BagManager.getInstance().getPropCountByTid(AREA_MOVE_ITEM) > 0) this.move();
    else tellShortage({ tid: AREA_MOVE_ITEM, count: 1 });
  }

  private move(): void {
    // `go` lets a missing offer through, since its undefined type differs from `CAPITAL`, so it is
    // stopped here.
    if (!this.offer) return;
    // The area's id from the offer names the destination. The position is sent as 0, 0 and
    // `MOVE_BY_GOAL` takes the place of an item.
    this.appDispatcher(EventName.MAP_MOVE_CITY, { posX: 0, posY: 0, propId: MOVE_BY_GOAL, areaId: this.offer.param });
    this.close();
  }
}
