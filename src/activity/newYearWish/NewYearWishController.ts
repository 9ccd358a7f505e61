/*
 * Connects the wish's events, its server messages and its manager. Requests from the panels arrive
 * as events and leave as commands, while answers go to the manager, which keeps the state and
 * announces changes. The controller itself adds only what the player sees at once: a text after
 * the wish is made, and the awards he receives.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { PropBaseCmdVo } from '#items/prop/messages';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import * as wire from './messages';
import { NewYearWishManager } from './NewYearWishManager';

const TEXT_WISHED = 996167;

export class NewYearWishController extends Controller {
  private readonly wish = NewYearWishManager.getInstance();

  /** Each login creates a new `selfPlayerVo`, so the listener is added here and not in `listNotification`. */
  override gameStartCallBack(): void {
    // Reaching a stage depends on the number of knots, so each change has to work out the states
    // anew. The manager is passed along as the `this` of its method.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.CHINESE_KNOT_CHANGE, this.wish.makeState, this.wish);
  }

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_NEW_YEAR_WISH, ({ data }) =>
      socket.request(wire.C_AA_NEWYEAR_WISH_STAGE_DRAW, data),
    );
    this.addEventListener(EventName.REQUEST_WISH_SELECT_AWARD, ({ data: { id, tid, count } }) =>
      socket.request(wire.C_AA_NEWYEAR_WISH_AWARD_SELECT, { id, award: filled(PropBaseCmdVo, { tid, count }) }),
    );
    this.addEventListener(EventName.SURE_REQUEST_WISH, () =>
      socket.request(wire.C_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH),
    );
    this.addEventListener(EventName.OPEN_NEW_YEAR_WISH_SELECT_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('NewYearWishAwardSelectPanel', true)?.setData(data),
    );
  }

  override registerMsgHandler(): void {
    const { socket, wish } = this;
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_CFG, wish.onWishConfigHandler, wish);
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_INFO, wish.onWishInfoHandler, wish);
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_AWARD_SELECT, wish.onAwardSelectHandler, wish);
    // `succ` is 0 on success, so the text appears only once the server has accepted the wish;
    // other values are passed over here.
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH, ({ succ }) => {
      if (!succ) Message.say(TEXT_WISHED);
    });
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_STAGE_DRAW, ({ succ, id }) => {
      // This answer is read for its stage id only, and the awards are looked up in the manager:
      // the stage's fixed ones, or else the player's pick.
      if (!succ) GetRewardTipsPanel.show(wish.awardsOf(id.value));
    });
    socket.addMsgListener(wire.M_AA_NEWYEAR_WISH_AWARD_FIVE, ({ awardList }) => GetRewardTipsPanel.show(awardList));
  }
}
