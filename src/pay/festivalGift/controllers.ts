/*
 * Passes the server's messages for the two festival gift activities to their managers. Each
 * controller pairs a kind with the manager that belongs to it, so the messages of one activity
 * can't change the packs of the other.
 */
import { Controller } from '#core/bus/Controller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { FESTIVAL, type GiftKind, PREFERENTIAL } from './kinds';
import { FestivalGiftManager, type GiftManager, PreferentialGiftManager } from './managers';

abstract class GiftController extends Controller {
  constructor(
    private readonly kind: GiftKind,
    private readonly manager: GiftManager,
  ) {
    super();
  }

  override registerMsgHandler(): void {
    const { kind, manager, socket } = this;
    socket.addMsgListener(kind.Info, manager.initGiftInfo, manager);
    // The manager stores the new count and notifies the pages before the panel gets the contents
    // that it returns.
    socket.addMsgListener(kind.Bought, (news) => GetRewardTipsPanel.show(manager.buyGiftReturn(news)), this);
  }
}

export class FestivalGiftController extends GiftController {
  constructor() {
    super(FESTIVAL, FestivalGiftManager.getInstance());
  }
}

export class PreferentialGiftController extends GiftController {
  constructor() {
    super(PREFERENTIAL, PreferentialGiftManager.getInstance());
  }
}
