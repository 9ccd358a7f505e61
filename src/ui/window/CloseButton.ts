import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import { UIManager } from '../widget/UIManager';

/** The button also takes touches within this distance. */
const MARGIN = 16;

interface Kind {
  /** The number of the picture, on windows with background 3 and on others. */
  readonly skins: readonly [main: number, other: number];
  /** The distance to the window's right edge, and the y. If it is missing, the window's own code places the button. */
  readonly place?: readonly [right: number, y: number];
}

/** The kinds of buttons, by `closeType`. */
const KINDS: Readonly<Record<number, Kind>> = {
  0: { skins: [0, 0] },
  1: { skins: [2, 1], place: [95, 21.5] },
  2: { skins: [2, 999], place: [60, -5] },
  23: { skins: [23, 23], place: [94, 21.5] },
};

/** The button that closes a window. Its position is that of the picture, around which there is a margin for touches. */
export class CloseButton extends Group {
  private readonly place: Kind['place'];
  private readonly isMain: boolean;

  constructor(closeType: number, bgType: number) {
    super();
    const { skins, place } = KINDS[closeType];
    this.place = place;
    this.isMain = bgType === 3;
    if (place) this.y = place[1];
    this.touchEnabled = true;
    this.touchArea = true;
    this.pivot.set(MARGIN);
    this.layout = new RowLayout({ padding: { left: MARGIN, top: MARGIN, right: MARGIN, bottom: MARGIN } });
    this.addChild(UIManager.createButton(skins[this.isMain ? 0 : 1]));
  }

  /** In a main window, the margin above the picture takes no touches, since the top bar is there. */
  override covers(x: number, y: number): boolean {
    return super.covers(x, y) && (y >= MARGIN || !this.isMain);
  }

  /** Moves the button to its place in a window of this width. */
  fit(width: number): void {
    if (this.place) this.x = width - this.place[0];
  }
}
