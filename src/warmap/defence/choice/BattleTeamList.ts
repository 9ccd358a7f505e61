/*
 * Builds one card for each army and passes bus events on to the card that they concern. `show`
 * throws the old cards away and makes new ones; after that, events change single cards in place,
 * found by the army's id or its queue's id. What ends the choice runs `onDone`, so the window that
 * owns the list decides how to close.
 */
import { QueueManager } from '#city/queue/QueueManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { MapEmbattleVo } from '../../army/MapEmbattleVo';
import { WarfareManager } from '../../army/WarfareManager';
import { rewind } from '../rewind';
import { MapBattleTeamItemView, type TeamTarget } from './MapBattleTeamItemView';

/** The armies' cards, kept up to date. */
export class BattleTeamList extends BaseContainer {
  gScroller: Scroller;
  gRows: Group;
  gTxtEmpty: Label;
  private cards: MapBattleTeamItemView[] = [];

  /** `onDone` runs when the player has chosen an army, or goes to see where one is. */
  constructor(private readonly onDone: () => void) {
    super('skins.battleTeamList');
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MAP_START_ATTACK, () => this.onDone());
    this.listen(EventName.REPATRIATE_TEAM, () => this.onDone());
    this.listen(EventName.CO_DEFENSE_GO_SUCCESS, () => this.onDone());
    // Only the heads are redrawn here; the state and the buttons wait for `MAP_EMBATTLE_UPDATE`.
    this.listen(EventName.SEND_MAP_EMBATTLE, ({ data }) => this.cardOf(data.embattleId)?.updateHeroView());
    this.listen(WarfareManager.getInstance(), EventName.MAP_EMBATTLE_UPDATE, ({ data }) =>
      this.cardOf(data.embattleId)?.updateView(data),
    );
    this.listen(QueueManager.getInstance(), EventName.QUEUE_COMPLETE, ({ data }) => {
      for (const card of this.cards.filter(({ battleVo }) => battleVo.queueId === data.queueId)) {
        // `resetState` empties the icon and the activity line but leaves the buttons as they are
        // until the next `updateView`. The 0 is written to the army object that the card was
        // given, and keeps the same queue id from matching again.
        card.resetState();
        card.battleVo.queueId = 0;
      }
    });
  }

  /**
   * The cards are made anew even for the same armies, because a card takes its target and purpose
   * in the constructor and can't change them later.
   */
  show(armies: readonly MapEmbattleVo[], target: TeamTarget | null, purpose: number): void {
    this.gRows.removeChildren();
    for (const card of this.cards) card.dispose();
    this.cards = armies.map((army) => {
      const card = this.gRows.addChild(new MapBattleTeamItemView(target, purpose));
      card.addEventListener(MapBattleTeamItemView.MOVE_TO_POINT, this.onMoveToPoint, this);
      card.updateView(army);
      return card;
    });
    this.gTxtEmpty.visible = !armies.length;
    rewind(this.gScroller, this.gRows);
  }

  /**
   * Gives undefined for an army that isn't in the list, for example one left out by the open tab.
   * The callers then skip the event.
   */
  private cardOf(armyId: number): MapBattleTeamItemView | undefined {
    return this.cards.find(({ embattleId }) => embattleId === armyId);
  }

  private onMoveToPoint({ data: army }: LumEvent<MapEmbattleVo>): void {
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: { x: army.targetX, y: army.targetY } });
    this.onDone();
  }
}
