/*
 * Joins the card game's bus events to the socket. Requests from the views go out as commands, and
 * the server's configuration, info and update messages go to the manager, which stores them and
 * tells the views. Awards and refusals leave the manager's state alone: they open the reward
 * window or show a text.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CardGameManager } from './CardGameManager';
import * as wire from './messages';

const manager = () => CardGameManager.getInstance();

export class CardGameController extends Controller {
  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_CARD_GAME_START, () => socket.request(wire.C_AA_CARDGAME_START));
    this.addEventListener(EventName.REQUEST_CARD_GAME_ADD, () => socket.request(wire.C_AA_CARDGAME_ADD));
    this.addEventListener(EventName.REQUEST_CARD_GAME_FINISH, () => socket.request(wire.C_AA_CARDGAME_FINISH));
    // The id has to match, so the answer to another stage's draw does not settle this attempt. A
    // refusal carries no id, so one that arrives meanwhile ends it as failed.
    this.addEventListener(EventName.REQUEST_CARD_GAME_STAGE_AWARD, ({ data }) =>
      attempt(wire.C_AA_CARDGAME_STAGE_DRAW, data)
        .until(wire.M_AA_CARDGAME_STAGE_DRAW, ({ id }) => id.value === data.id)
        .unless(wire.M_AA_CARDGAME_PROTO_RET),
    );
    this.addEventListener(EventName.REQUEST_CARD_GAME_TASK_AWARD, ({ data: { taskId } }) =>
      socket.request(wire.C_AA_CARDGAME_TASK_DRAW, { id: taskId }),
    );
    this.addEventListener(EventName.OPEN_CARD_GAME_STAGE_AWARD_PANEL, ({ data: id }) =>
      PopPanelManager.creatPanel('CardGameBoxPanel')?.showPanel(id),
    );
    this.addEventListener(EventName.OPEN_CARD_GAME_LEVEL_AWARD_SHOW_PANEL, () =>
      PopPanelManager.creatPanel('CardGameLevelAwardPanel', true),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(wire.M_AA_CARDGAME_CFG, (message) => manager().onCardGameCfgHandler(message));
    socket.addMsgListener(wire.M_AA_CARDGAME_INFO, (message) => manager().onCardGameInfoHandler(message));
    socket.addMsgListener(wire.M_AA_CARDGAME_CARD_UPDATE, (message) => manager().onCardGameCardUpdateHandler(message));
    socket.addMsgListener(wire.M_AA_CARDGAME_STAGE_UPDATE, (message) =>
      manager().onCardGameStageUpdateHandler(message),
    );
    socket.addMsgListener(wire.M_AA_CARDGAME_TASK_UPDATE, (message) => manager().onCardGameTaskUpdateHandler(message));
    // This message brings its own awards; the answers to the two draws below carry only an id, so
    // their awards are looked up in the manager's configuration.
    socket.addMsgListener(wire.M_AA_CARDGAME_FINISH, ({ awardList }) => GetRewardTipsPanel.show(awardList));
    // An id without a configured stage falls back to an empty list instead of throwing.
    socket.addMsgListener(wire.M_AA_CARDGAME_STAGE_DRAW, ({ id }) =>
      GetRewardTipsPanel.show(manager().getCardGameStageCfgVoDicFromId(id.value)?.awardList ?? []),
    );
    socket.addMsgListener(wire.M_AA_CARDGAME_TASK_DRAW, ({ id }) =>
      GetRewardTipsPanel.show(manager().getTask(id.value)?.awardList ?? []),
    );
    socket.addMsgListener(wire.M_AA_CARDGAME_PROTO_RET, ({ errCode }) => Message.say(errCode));
  }
}
