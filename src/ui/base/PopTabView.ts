import { BaseContainer } from './BaseContainer';

/** A page of a window with tabs. */
export class PopTabView extends BaseContainer {
  protected gIndex: number;

  /** The tab that shows the page. */
  get tabIndex(): number {
    return this.gIndex;
  }

  set tabIndex(value: number) {
    this.gIndex = value;
  }

  /** The page's tab was chosen, perhaps with data; the page is not on the stage yet. */
  show(_data: unknown = null): void {}

  /** The window has so much more room than its design: a page with a skin of its own height takes it. */
  grow(room: number): void {
    if (!this.skinName) return;
    this.height = this.contentSize.height + room;
    // Pages fill and scroll their lists before the next frame.
    this.arrange();
  }

  hide(): void {
    this.visible = false;
  }

  /** The window throws the page away. */
  override dispose(): void {}
}
