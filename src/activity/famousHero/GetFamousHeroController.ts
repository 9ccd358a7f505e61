/*
 * Ties the offer of heroes to the bus and the server: windows and cards send events, which become
 * requests here, and answers go to the manager or open a window. The manager holds the state, and
 * the controller keeps none of its own. Revealing a card leads from its event over the server's
 * answer to the result window, while taking one passes a check and a confirmation first.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { GetRewardAndHeroTipsPanel } from '#ui/reward/GetRewardAndHeroTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GetFamousHeroManager } from './GetFamousHeroManager';
import {
  C_GET_FAMOUS_HERO_DRAW,
  C_GET_FAMOUS_HERO_LOTTERY,
  M_GET_FAMOUS_HERO_DRAW,
  M_GET_FAMOUS_HERO_INFO,
  M_GET_FAMOUS_HERO_LOTTERY,
} from './messages';

const ICON = SystemIconID.GET_FAMOUS_HERO;
const TEXT_REVEAL_FIRST = 1020253;
const TEXT_TAKE = 1020254;

const { getLanguage } = LanguageUtil;

export class GetFamousHeroController extends Controller {
  private readonly famous = GetFamousHeroManager.getInstance();

  override listNotification(): void {
    const { famous, socket } = this;
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === ICON) this.openPanel();
    });
    // The icon may appear after the bubble was last worked out, so it is worked out again for the
    // new icon.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === ICON) famous.checkBubble();
    });
    this.addEventListener(EventName.OPEN_GET_FAMOUS_HERO_PANEL, this.openPanel, this);
    // Serves both a fresh reveal and a look at an open card; `showAnimation` tells them apart.
    this.addEventListener(EventName.OPEN_GET_FAMOUS_HERO_RESULT_PANEL, ({ data: { index, showAnimation } }) =>
      PopPanelManager.creatPanel('GetFamousHeroResultPanel')?.showPanel(famous.getHeroIdList(index), showAnimation),
    );
    // A plain request is enough, as the card that sends this event wraps it in an attempt that
    // waits for the answer.
    this.addEventListener(EventName.SEND_GET_FAMOUS_HERO_LOTTERY, ({ data: index }) =>
      socket.request(C_GET_FAMOUS_HERO_LOTTERY, { index }),
    );
    this.addEventListener(EventName.SEND_GET_FAMOUS_HERO_GET, ({ data }) => this.take(data));
    // Both events can change whether the cycle's condition is met, and with it the bubble.
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, famous.conditionChanged, famous);
    this.addEventListener(EventName.CITY_UPDATE, famous.conditionChanged, famous);
    this.addEventListener(EventName.GET_FAMOUS_HERO_FINISH, () => {
      PopPanelManager.closePanel('GetFamousHeroPanel');
      PopPanelManager.closePanel('GetFamousHeroResultPanel');
    });
  }

  override registerMsgHandler(): void {
    const { famous, socket } = this;
    socket.addMsgListener(M_GET_FAMOUS_HERO_INFO, famous.updateInfo, famous);
    // The answer names only the card. Its heroes are looked up in the list from the latest
    // M_GET_FAMOUS_HERO_INFO.
    socket.addMsgListener(M_GET_FAMOUS_HERO_LOTTERY, ({ result, index: { value: index } }) => {
      if (result) Message.say(result);
      else this.dispatcherEvent(EventName.OPEN_GET_FAMOUS_HERO_RESULT_PANEL, { index, showAnimation: true });
    });
    socket.addMsgListener(M_GET_FAMOUS_HERO_DRAW, ({ result, heroList, list }) => {
      const heroes = heroList.map(({ heroId, quality }) => ({ heroId, quality: quality.value }));
      if (result) Message.say(result);
      else GetRewardAndHeroTipsPanel.getInstance().show(heroes, list);
    });
  }

  override gameStartCallBack(): void {
    this.famous.checkBubble();
  }

  private openPanel(): void {
    if (mayUse(ICON) && this.famous.isOpen) PopPanelManager.creatPanel('GetFamousHeroPanel', true);
  }

  /**
   * Taking is refused until each card of the cycle is revealed. The request goes out only after
   * the player confirms.
   */
  private take(index: number): void {
    if (!this.famous.isAllLottery) {
      Message.say(TEXT_REVEAL_FIRST);
      return;
    }
    AlertII.ask(getLanguage(TEXT_TAKE), () => attempt(C_GET_FAMOUS_HERO_DRAW, { index }).until(M_GET_FAMOUS_HERO_DRAW));
  }
}
