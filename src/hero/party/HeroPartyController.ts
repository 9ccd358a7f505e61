/*
 * Connects the tavern's bus events, the server's messages and the windows. Requests for summons
 * and for the free times arrive as events and go out on the socket; the answers are stored in or
 * passed on by `HeroPartyManager`. It also tells the manager's listeners when the flag for camp
 * summons may have changed.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BagManager } from '#items/bag/BagManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroPartyManager } from './HeroPartyManager';
import { HeroSummonShowView } from './HeroSummonShowView';
import { C_WISDOM_ACTION, C_WISDOM_INFO, M_WISDOM_ACTION, M_WISDOM_INFO } from './messages';
import type { SummonResult } from './records';
import { HeroPartyPanelTab } from './summons';

export class HeroPartyController extends Controller {
  private readonly party = HeroPartyManager.getInstance();
  /**
   * Created at the first request for the effect and used again until `clear` drops it.
   */
  private summonShow: HeroSummonShowView | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HEROPARTY_PANEL, ({ data }) => this.openPanel(data));
    this.addEventListener(EventName.OPEN_HEROPARTY_RESULT_PANEL, ({ data }) => this.showResult(data));
    this.addEventListener(EventName.SEND_HEROPARTY_TIME_INFO, () => this.socket.request(C_WISDOM_INFO));
    this.addEventListener(EventName.SEND_HEROPARTY_ACTION_INFO, ({ data }) => {
      attempt(C_WISDOM_ACTION, data).until(M_WISDOM_ACTION);
    });
    this.addEventListener(EventName.SHOW_HETO_SOMMON_EFFECT, ({ data }) => {
      this.summonShow ??= new HeroSummonShowView();
      this.summonShow.show(data.type, data.count);
    });
    // The bag can change several times in a frame, and the listeners need to hear of it once.
    const flagMayChange = () => oncePerFrame(this.tellFlag, this);
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, flagMayChange);
    BagManager.getInstance().addEventListener(BagManager.UPDATE, flagMayChange, this);
  }

  override registerMsgHandler(): void {
    const { socket, party } = this;
    socket.addMsgListener(M_WISDOM_INFO, (message) => {
      party.updateTimes(message);
      // `updateTimes` has already told the manager's own listeners. This event is for those who
      // listen on the bus.
      this.dispatcherEvent(EventName.CHANGE_HEROPARTY_TIMEINFO);
    });
    socket.addMsgListener(M_WISDOM_ACTION, (message) => {
      // A page that listens for the result shows it in its own way, such as after a flight.
      // Without such a listener nobody would show it, so the panel opens here.
      if (party.hasEventListener(HeroPartyManager.UPDATE_RESULT)) party.updateResult(message);
      else this.showResult(party.resultOf(message));
    });
  }

  /**
   * The city's map also asks for the free summons, but only when it is created. A reconnection doesn't create it again.
   */
  override gameStartCallBack(): void {
    this.socket.request(C_WISDOM_INFO);
  }

  override clear(): void {
    // The view leaves the stage along with the reference, and the next request creates a new one.
    this.summonShow?.removeFromParent();
    this.summonShow = null;
  }

  closePartyPanelHandler(): void {
    PopPanelManager.closePanel('heroParty.HeroPartyPanel');
  }

  private openPanel(tab: number = HeroPartyPanelTab.PARTY_TAB): void {
    // The panel opens just if the feature may be used, whoever sent the event. No panel may come
    // back, and then nothing is shown.
    if (mayUse(SystemIconID.HERO_PARTY)) PopPanelManager.creatPanel('heroParty.HeroPartyPanel')?.showPanel(tab);
  }

  private showResult({ cusHeroArr, cusItemArr, cusSoulFromHeroArr, type, times }: SummonResult): void {
    const panel = PopPanelManager.creatPanel('heroParty.HeroPartyResultPanel');
    panel?.showHeroAndItem(cusHeroArr, cusItemArr, cusSoulFromHeroArr, type, times);
  }

  private tellFlag(): void {
    // The event carries no value, so listeners read the present state from the manager.
    this.party.dispatchEventWith(HeroPartyManager.UPDATE_FLAG);
  }
}
