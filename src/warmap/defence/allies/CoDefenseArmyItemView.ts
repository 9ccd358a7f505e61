/*
 * Shows one allied army in the list of a city's defenders and sends the player's orders about it.
 * The list fills a row again and again with `setData`, so each call has to set everything that an
 * earlier army may have changed.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';
import type { CoDefenseArmyVo } from '../CoDefenseVo';
import { showDefender } from './showDefender';

const GONE_ALPHA = 0.5;
const NAME = { size: 24, room: 196 };

/** An army that helps to hold another player's city. */
export class CoDefenseArmyItemView extends BaseContainer {
  gHeadPlace: Group;
  gHead: HeadGrid;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtSoldiers: Label;
  gTxtFight: Label;
  gBtnInfo: SimpleButton;
  gBtnReturn: SimpleButton;
  gBtnForceReturn: SimpleButton;
  /**
   * The buttons read this field when they are tapped. So they act on the army that the row shows
   * now, not on the first one.
   */
  private army: { embattleId: number; playerId: string };

  constructor() {
    super('skins.coDefenseArmyItem');
  }

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
    this.onTap(this.gBtnInfo, () => this.appDispatcher(EventName.GET_DEPLOY_DETAIL, this.army));
    this.onTap(this.gBtnReturn, () => this.appDispatcher(EventName.CO_DEFENSE_RETURN, this.army.embattleId));
    this.onTap(this.gBtnForceReturn, () => this.appDispatcher(EventName.CO_DEFENSE_FORCE_RETURN, this.army));
  }

  /** The row of an army that has left stays, without buttons. */
  setData(army: CoDefenseArmyVo, ownerId: string, isThere: boolean): void {
    const { userId } = RoleManager.selfPlayerVo;
    this.army = { embattleId: army.embattleId, playerId: army.playerId };
    showDefender(this, army);
    // The row may have held a longer name, so the size starts from 24 again before it is reduced
    // step by step until the name fits.
    this.gTxtName.size = NAME.size;
    while (this.gTxtName.textWidth > NAME.room) this.gTxtName.size--;
    this.gTxtSoldiers.text = `${army.soldier}`;
    this.gTxtFight.text = `${army.fight}`;
    this.alpha = isThere ? 1 : GONE_ALPHA;
    this.gBtnInfo.visible = isThere;
    // The city's owner can send any army away, while another player can only call back his own. So
    // at most one of the two buttons is shown.
    this.gBtnForceReturn.visible = isThere && userId === ownerId;
    this.gBtnReturn.visible = isThere && userId !== ownerId && userId === army.playerId;
  }
}
