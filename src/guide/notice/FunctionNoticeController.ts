/*
 * Connects the notices' messages, events and windows. The messages with states go straight to the
 * manager, whose events then update the entry on the main screen. A claim travels the other way,
 * from an event to a command, and its answer shows the reward and is passed on as a success event.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CityEntry } from '../task/CityEntry';
import { propsOf } from '../task/rewards';
import { FunctionNoticeEntry } from './FunctionNoticeEntry';
import { FunctionNoticeManager } from './FunctionNoticeManager';
import {
  C_FUNCTION_NOTICE_GET,
  M_FUNCTION_NOTICE_GET,
  M_FUNCTION_NOTICE_INFO,
  M_FUNCTION_NOTICE_UPDATE,
} from './messages';

export class FunctionNoticeController extends Controller {
  private readonly notices = FunctionNoticeManager.getInstance();
  private readonly entry = new CityEntry({
    make: () => new FunctionNoticeEntry(),
    aboveBottom: 474,
    // The entry is wanted until every notice is claimed. An empty table counts as all claimed, so
    // it gives no entry either.
    isWanted: () => !this.notices.isAllAwardGet(),
    refresh: (view) => {
      view.gImgDot.visible = this.notices.hasAward();
    },
  });

  override listNotification(): void {
    this.addEventListener(EventName.FUNCTION_NOTICE_INFO_INIT, this.entry.update, this.entry);
    this.addEventListener(EventName.FUNCTION_NOTICE_UPDATE, this.entry.update, this.entry);
    this.addEventListener(EventName.OPEN_FUNCTION_NOTICE_PANEL, () =>
      PopPanelManager.creatPanel('FunctionNoticePanel', true),
    );
    this.addEventListener(EventName.FUNCTION_NOTICE_GET, ({ data: id }) =>
      attempt(C_FUNCTION_NOTICE_GET, { id }).until(M_FUNCTION_NOTICE_GET),
    );
  }

  override registerMsgHandler(): void {
    const { socket, notices } = this;
    socket.addMsgListener(M_FUNCTION_NOTICE_INFO, notices.setInfo, notices);
    socket.addMsgListener(M_FUNCTION_NOTICE_UPDATE, notices.update, notices);
    socket.addMsgListener(M_FUNCTION_NOTICE_GET, this.onClaimed, this);
  }

  override clear(): void {
    this.entry.clear();
  }

  private onClaimed({ id }: M_FUNCTION_NOTICE_GET): void {
    // The answer carries just the id, so the rewards come from the notice's row. An unknown id
    // shows no reward, but the success event still goes out.
    const notice = this.notices.getVo(id.value);
    if (notice) GetRewardTipsPanel.show(propsOf(notice.rewards));
    this.dispatcherEvent(EventName.FUNCTION_NOTICE_GET_SUCCESS);
  }
}
