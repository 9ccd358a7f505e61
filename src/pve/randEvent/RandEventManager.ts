import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { type M_RAND_EVENT_INFO, type M_RAND_EVENT_OPERATE, RAND_EVENT_TYPE } from './messages';

/** The chance meeting with a hero that the player has at present. */
export class RandEventManager extends Manager {
  /**
   * False while the answer to an event is awaited. If the player wins a hero in the event, the hero is shown only after
   * the event's own window.
   */
  showGetHero = true;
  private heroId = 0;
  private operateType: number = RAND_EVENT_TYPE.NOEVENT;

  getOperateHeroId(): number {
    return this.heroId;
  }

  getOperateType(): number {
    return this.operateType;
  }

  setOperateType(type: number): void {
    this.operateType = type;
  }

  initRandEventInfo(message: M_RAND_EVENT_INFO): void {
    this.note(message);
    GameDispatcher.send(EventName.OPEN_RAND_EVENT_PANEL);
  }

  operateRandEventReturn(message: M_RAND_EVENT_OPERATE): void {
    this.note(message);
    GameDispatcher.send(EventName.OPERATE_RAND_EVENT_RETURN, { ret: message.ret.value, awardList: message.awardList });
  }

  private note({ heroId, type }: M_RAND_EVENT_INFO): void {
    this.heroId = heroId.value;
    this.operateType = type.value;
  }
}
