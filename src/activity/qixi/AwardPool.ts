/*
 * Shows a grid of awards and keeps the ids the player has picked, up to a limit. `offer` has to
 * run first, because it sets the awards and the limit and builds the cells. After that a tap on a
 * cell goes to `toggle`, which replaces `chosen` and lets `showChoice` redraw the marks and the
 * counter.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SelectPropGrid } from '#ui/item/SelectPropGrid';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Label } from '#ui/text/Label';
import type { QiXiDanSelectVo } from './RomanticQiXiManager';

const TEXT_CHOSEN_BEFORE = 7731405;
const TEXT_FULL = 7731406;
const COLOURS = { open: ColorUtil.RED_STR, full: ColorUtil.GREEN_STR };
const PER_LINE = 4;
const PITCH = { x: 134, y: 156 };

const text = LanguageUtil.getLanguage;

/** A pool of awards, from which the player chooses a given number of different ones. */
export class AwardPool extends BaseContainer {
  gTxtName: Label;
  gTxtCount: Label;
  gGroup: Group;
  chosen: readonly number[];
  readonly gCells: SelectPropGrid[];
  private awards: readonly QiXiDanSelectVo[];
  private room: number;

  constructor(nameId: number) {
    super('skins.romanticAwardPool');
    this.gTxtName.textId = nameId;
    this.gCells = [];
  }

  get isFull(): boolean {
    // With a room of 0 the empty choice is already full, so such a pool doesn't hold up the
    // confirmation.
    return this.chosen.length === this.room;
  }

  offer(awards: readonly QiXiDanSelectVo[], room: number): void {
    this.awards = awards;
    this.room = room;
    this.chosen = [];
    this.gGroup.removeChildren();
    // `showChoice` pairs cells and awards by their position, so the old cells must go before new
    // ones are pushed.
    this.gCells.length = 0;
    for (const [at, award] of awards.entries()) this.addCell(at, award);
    // Nine awards fill three lines, which adds 3 * 156 = 468. The panel places the second pool by
    // this height.
    this.height = this.gGroup.y + Math.ceil(awards.length / PER_LINE) * PITCH.y;
    this.showChoice();
  }

  private addCell(at: number, { id, tid, num, hadSelected }: QiXiDanSelectVo): void {
    const cell = this.gGroup.addChild(new SelectPropGrid());
    cell.setData(tid, num);
    cell.position.set((at % PER_LINE) * PITCH.x, Math.floor(at / PER_LINE) * PITCH.y);
    this.gCells.push(cell);
    this.onTap(cell, () => this.toggle(id));
    if (!hadSelected) return;
    const note = cell.addChild(new Label());
    note.position.set(0, 126);
    note.width = cell.width;
    note.textAlign = 'center';
    note.size = 18;
    note.textColor = 0xb9a88a;
    note.text = text(TEXT_CHOSEN_BEFORE, hadSelected);
  }

  /** If only one award can be chosen, a new choice replaces the old one. */
  private toggle(id: number): void {
    // This case comes first so that a chosen award can be taken back even when the pool is full.
    if (this.chosen.includes(id)) this.chosen = this.chosen.filter((each) => each !== id);
    else if (this.room === 1) this.chosen = [id];
    else if (this.isFull) Message.say(TEXT_FULL, this.room);
    else this.chosen = [...this.chosen, id];
    this.showChoice();
  }

  private showChoice(): void {
    for (const [at, cell] of this.gCells.entries()) cell.selected = this.chosen.includes(this.awards[at].id);
    const count = `${this.chosen.length}/${this.room}`;
    this.gTxtCount.htmlText = HtmlUtil.color(count, this.isFull ? COLOURS.full : COLOURS.open);
  }
}
