/*
 * Handles the windows and purchases that passes with tasks have in common, while subclasses send
 * the claims and the purchase of levels. `offerLevels` opens the panel in which a number of levels
 * is chosen, and `rise` runs when the purchase event arrives with this pass's type. It then shows
 * the rewards gained once the attempt is done.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Attempt } from '#core/wire/Attempt';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesVo } from '#ui/buyTimes/ComBuyTimesVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { TaskLadderManager } from './TaskLadderManager';

const TITLE_BUY = 7731100;
const TEXT_OFFER = 7731102;
const TEXT_HIGHEST = 7731103;
const PARAM_PRICE = 7731100;

export abstract class TaskLadderController extends Controller {
  constructor(readonly manager: TaskLadderManager) {
    super();
  }

  abstract claimLevel(id: number): void;

  /** `list` counts from 0. */
  abstract handIn(list: number, taskId: number): void;

  /** Buys levels with gold. The attempt ends when the player has reached them. */
  protected buyLevels?(count: number): Attempt<unknown>;

  override listNotification(): void {
    // The event carries a `type` because other features use it too; purchases that aren't for this
    // pass are ignored.
    this.addEventListener(EventName.TO_SEND_COM_BUY_TIME, ({ data: { type, times } }) => {
      if (type === this.manager.ladder.sale?.type) this.rise(times);
    });
  }

  showAdvanceView(): void {
    PopPanelManager.creatPanel(this.manager.ladder.advance, true);
  }

  offerLevels(): void {
    const { levels, level, ladder } = this.manager;
    const price = param(PARAM_PRICE);
    // At the highest level `maxBuyCount` would be 0, so the player gets a message instead of the
    // panel.
    if (level >= levels.length) {
      Message.say(TEXT_HIGHEST);
      return;
    }
    // The player can't buy past the last level: at level 4 of 10 at most 6 are offered.
    const offer = { type: ladder.sale?.type, title: TITLE_BUY, price, maxBuyCount: levels.length - level };
    const tips = LanguageUtil.getLanguage(TEXT_OFFER, level, price);
    ComBuyTimesPanel.getInstance().open(Object.assign(new ComBuyTimesVo(), offer, { tips }));
  }

  private rise(count: number): void {
    const { manager } = this;
    // The level and the rewards are read before the purchase. Afterwards the level has risen, and
    // `awardsAhead` would list the levels behind the bought ones. From level 4 with a count of 3,
    // `list` covers levels 5 to 7 and `nextLevel` is 7.
    const before = manager.level;
    const list = manager.awardsAhead(count);
    const str = LanguageUtil.getLanguage(manager.ladder.sale?.textRisen ?? 0, before);
    // If a subclass has no `buyLevels`, the whole chain is skipped and no panel opens.
    this.buyLevels?.(count).done(() =>
      GameDispatcher.send(EventName.OPEN_LEVEL_UP_RETRUEN_PANEL, { list, str, nextLevel: before + count }),
    );
  }
}
