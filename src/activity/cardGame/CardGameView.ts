/*
 * Frames the card game with its two tabs and keeps their red dots up to date. The tabs get
 * functions that make the pages. Each time the manager reports a change with
 * UPDATE_GAME_CARD_BUBBLE, both dots are read from it again.
 */
import { EventName } from '#core/bus/EventName';
import type { PageTabs } from '#ui/window/PageTabs';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { CardGameMainView } from './CardGameMainView';
import { CardGameManager } from './CardGameManager';
import { CardGameTaskView } from './CardGameTaskView';

const TEXT_TABLE = 996478;
const TEXT_TASKS = 996479;
/**
 * The values are places in the list given to `setPages`, so the two must keep the same order.
 */
const Tab = { TABLE: 0, TASKS: 1 } as const;

/** The card game's page, with one tab for the table and one for the tasks. */
export class CardGameView extends OperateActivityBaseView {
  gTabs: PageTabs;

  constructor() {
    super('skins.cardGameSkin');
    this.gTabs.setPages([
      { textId: TEXT_TABLE, make: () => new CardGameMainView() },
      { textId: TEXT_TASKS, make: () => new CardGameTaskView() },
    ]);
    this.gTabs.setIndex(Tab.TABLE);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GAME_CARD_BUBBLE, this.checkBubble);
    // A change may have come before the page began to listen, so the dots are also read once here.
    this.checkBubble();
  }

  private checkBubble(): void {
    const { isTableReady, isTaskReady } = CardGameManager.getInstance();
    this.gTabs.mark(Tab.TABLE, isTableReady);
    this.gTabs.mark(Tab.TASKS, isTaskReady);
  }
}
