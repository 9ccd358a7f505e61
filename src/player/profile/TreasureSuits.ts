/*
 * Draws a row of suit buttons and the cells of the chosen suit, with their state taken from
 * TreasureManager. The chosen suit decides what is drawn: refresh derives the look of the buttons,
 * the cell ids and the contents from it, and runs after a choice as well as after the events that
 * may change them. The cells are built once and get other ids when the suit changes.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { RoleTreasureGrid } from '#items/treasure/RoleTreasureGrid';
import { CELLS_OF_A_SUIT, cellIdOf } from '#items/treasure/TreasureCellConfigVo';
import { TreasureManager } from '#items/treasure/TreasureManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';

const TEXT_SUIT = 33102;
const TEXT_OPENS_AT = 33103;
const TEXT_CLOSED_SUIT = 33120;
const PITCH = 109;

const treasures = () => TreasureManager.getInstance();

/** The treasures that the player wears. It shows one suit at a time. */
export class TreasureSuits extends BaseContainer {
  gSuits: Group;
  gCells: Group;
  private gSuit: number;
  private gGrids: RoleTreasureGrid[];

  constructor() {
    super('skins.roleTreasureSuits');
  }

  protected override configUI(): void {
    this.gGrids = Array.from({ length: CELLS_OF_A_SUIT }, (_, at) => {
      const grid = this.gCells.addChild(new RoleTreasureGrid());
      // Two columns, filled row by row: the cell at 3 goes to column 1 of row 1, that is to x 109
      // and y 109.
      grid.position.set(PITCH * (at % 2), PITCH * Math.floor(at / 2));
      // The id is read at the tap, since refresh gives the same grid another id for another suit.
      this.onTap(grid, () => this.openCell(grid.treasureCellId));
      return grid;
    });
    // Suits count from 1, so the button at 0 chooses suit 1. The order of the children in the skin
    // decides which suit a button stands for.
    for (const [at, button] of this.gSuits.children.entries()) this.onTap(button, () => this.choose(at + 1));
  }

  override active(): void {
    super.active();
    this.listen(EventName.EQUIPPED_TREASURE_UPDATE, this.refresh);
    this.listen(EventName.EQUIPPED_TREASURE_LIST_UPDATE, this.refresh);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.refresh);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    // Has to be set before refresh, which computes the cell ids from it. Each opening starts with
    // the first suit.
    this.gSuit = 1;
    this.refresh();
  }

  private choose(suit: number): void {
    // A closed suit leaves the choice as it was; the player only learns the level at which it
    // opens.
    if (treasures().checkTreasureSuitOpen(suit)) {
      this.gSuit = suit;
      this.refresh();
    } else Message.say(TEXT_OPENS_AT, treasures().getSuitOpenLevel(suit));
  }

  private openCell(cellId: number): void {
    if (treasures().checkTreasureCellOpen(cellId)) this.appDispatcher(EventName.OPEN_TREASURE_BAG_PANEL, cellId);
    else Message.say(TEXT_OPENS_AT, treasures().getCellOpenLevel(cellId));
  }

  private refresh(): void {
    for (const [at, button] of (this.gSuits.children as SimpleButton[]).entries()) {
      const suit = at + 1;
      button.source = suit === this.gSuit ? 'mainRole_json.suit_chosen_png' : 'mainRole_json.suit_png';
      button.labelSize = 18;
      button.label = treasures().checkTreasureSuitOpen(suit)
        ? LanguageUtil.getLanguage(TEXT_SUIT, suit)
        : LanguageUtil.getLanguage(TEXT_CLOSED_SUIT, treasures().getSuitOpenLevel(suit));
      // The buttons outlive a refresh, so an old bubble has to be removed explicitly.
      if (treasures().isSuitAddBubble(suit)) button.addBubble();
      else button.removeBubble();
    }
    for (const [at, grid] of this.gGrids.entries()) {
      // The id is set first because the next line looks up the treasure by it.
      grid.treasureCellId = cellIdOf(this.gSuit, at + 1);
      grid.setDataByPropVo(treasures().getEquippedTreasureByCellId(grid.treasureCellId));
    }
  }
}
