import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LookRow, LookVo } from './LookVo';
import type { LookInfoMsg, OwnedLookMsgVo } from './messages';

/** Ids of things that the player has got, but hasn't looked at yet. */
export class NewMarks {
  private readonly ids = new Set<number>();

  get any(): boolean {
    return this.ids.size > 0;
  }

  has(id: number): boolean {
    return this.ids.has(id);
  }

  add(id: number): void {
    this.ids.add(id);
    tellMarks();
  }

  remove(id: number): void {
    if (this.ids.delete(id)) tellMarks();
  }

  clear(): void {
    if (!this.any) return;
    this.ids.clear();
    tellMarks();
  }
}

function tellMarks(): void {
  GameDispatcher.send(EventName.UPDATE_CHANG_HEAD_RED_TIPS);
  GameDispatcher.send(EventName.REFRESH_MAIN_UI_HEAD_BUBBLE);
}

export type LookRows = Readonly<Record<string, LookRow>>;

/** All looks of one kind, with those that the player owns and the one that he uses. */
export class Wardrobe<Look extends LookVo = LookVo> {
  readonly marks = new NewMarks();
  private usedId = 0;
  /** Created on first use. After a logout they are created again, so that the next player doesn't own them. */
  private made: Look[] | null = null;

  constructor(
    private readonly Class: new () => Look,
    private readonly rows: () => LookRows,
    /** The event after a change of the looks that the player owns. */
    readonly updated: Signal,
    /** The event after the player has chosen another look. */
    readonly switched: Signal,
  ) {}

  /** Sorted as the window shows them. */
  get list(): readonly Look[] {
    this.made ??= Object.entries(this.rows())
      .map(([id, row]) => new this.Class().setConfData(Number(id), row))
      .sort((a, b) => a.seq - b.seq);
    return this.made;
  }

  get used(): Look | null {
    return this.get(this.usedId);
  }

  get(id: number): Look | null {
    return this.list.find((look) => look.id === id) ?? null;
  }

  updateInfo({ list, useId }: LookInfoMsg): void {
    for (const look of this.list) look.isActive = false;
    for (const entry of list) this.get(entry.id.value)?.setData(entry);
    this.usedId = useId.value;
    GameDispatcher.send(this.updated);
    GameDispatcher.send(this.switched);
  }

  use(id: number): void {
    this.usedId = id;
    GameDispatcher.send(this.switched);
  }

  gain(entry: OwnedLookMsgVo): void {
    const look = this.get(entry.id.value);
    if (!look) return;
    look.setData(entry);
    this.marks.add(look.id);
    GameDispatcher.send(this.updated);
  }
}
