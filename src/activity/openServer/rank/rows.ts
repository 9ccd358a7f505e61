/*
 * Adds a prize box to the rows of the ranking lists. The page supplies an entry with the position
 * and whether there is a prize, and `drawRow` shows or hides the box to match. A tap on the box is
 * turned into an event by `openBox`, and a controller answers it with the popup.
 */
import { EventName } from '#core/bus/EventName';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { EngineImage } from '#engine/ui/EngineImage';
import type { RankEntry } from '#social/chart/RankEntry';
import { RankRow } from '#social/chart/RankRow';
import { ROW_WIDTH } from '../../shared/pageList';
import { HeroNumRankManager, LevelRankManager } from './managers';

const BOX = { x: 506, y: 10, room: 132 };
/**
 * The highest box number used; places from here on share one picture.
 */
const PLAIN_BOX = 4;

export interface HallRankEntry extends RankEntry {
  /**
   * The index in the manager's list, counted from 0. It is kept apart from `place` because prizes
   * are looked up by it.
   */
  readonly position: number;
  readonly hasPrize: boolean;
}

/** A row of the ranking, with the box that shows the prize for its place. */
export abstract class HallRankRow extends RankRow {
  /**
   * `declare` narrows the inherited field's type without creating a new field, which could
   * otherwise overwrite the inherited value.
   */
  declare protected gItemData: HallRankEntry;
  readonly gBox: EngineImage;

  constructor() {
    super(ROW_WIDTH);
    // Makes room for the box to the right of the value. The spread keeps the other anchors.
    this.gTxtValue.anchors = { ...this.gTxtValue.anchors, right: BOX.room };
    this.gBox = this.addChild(new EngineImage());
    this.gBox.position.set(BOX.x, BOX.y);
    this.gBox.touchEnabled = true;
    this.onTap(this.gBox, this.onBoxTouchTapHandler);
  }

  protected abstract openBox(position: number): void;

  /**
   * Visibility is set in both cases, so a row redrawn for a player without a prize loses its box.
   * Places 1, 2 and 3 get their own picture, and place 7 gets number 4.
   */
  protected override drawRow(entry: HallRankEntry): void {
    super.drawRow(entry);
    this.gBox.visible = entry.hasPrize;
    if (entry.hasPrize) this.gBox.source = `openServer_json.box_${Math.min(entry.place, PLAIN_BOX)}_png`;
  }

  private onBoxTouchTapHandler(tap: EngineEvent): void {
    // Without this the tap would also open the player's card.
    tap.stopPropagation();
    this.openBox(this.gItemData.position);
  }
}

export class CampaignHallRankItem extends HallRankRow {
  /**
   * Sends the bare position, and the controller finds the prize.
   */
  protected openBox(position: number): void {
    this.appDispatcher(EventName.OPEN_BOX, position);
  }
}

export class HeroNumRankItem extends HallRankRow {
  /**
   * Sends the prize itself, since its controller does no lookup. Without a prize nothing is sent.
   */
  protected openBox(position: number): void {
    const prize = HeroNumRankManager.getInstance().prizeAt(position);
    if (prize) this.appDispatcher(EventName.OPEN_HERO_RANK_BOX, prize);
  }
}

export class LevelRankItem extends HallRankRow {
  protected openBox(position: number): void {
    const prize = LevelRankManager.getInstance().prizeAt(position);
    if (prize) this.appDispatcher(EventName.OPEN_LEVEL_RANK_BOX, prize);
  }
}
