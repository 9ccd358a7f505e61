/*
 * Passes award requests from the bus to the server, and the answers on to MapManager and the
 * reward window. Stage awards and chapter awards each have their own request and answer. The award
 * data lives in the manager, so this class holds no state besides the reference to it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapManager } from '../campaign/data/MapManager';
import {
  C_CHAPTER_AWARD_GET,
  C_DUP_STAGE_AWARD_DRAW,
  M_CHAPTER_AWARD_GET,
  M_CHAPTER_AWARD_INFO,
  M_CHAPTER_AWARD_UPDATE,
  M_DUP_STAGE_AWARD_DRAW,
  M_DUP_STAGE_AWARD_LIST,
} from './messages';

const TEXT_CLAIMED = 65002;

/** The awards for a chapter's cities, and for the number of all that have been passed. */
export class CityAwardController extends Controller {
  private readonly manager = MapManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CITY_PASS_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('map.CityPassAwardView')?.open(),
    );
    this.addEventListener(EventName.OPEN_CHAPTERAWARD_VIEW, ({ data: award }) =>
      PopPanelManager.creatPanel('map.ChapterAwardRecView', true)?.setData(award),
    );
    this.addEventListener(EventName.REQUEST_CITY_PASS_STAGE_AWARD_DRAW, ({ data: { id } }) =>
      attempt(C_DUP_STAGE_AWARD_DRAW, { id }).until(M_DUP_STAGE_AWARD_DRAW),
    );
    this.addEventListener(EventName.SEND_CHAPTERAWARD_REQ, ({ data: id }) =>
      attempt(C_CHAPTER_AWARD_GET, { id }).until(M_CHAPTER_AWARD_GET),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(M_DUP_STAGE_AWARD_LIST, this.takeTaken, this);
    // The manager processes the answer first, and what it returns is shown as the reward.
    socket.addMsgListener(M_DUP_STAGE_AWARD_DRAW, (answer) =>
      GetRewardTipsPanel.show(manager.onGetCityPassAwardHandler(answer)),
    );
    // Both messages end in the same method, so a change to it affects the two alike.
    socket.addMsgListener(M_CHAPTER_AWARD_INFO, ({ list }) => manager.updateChapterAward(list));
    socket.addMsgListener(M_CHAPTER_AWARD_UPDATE, ({ list }) => manager.updateChapterAward(list));
    socket.addMsgListener(M_CHAPTER_AWARD_GET, this.showChapterAward, this);
  }

  private takeTaken({ list }: M_DUP_STAGE_AWARD_LIST): void {
    // Copied, so that later changes to the manager's list leave the message untouched.
    this.manager.gAwardHasGotList = [...list];
    // Takes no arguments, so the list has to be stored before. The event comes last, when panels
    // can read the finished states.
    this.manager.makePassAwardListState();
    this.dispatcherEvent(EventName.UPDATE_CITY_PASS_AWARD_PANEL);
  }

  private showChapterAward({ id }: M_CHAPTER_AWARD_GET): void {
    Message.say(TEXT_CLAIMED);
    // The answer carries only the id, so the items are looked up among the manager's awards. An
    // unknown id gives an empty list instead of an error here.
    GetRewardTipsPanel.show(this.manager.getChapterAwards().find((award) => award.id === id)?.awardList ?? []);
  }
}
