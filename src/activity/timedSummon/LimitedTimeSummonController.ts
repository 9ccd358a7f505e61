/*
 * Hands the server's messages about the timed summon to LimitedTimeSummonManager, which keeps the
 * state, and shows the player what came of them. A summon's result takes two steps: the manager
 * turns the answer into a LIMITED_TIME_SHOW_HERO_AND_ITEM event, and the listener here opens the
 * result window with its data.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimeSummonManager } from './LimitedTimeSummonManager';
import {
  M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN,
  M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN,
  M_LIMITED_TIME_SUMMON_INFO,
  M_LMITED_TIME_SUMMON_HERO_RETURN,
} from './messages';

const TEXT_CHOSEN = 1000195;

/**
 * Looked up at each call, so loading the module does not yet ask for the manager.
 */
const manager = () => LimitedTimeSummonManager.getInstance();

export class LimitedTimeSummonController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.LIMITED_TIME_SHOW_HERO_AND_ITEM, ({ data }) =>
      PopPanelManager.creatPanel('limitedtimesummon.LimitedTimeSummonResultPanel')?.showHeroAndItem(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_LIMITED_TIME_SUMMON_INFO, (info) => manager().initLimitedTimeSummonInfo(info));
    socket.addMsgListener(M_LMITED_TIME_SUMMON_HERO_RETURN, (answer) => manager().limitedTimeSummonHeroReturn(answer));
    socket.addMsgListener(M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN, (answer) => {
      const rewards = manager().limitedTimeSummonGetStageReturn(answer);
      // The list is empty if the manager does not know the stage, and then no reward window opens.
      if (rewards.length) GetRewardTipsPanel.show(rewards);
    });
    socket.addMsgListener(M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN, (answer) => {
      manager().limitedTimeSummonChooseReturn(answer);
      Message.say(TEXT_CHOSEN);
    });
  }
}
