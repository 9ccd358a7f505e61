/*
 * Shows the rewards of the current cycle as rows, with the number of the cycle as a tip. The
 * manager supplies the sorted list, and its update event redraws the page. A tap on a row sends a
 * bus event, either to claim the reward or to open the window of the draws.
 */
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { LumScroller } from '#ui/list/LumScroller';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { type StageDrawKind, TREASURE_SILVER, WISDOM_GOLD } from './kinds';
import {
  type StageDrawManager,
  TreasureSilverManager,
  type TreasureSilverVo,
  WisdomGoldManager,
  type WisdomGoldStageVo,
} from './StageDrawManager';

const TEXT_CYCLE = 66136;

abstract class StageDrawItem extends ClaimRow<TreasureSilverVo | WisdomGoldStageVo> {
  constructor(
    private readonly kind: StageDrawKind,
    private readonly manager: StageDrawManager,
  ) {
    super();
  }

  protected describe({ id, desc, awardList, state, totalCount, needCount }: TreasureSilverVo): Claim {
    const { kind } = this;
    // Draw counts run on through the cycles, while a row counts from the start of its own. With 33
    // draws and a previous cycle that ended at 30, a reward at 40 shows 33 - 30 of 40 - 30, that
    // is 3/10. In the first cycle nothing is taken off.
    const before = this.manager.gMaxCount;
    return {
      title: desc,
      awards: awardList,
      state,
      progress: [totalCount - before, needCount - before],
      // The controller turns this event into the request. The id is compared because the answer to
      // another row's claim is the same kind of message.
      claim: () => attempt(kind.claim, { id }).until(kind.Claimed, (answer) => answer.id.value === id),
      go: () => GameDispatcher.send(kind.go),
    };
  }
}

export class TreasureSilverItem extends StageDrawItem {
  constructor() {
    super(TREASURE_SILVER, TreasureSilverManager.getInstance());
  }
}

class WisdomGoldItem extends StageDrawItem {
  constructor() {
    super(WISDOM_GOLD, WisdomGoldManager.getInstance());
  }
}

abstract class StageDrawView extends OperateActivityBaseView {
  readonly gList: LumScroller;

  constructor(
    private readonly kind: StageDrawKind,
    private readonly manager: StageDrawManager,
    Item: new () => StageDrawItem,
  ) {
    super('operateActivityBaseView2');
    this.gList = this.addList(Item);
  }

  override active(): void {
    super.active();
    // Listens to the event of its own kind, so news of the other event does not redraw this page.
    this.listenPerFrame(this.kind.viewUpdate, this.updateView);
  }

  protected override updateView(): void {
    // The list is filtered and sorted anew at each read, so a reward claimed since the last update
    // has moved.
    const { itemList, gCurrentCycle, gTotalCycle } = this.manager;
    this.gList.updateData(itemList, true);
    // Both numbers go in as one value, such as 2/3.
    this.setTipContent(LanguageUtil.getLanguage(TEXT_CYCLE, `${gCurrentCycle}/${gTotalCycle}`));
  }
}

export class TreasureSilverView extends StageDrawView {
  constructor() {
    super(TREASURE_SILVER, TreasureSilverManager.getInstance(), TreasureSilverItem);
  }
}

export class WisdomGoldView extends StageDrawView {
  constructor() {
    super(WISDOM_GOLD, WisdomGoldManager.getInstance(), WisdomGoldItem);
  }
}
