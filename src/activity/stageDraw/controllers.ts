/*
 * Connects the two draw reward events to the server. A claim event from a page becomes a request,
 * and the server's config and info go to the manager. One base class does the work for both kinds.
 */
import { Controller } from '#core/bus/Controller';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { type StageDrawKind, TREASURE_SILVER, WISDOM_GOLD } from './kinds';
import { type StageDrawManager, TreasureSilverManager, WisdomGoldManager } from './StageDrawManager';

abstract class StageDrawController extends Controller {
  constructor(
    private readonly kind: StageDrawKind,
    private readonly manager: StageDrawManager,
  ) {
    super();
  }

  override listNotification(): void {
    // The event's data, the reward's id, is the content of the request as it stands.
    this.addEventListener(this.kind.claim, ({ data }) => this.socket.request(this.kind.Claim, data));
  }

  override registerMsgHandler(): void {
    const { socket, manager, kind } = this;
    socket.addMsgListener(kind.Config, manager.setConfig, manager);
    socket.addMsgListener(kind.Info, manager.setInfo, manager);
    socket.addMsgListener(kind.Claimed, ({ succ, id }) => {
      // The answer carries no rewards, so they are looked up by id. The claimed state comes with
      // the info message.
      if (!succ) GetRewardTipsPanel.show(manager.awardsOf(id.value));
    });
  }
}

export class TreasureSilverController extends StageDrawController {
  constructor() {
    super(TREASURE_SILVER, TreasureSilverManager.getInstance());
  }
}

export class WisdomGoldController extends StageDrawController {
  constructor() {
    super(WISDOM_GOLD, WisdomGoldManager.getInstance());
  }
}
