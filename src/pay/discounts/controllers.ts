/*
 * Connects the discount offers to the server. A shared base reads the message classes and events
 * from the manager's `offer`, so a subclass only has to name its manager. Lists go straight to the
 * manager, while updates and claimed free packs pass through here first, because they may open the
 * reward panel. The offer for new players also controls an icon at the top of the screen.
 */
import { showTopIcon } from '#activity/shared/IconDots';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { DiscountManager } from './DiscountManager';
import {
  DayDiscountManager,
  MonthlyLimitManager,
  NewPlayerDiscountManager,
  NewServerDiscountManager,
  WeeklyDiscountManager,
} from './managers';
import type { DiscountUpdateMsg, FreePackMsg } from './messages';

const ICON = SystemIconID.OVER_BALANCE_GIFT;
const GRANTED = 1;

abstract class DiscountController extends Controller {
  constructor(private readonly manager: DiscountManager) {
    super();
  }

  override listNotification(): void {
    const { free } = this.manager.offer;
    // The page sends this event when the player taps the box while the free pack is unclaimed.
    if (free) this.addEventListener(free.request, () => attempt(free.Claim).until(free.Claimed));
  }

  override registerMsgHandler(): void {
    const { manager, socket } = this;
    const { List, Update, free } = manager.offer;
    socket.addMsgListener(List, manager.updateList, manager);
    socket.addMsgListener(Update, this.onUpdate, this);
    if (free) socket.addMsgListener(free.Claimed, this.onFreePack, this);
  }

  private onUpdate({ updateVo }: DiscountUpdateMsg): void {
    const { manager } = this;
    // The held pack has to be read before `updatePack` replaces it, as its count shows whether
    // something was bought. If 1 was held and 2 arrives, the awards are shown; if 1 arrives again,
    // they aren't.
    const pack = manager.getPack(updateVo.itemId);
    if (manager.offer.showsAwards && pack && updateVo.count > pack.buyTimes) GetRewardTipsPanel.show(pack.rewardList);
    manager.updatePack(updateVo);
  }

  private onFreePack({ succ, freeAwardList }: FreePackMsg): void {
    // After a refusal the pack still counts as unclaimed, so the player can try again.
    if (succ.value !== GRANTED) return;
    GetRewardTipsPanel.show(freeAwardList);
    this.manager.freePackTaken();
  }
}

export class NewPlayerDiscountController extends DiscountController {
  constructor() {
    super(NewPlayerDiscountManager.getInstance());
  }

  override listNotification(): void {
    // Without this call, the request for the free pack would have no listener.
    super.listNotification();
    this.addEventListener(EventName.UPDATE_CAMPAIGNHALL_INFO, () =>
      showTopIcon(
        ICON,
        SystemOpenManager.getInstance().isSystempOpen(ICON) && NewPlayerDiscountManager.getInstance().isListed,
      ),
    );
  }
}

export class WeeklyDiscountController extends DiscountController {
  constructor() {
    super(WeeklyDiscountManager.getInstance());
  }
}

export class MonthlyLimitController extends DiscountController {
  constructor() {
    super(MonthlyLimitManager.getInstance());
  }
}

export class NewServerDiscountController extends DiscountController {
  constructor() {
    super(NewServerDiscountManager.getInstance());
  }
}

export class DayDiscountController extends DiscountController {
  constructor() {
    super(DayDiscountManager.getInstance());
  }
}
