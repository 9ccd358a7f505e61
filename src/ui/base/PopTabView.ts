import { BaseContainer } from './BaseContainer';

/** A page of a window with tabs. */
export class PopTabView extends BaseContainer {
  protected gIndex: number;

  /** The index of the tab that shows this page. */
  get tabIndex(): number {
    return this.gIndex;
  }

  set tabIndex(value: number) {
    this.gIndex = value;
  }

  /** Runs when the page's tab is selected, before the page is on the stage. Some windows pass data. */
  show(_data: unknown = null): void {}

  /** Makes the page higher by `room`, since the window is higher than in its design. */
  grow(room: number): void {
    if (!this.skinName) return;
    this.height = this.contentSize.height + room;
    // The new layout is needed at once, since pages fill and scroll their lists before the next frame.
    this.arrange();
  }

  hide(): void {
    this.visible = false;
  }

  /** Runs when the window throws the page away. */
  override dispose(): void {}
}
