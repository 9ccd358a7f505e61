/*
 * Lists the player's teams and lets him edit one or move it to another position. The state `step`
 * goes from `rest` to `select` to `insert` and back, and `goTo` redraws the rows with the buttons
 * for the new step. A move is written into the client's records first and then saved; if the
 * server refuses, `saveTeams` puts the copies back.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL } from '#core/text/words';
import type { TeamToSave } from '#hero/own/events';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { copyTeams, heroesOfTeam, putTeams, saveTeams } from './ownTeams';
import type { TeamLine, TeamRow } from './TeamRow';

const TITLE = 7624000;
const TEXT_EDIT = 7624002;
const TEXT_MOVE = 7624003;
const TEXT_INSERT = 7624004;
const TEXT_REORDER = 7624005;
const HINT_TEXTS = { rest: 7624006, select: 7624007, insert: 7624008 };
const ROW_PITCH = 168;
const LIST_TOP = 62;
const FOOT = 124;

/** The player's teams of a mode, from which he picks one to edit, or changes their order. */
export abstract class TeamsOverview extends PopPanel {
  gTxtHint: Label;
  gBtnReorder: SimpleButton;
  private readonly gList: LumScroller;
  private step: keyof typeof HINT_TEXTS = 'rest';
  /**
   * The index of the team being moved. It matters only during the step `insert`.
   */
  private moved = 0;

  /** `rows` is the number of rows that are visible at once. */
  constructor(Row: new () => TeamRow, rows = 3) {
    super('skins.teamsOverview', Frame.DIALOG);
    // With three rows, the height is 62 + 3 × 168 + 124 = 690.
    this.setSize(588, LIST_TOP + rows * ROW_PITCH + FOOT);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(Row, 564, rows * ROW_PITCH, 0, 6));
    this.gList.position.set(12, LIST_TOP);
    // Outside `rest` the same button cancels the move.
    this.onTap(this.gBtnReorder, () => this.goTo(this.step === 'rest' ? 'select' : 'rest'));
  }

  /** The ids of the teams that the player may use. */
  protected abstract teamIds(): readonly number[];
  /**
   * Gets the team's position in `teamIds()`, not its id.
   */
  protected abstract edit(index: number): void;

  /** The texts for the locked teams, which follow the usable ones. They say what unlocks each team. */
  protected lockedTexts(): readonly number[] {
    return [];
  }

  override active(): void {
    super.active();
    for (const event of [EventName.HERO_BATTLE_UPDATE, EventName.HERO_BATTLE_PLACES_CHANGE]) {
      this.listenPerFrame(HeroManager.getInstance(), event, this.updateView);
    }
    // Drops a move that was begun but not finished, and draws the rows for the first time.
    this.goTo('rest');
  }

  private goTo(step: TeamsOverview['step'], moved = 0): void {
    this.step = step;
    this.moved = moved;
    this.updateView();
  }

  private updateView(): void {
    const ids = this.teamIds();
    // Locked teams continue the numbering: after two usable teams, the first locked one has index
    // 2 and is shown as team 3.
    const locked = this.lockedTexts().map(
      (textId, at): TeamLine => ({
        index: ids.length + at,
        heroes: [],
        cover: 'locked',
        note: LanguageUtil.getLanguage(textId),
        onHeads: () => Message.say(textId),
      }),
    );
    this.gList.updateData([...ids.map((id, index) => this.lineOf(id, index)), ...locked]);
    this.gTxtHint.textId = HINT_TEXTS[this.step];
    this.gBtnReorder.textId = this.step === 'rest' ? TEXT_REORDER : TEXT_CANCEL;
    this.gBtnReorder.visible = ids.length > 1;
  }

  private lineOf(id: number, index: number): TeamLine {
    const line = { index, heroes: heroesOfTeam(id) };
    const edit = () => this.edit(index);
    if (this.step === 'rest') return { ...line, button: { textId: TEXT_EDIT, act: edit }, onHeads: edit };
    if (this.step === 'select')
      return { ...line, button: { textId: TEXT_MOVE, act: () => this.goTo('insert', index) } };
    // The chosen team has a mark but no button, since inserting it at its own position would
    // change nothing.
    if (index === this.moved) return { ...line, isMarked: true };
    return { ...line, button: { textId: TEXT_INSERT, act: () => this.insertAt(index) } };
  }

  /** Moves a team to another position, together with its god weapon and its pets. */
  private insertAt(index: number): void {
    const ids = this.teamIds();
    const before = copyTeams(ids);
    const order = [...before];
    // The inner `splice` runs first, so `index` applies to the list without the moved team. From
    // A, B, C, moving 0 to 2 gives B, C, A, and moving 2 to 0 gives C, A, B.
    order.splice(index, 0, ...order.splice(this.moved, 1));
    // The ids keep their positions and only the contents move, so each team is written under the
    // id of its new position.
    putTeams(order.map(([, ...team], at): TeamToSave => [ids[at], ...team]));
    // This must follow `putTeams`, because it sends the records as they are now. `before` supplies
    // the ids and the contents to restore.
    saveTeams(before);
    this.goTo('rest');
  }
}
