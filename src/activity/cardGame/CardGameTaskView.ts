/*
 * Lists the card game's tasks over a painting that stretches with the page. The manager's records
 * go sorted into the list, and each row turns its record into a `Claim`: texts, awards, progress,
 * and what its buttons do. Claiming goes over the bus to the server, and the task's new state
 * comes back through the manager with UPDATE_CARD_GAME_TASK_LIST, which fills the list again.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { followJump } from '#guide/functionOpen/followJump';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '../operate/OperateActivityManager';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { pageList } from '../shared/pageList';
import { CardGameManager } from './CardGameManager';
import { M_AA_CARDGAME_PROTO_RET, M_AA_CARDGAME_TASK_DRAW } from './messages';
import type { CardGameTaskCfgVo } from './records';

const LIST = { top: 88, bottom: 778 };
/** `grid` lets the plain lower part of the painting grow with the page. */
const GROUND = { width: 620, height: 784, grid: { x: 1, y: 400, width: 618, height: 300 } };

class CardGameTaskItem extends ClaimRow<CardGameTaskCfgVo> {
  /**
   * A task without a jump gets no `go`, as there is nowhere to lead the player. `claim` waits for
   * the answer that carries this task's own id, so the draw of another task does not settle it.
   */
  protected describe(task: CardGameTaskCfgVo): Claim {
    const { taskId, desc, awardList, status, num, needCount, jumpId } = task;
    return {
      title: desc,
      awards: awardList,
      state: status,
      progress: [num, needCount],
      claim: () =>
        attempt(EventName.REQUEST_CARD_GAME_TASK_AWARD, { taskId })
          .until(M_AA_CARDGAME_TASK_DRAW, ({ id }) => id.value === taskId)
          .unless(M_AA_CARDGAME_PROTO_RET),
      go: jumpId > 0 ? () => this.go(task) : undefined,
    };
  }

  /**
   * Leads the player to where the task can be done. If that system has an entry and is not open
   * yet, its condition is shown and the page stays; a jump without an entry is followed like an
   * open one.
   */
  private go({ jumpId, subPage }: CardGameTaskCfgVo): void {
    const system = SystemOpenManager.getInstance().getSystempOpenConfigVoByType(jumpId);
    // Closes the whole activity panel. It is a function so that it can also be handed to
    // `followJump`.
    const leave = () => {
      const formwork = OperateActivityManager.getInstance().getFormworkByVo(OPERATE_ACTIVITY_TYPE.CARD_GAME);
      this.appDispatcher(EventName.CLOSE_OPERATE_ACTIVITY_PANEL, formwork);
    };
    if (system && !system.isOpened) {
      Message.show(system.conditionDes);
      return;
    }
    // For this jump the panel is closed first, without leaving that to `followJump`.
    if (jumpId === HandlerType.OPEN_MILITARY_UPGRADE) leave();
    // A `jumpId` of 12 with a `subPage` of 3 gives "12,3"; with a `subPage` of 0 it gives just
    // "12".
    followJump(subPage ? `${jumpId},${subPage}` : `${jumpId}`, leave);
  }
}

/** The tasks that give tallies, which pay for more hands. */
export class CardGameTaskView extends PopTabView {
  readonly gList: LumScroller;

  constructor() {
    super();
    const { width, height, grid } = GROUND;
    const ground = this.addChild(new Image());
    this.height = height;
    ground.width = width;
    ground.scale9Grid = grid;
    // Held at both top and bottom, so the painting's height follows the page's.
    ground.anchors = { left: 10, top: 0, bottom: 0 };
    ground.loadByURL(UrlManager.getCardGameBg());
    this.gList = this.addChild(pageList(CardGameTaskItem, LIST.top, LIST.bottom, height));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_CARD_GAME_TASK_LIST, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `sort` works in place, so it gets a copy; otherwise it would reorder the manager's own list.
    const tasks = [...CardGameManager.getInstance().cardGameTaskCfgVoList];
    this.gList.updateData(tasks.sort((a, b) => a.makeState() - b.makeState()));
  }
}
