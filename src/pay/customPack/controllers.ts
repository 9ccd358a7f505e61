/*
 * Connects each custom pack event to its window, its server messages and its manager. The shared
 * base class reads the events and message classes from the kind, so a subclass only pairs a kind
 * with a manager. Kind and manager must belong to the same event, or its data would land in the
 * other's state.
 */
import { Controller } from '#core/bus/Controller';
import { attempt } from '#core/wire/Attempt';
import { filled } from '#core/wire/values';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type CustomPackManager, GodHeroBigGiftManager, SpecialNewYearManager } from './CustomPackManager';
import { type CustomPackKind, GOD_HERO_BIG_GIFT, SPECIAL_NEW_YEAR } from './kinds';
import { CustomSelectCmd } from './messages';

abstract class CustomPackController extends Controller {
  constructor(
    private readonly kind: CustomPackKind,
    private readonly manager: CustomPackManager,
  ) {
    super();
  }

  override listNotification(): void {
    const { openPanel, panel, save, Select, Selected } = this.kind;
    // No data is set if no panel comes back. An `index` of 0 selects the first empty slot.
    this.addEventListener(openPanel, ({ data: { innerId, index } }) =>
      PopPanelManager.creatPanel(panel, true)?.setData(innerId, index),
    );
    // Slots without a pick are absent from `list`; the request waits until `Selected` answers.
    this.addEventListener(save, ({ data: { innerId, list } }) =>
      attempt(Select, { innerId, selectList: list.map((pick) => filled(CustomSelectCmd, pick)) }).until(Selected),
    );
  }

  override registerMsgHandler(): void {
    const { manager, socket } = this;
    const { Config, Info, Selected, Award } = this.kind;
    // The manager is passed as well, since its handlers use `this`.
    socket.addMsgListener(Config, manager.onCustomConfigHandler, manager);
    socket.addMsgListener(Info, manager.onCustomInfoHandler, manager);
    socket.addMsgListener(Selected, manager.onCustomSelectHandler, manager);
    socket.addMsgListener(Award, manager.onCustomAwardHandler, manager);
  }
}

export class GodHeroBigGiftController extends CustomPackController {
  constructor() {
    super(GOD_HERO_BIG_GIFT, GodHeroBigGiftManager.getInstance());
  }
}

export class SpecialNewYearController extends CustomPackController {
  constructor() {
    super(SPECIAL_NEW_YEAR, SpecialNewYearManager.getInstance());
  }
}
