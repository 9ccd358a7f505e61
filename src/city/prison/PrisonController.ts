/*
 * Sends the prison's commands and passes the server's answers on. Each command is an attempt that
 * ends with a matching message. Answers about a capture or love go to the prison's window as
 * events if it is open; otherwise the outcome is told from here, after hasAgreed has dealt with a
 * refusal. Records go to PrisonManager first, and views read them there. goToPrison brings the
 * player to the window from any scene.
 */
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import { Timer } from '#core/time/Timer';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_INTERROGATE_ABANDON,
  C_INTERROGATE_BLOW,
  C_INTERROGATE_CAPTURE,
  C_INTERROGATE_HERO,
  C_INTERROGATE_LOVE,
  C_PRISON_EXILE,
  InterrogateResult,
  M_INTERROGATE_BLOW,
  M_INTERROGATE_CAPTURE,
  M_INTERROGATE_LOVE,
  M_PRISON_EXILE,
  M_PRISON_INFO,
} from './messages';
import { PrisonCatchSuccessPanel } from './PrisonCatchSuccessPanel';
import { PrisonManager } from './PrisonManager';
import { TEXT_ESCAPED } from './texts';

/** Entering the city closes all windows. The prison's window waits this many ticks, so that it stays open. */
const WAY_HOME = 3.5;

/** Whether the prison's window is open. If the player closes it before the answer, he is told the outcome without it. */
const isOpen = () => PopPanelManager.getPanel('prison.PrisonPanel')?.isPop;

export class PrisonController extends Controller {
  private readonly manager = PrisonManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_PRISON_PANEL, () => PopPanelManager.creatPanel('prison.PrisonPanel')?.open());
    this.addEventListener(EventName.OPEN_PRISON_CATCH_SUCCESS_PANEL, ({ data }) =>
      PrisonCatchSuccessPanel.getInstance().show(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The manager is passed as well, because initPrisonInfo is handed over unbound and writes to
    // its own fields.
    socket.addMsgListener(M_PRISON_INFO, manager.initPrisonInfo, manager);
    socket.addMsgListener(M_INTERROGATE_BLOW, ({ interrogateHero }) => {
      // The record is stored before the event goes out, so that whoever redraws on it finds the
      // new values in the manager.
      manager.updateInterrogation(interrogateHero);
      this.dispatcherEvent(EventName.UPDATE_INTERROGATE_PANEL);
    });
    socket.addMsgListener(M_PRISON_EXILE, ({ id }) => this.dispatcherEvent(EventName.EXPILE_INTERROGATE_RESULT, id));
    // An open window gets the answer whatever ret is, as it also tells a refusal. With it closed,
    // a refusal ends in hasAgreed's message. After a success, an id above 0 shows the new hero,
    // and 0 shows the awards.
    socket.addMsgListener(M_INTERROGATE_CAPTURE, ({ ret: { value: ret }, id, awardList }) => {
      if (isOpen()) this.dispatcherEvent(EventName.CAP_INTERROGATE_RESULT, { ret, id, awardList });
      else if (!this.hasAgreed(ret)) return;
      else if (id > 0) this.dispatcherEvent(EventName.SHOW_GET_NEW_HERO_TIPS, { id, isDefaultQuality: true });
      else GetRewardTipsPanel.show(awardList);
    });
    socket.addMsgListener(M_INTERROGATE_LOVE, ({ ret: { value: ret }, id }) => {
      // Here the hero comes from the answer's id, while the open window takes him from its own
      // room.
      if (isOpen()) this.dispatcherEvent(EventName.LOVE_INTERROGATE_RESULT, { ret, id });
      else if (this.hasAgreed(ret)) PopPanelManager.creatPanel('prison.PrisonLovePanel')?.open(id);
    });
  }

  override clear(): void {
    // Drops an entry still waiting from goToPrison, which would otherwise open the window after
    // the clearing.
    Timer.remove(this, this.enter);
  }

  interrogateHeroCMD(id: number): void {
    // M_PRISON_INFO also follows other actions, so its arrival alone proves nothing. For id 2, an
    // info whose interrogated hero has id 0 doesn't end the attempt; one with id 2 does.
    attempt(C_INTERROGATE_HERO, { id }).until(M_PRISON_INFO, ({ interrogateHero }) => interrogateHero.id === id);
  }

  /**
   * The attempt is returned, unlike those of the other commands, so that the caller can follow it.
   */
  operateInterrogateHeroCMD(): Attempt<unknown> {
    return attempt(C_INTERROGATE_BLOW).until(M_INTERROGATE_BLOW);
  }

  operateInterrogateExileCMD(id: number): void {
    attempt(C_PRISON_EXILE, { id }).until(M_PRISON_EXILE);
  }

  operateInterrogateCaptureCMD(): void {
    attempt(C_INTERROGATE_CAPTURE).until(M_INTERROGATE_CAPTURE);
  }

  operateInterrogateLoveCMD(): void {
    attempt(C_INTERROGATE_LOVE).until(M_INTERROGATE_LOVE);
  }

  operateInterrogateAbandonCMD(): void {
    // Leaving off has no answer of its own. It is done once an info arrives with nobody under
    // interrogation, which is id 0.
    attempt(C_INTERROGATE_ABANDON).until(M_PRISON_INFO, ({ interrogateHero }) => !interrogateHero.id);
  }

  /** Works in any scene; the player is led to the city first. */
  goToPrison(): void {
    if (SceneManager.getInstance().sceneId === Scene_Type.MAINCITY_MAP) {
      this.enter();
      return;
    }
    this.dispatcherEvent(EventName.SHOW_MAINCITY_MAP);
    Timer.add(WAY_HOME, 1, this, this.enter);
  }

  /** Tells the player if the prisoner has fled instead. The open window tells it in a conversation. */
  private hasAgreed(ret: number): boolean {
    const hasAgreed = ret === InterrogateResult.SUCCESS;
    // The name must be read now: the manager still holds the prisoner, because the info that
    // removes him comes after the result.
    if (!hasAgreed) Message.say(TEXT_ESCAPED, this.manager.interrogateHeroVo?.heroConfig?.colorName);
    return hasAgreed;
  }

  private enter(): void {
    // The jump registered for this type sends OPEN_PRISON_PANEL, which listNotification turns into
    // the open window.
    HandlerUtil.doHandler(HandlerType.OPEN_PRISON_PANEL);
  }
}
