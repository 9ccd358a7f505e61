/*
 * Connects the forge's events, its server messages and its state. Events from the rest of the game
 * open a window or become a request, and the replies come back through the socket listeners. Those
 * replies update the treasure records, tell the windows by event, or show the player what he got.
 * Changes of the bag, of money or of a treasure job lead to a new check of the forge's red dot.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import { CompoundManager } from './CompoundManager';
import {
  C_COMPOUND,
  C_STONE_ONEKEY_EXCHANGE,
  C_TREASURE_COMPOUND,
  C_TREASURE_COMPOUND_GET,
  C_TREASURE_COMPOUND_MATERIAL_EXCHANGE,
  C_TREASURE_COMPOUND_SPEED,
  M_COMPOUND,
  M_STONE_ONEKEY_EXCHANGE,
  M_TREASURE_COMPOUND,
  M_TREASURE_COMPOUND_GET,
  M_TREASURE_COMPOUND_MATERIAL_EXCHANGE,
  M_TREASURE_COMPOUND_SPEED,
} from './messages';
import { ExchangeType } from './recipes';
import { TEXT_NO_JEWELS } from './texts';

const TEXT_MERGED = 33175;
const TEXT_BROKEN = 33176;
const SPEED_UP_PANEL = 'compound.TreasureCompoundSpeedUpPanel';

/** Opens the forge's windows, and sends their requests. */
export class CompoundController extends Controller {
  private readonly forge = CompoundManager.getInstance();

  override listNotification(): void {
    this.listenToWindows();
    this.addEventListener(EventName.REQUEST_COMPOUND, ({ data: tid }) =>
      attempt(C_COMPOUND, { tid }).until(M_COMPOUND),
    );
    this.addEventListener(EventName.REQUEST_JEWEL_ONE_KEY_COMPOUND, ({ data: compositeType }) =>
      attempt(C_STONE_ONEKEY_EXCHANGE, { compositeType }).until(M_STONE_ONEKEY_EXCHANGE),
    );
    // The reply comes to `onRecord`, which stores the new job and starts its countdown.
    this.addEventListener(EventName.REQUEST_TREASURE_COMPOUNDING, ({ data }) =>
      this.socket.request(C_TREASURE_COMPOUND, data),
    );
    this.addEventListener(EventName.REQUSET_TREASURE_COMPOUND_SPEED_UP, ({ data }) =>
      this.socket.request(C_TREASURE_COMPOUND_SPEED, data),
    );
    this.addEventListener(EventName.REQUSET_TREASURE_COMPOUND_MATERIAL_EXCHANGE, ({ data }) =>
      attempt(C_TREASURE_COMPOUND_MATERIAL_EXCHANGE, data).until(M_TREASURE_COMPOUND_MATERIAL_EXCHANGE),
    );
    this.addEventListener(EventName.GET_TREASURE_COMPOUNDING, ({ data: tid }) =>
      attempt(C_TREASURE_COMPOUND_GET, { tid }).until(M_TREASURE_COMPOUND_GET),
    );
    // Sent when records arrive and again when a countdown ends. A treasure in the making rules out
    // beginning another, so the red dot can change with it.
    this.addEventListener(EventName.TREASURE_COMPOUNDING_UPDATE, this.onMeansChange, this);
    BagManager.getInstance().addEventListener(BagManager.UPDATE, this.onBagChange, this);
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(M_COMPOUND, this.onCompounded, this);
    socket.addMsgListener(M_TREASURE_COMPOUND, this.onRecord, this);
    socket.addMsgListener(M_TREASURE_COMPOUND_MATERIAL_EXCHANGE, this.onExchanged, this);
    socket.addMsgListener(M_TREASURE_COMPOUND_SPEED, this.onRecord, this);
    socket.addMsgListener(M_TREASURE_COMPOUND_GET, this.onRecord, this);
    socket.addMsgListener(M_STONE_ONEKEY_EXCHANGE, this.onOneKey, this);
  }

  override gameStartCallBack(): void {
    // Each login makes a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MONEY_UPDATE, this.onMeansChange, this);
  }

  /**
   * Takes away the timer that `checkTreasureCountdown` adds, which would otherwise go on ticking
   * for a job not yet finished. The next record that arrives starts it again if needed.
   */
  override clear(): void {
    this.forge.treasures.stopTreasureCountdown();
  }

  private listenToWindows(): void {
    this.addEventListener(EventName.OPEN_COMPOUND_PANEL, ({ data }) => {
      if (!mayUse(SystemIconID.MAIN_CITY_FORGE)) return;
      // The first entry is the tab and the rest is the choice in it: [2, 5, 7] gives tab 2 and
      // choice [5, 7]. Without data the tab is -1 and the choice is empty.
      const [tab = -1, ...choice] = data ?? [];
      PopPanelManager.creatPanel('compound.CompoundPanel')?.showPanel(tab, choice);
      // Comes after the `mayUse` check, so a refused opening leaves the red dot's invitation in
      // place.
      this.forge.noteOpened();
    });
    this.addEventListener(EventName.OPEN_TREASURE_COMPOUND_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('compound.TreasureCompoundPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL, () =>
      PopPanelManager.creatPanel(SPEED_UP_PANEL)?.showPanel(),
    );
    this.addEventListener(EventName.CLOSE_TREASURE_COMPOUND_SPEED_UP_PANEL, () =>
      PopPanelManager.creatPanel(SPEED_UP_PANEL)?.close(),
    );
    this.addEventListener(EventName.OPEN_TREASURE_COMPOUMD_MATERIAL_EXCHANGE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('compound.TreasureCompoundMaterialExchangePanel')?.show(data.tid, data.num),
    );
  }

  /**
   * The new count sets `needTipJewel` when the bag holds more of some jewel than at the last
   * count. The red dot is checked too, because items in the bag pay for recipes.
   */
  private onBagChange(): void {
    oncePerFrame(this.forge.updateJewelCountData, this.forge);
    this.onMeansChange();
  }

  private onMeansChange(): void {
    oncePerFrame(this.forge.updateCompoundBubbleState, this.forge);
  }

  private onCompounded({ tid }: M_COMPOUND): void {
    this.dispatcherEvent(EventName.UPDATE_COMPOUND_DATA, tid);
  }

  /**
   * An empty list means that nothing was merged, so the player gets a message and the windows are
   * not told to update.
   */
  private onOneKey({ awardList }: M_STONE_ONEKEY_EXCHANGE): void {
    if (!awardList.length) {
      Message.say(TEXT_NO_JEWELS);
      return;
    }
    GetRewardTipsPanel.show(awardList);
    this.dispatcherEvent(EventName.ONE_KEY_UPDATE_COMPOUND_DATA);
  }

  /**
   * Serves the replies to starting, speeding up and collecting, which all carry a `compound`
   * record. The forge stores it under its tid and sends `TREASURE_COMPOUNDING_UPDATE`, which leads
   * back to `onMeansChange`.
   */
  private onRecord({ compound }: Pick<M_TREASURE_COMPOUND, 'compound'>): void {
    this.forge.treasures.updateTreasureCompounding(compound);
  }

  private onExchanged({ type, tid, num }: M_TREASURE_COMPOUND_MATERIAL_EXCHANGE): void {
    const tell = (text: number, got: number, count: number) => {
      Message.say(text);
      GlobalTips.getInstance().showGetProp(got, count);
    };
    // For a merge, `tid` is the material gained; for a break, it is the one given up, so the gain
    // is the material below it. With a `lower.num` of 3, breaking 2 pieces shows 6 of the lower
    // one. A break with no lower material shows nothing.
    const lower = this.forge.recipes.getMergeSource(tid);
    if (type.value === ExchangeType.MERGE) tell(TEXT_MERGED, tid, num.value);
    else if (type.value === ExchangeType.BREAK && lower) tell(TEXT_BROKEN, lower.tid, num.value * lower.num);
  }
}
