/** The frame of a window: its background, its buttons, and its place on the screen. */
export interface Frame {
  /**
   * True for a main window, which fills the screen below the top bar. False for a dialog in the middle of the screen.
   */
  readonly hangs: boolean;
  /** The background, as a key of `BACKGROUNDS`. −1 for none. */
  readonly bgType: number;
  /** The kind of close button. −1 for none. */
  readonly closeType: number;
  /** Whether a tap below the window closes it. */
  readonly showCloseArea: boolean;
  /** Whether the window also covers the top bar. */
  readonly bgIsAtTheTop: boolean;
  /** Whether the window moves up to its place when it opens. */
  readonly showOpenAnimation: boolean;
}

const MAIN: Frame = {
  hangs: true,
  bgType: 3,
  closeType: 1,
  showCloseArea: true,
  bgIsAtTheTop: false,
  showOpenAnimation: false,
};
const DIALOG: Frame = { ...MAIN, hangs: false, bgType: 4, closeType: 2 };

/** The size of a main window in its design. On a tall phone it is higher. */
export const MAIN_SIZE = { width: 640, height: 1085 };

/** The frames of most windows. For another frame, change one of these: `{ ...Frame.MAIN, bgType: 11 }`. */
export const Frame = {
  /** A main window, which fills the screen. The anchors in its skin tell which parts grow with the height. */
  MAIN,
  MAIN_RISING: { ...MAIN, showOpenAnimation: true },
  /** A dialog with a title and a close button. */
  DIALOG,
  DIALOG_RISING: { ...DIALOG, showOpenAnimation: true },
  DIALOG_NO_STRIP: { ...DIALOG, showCloseArea: false },
  /** Only darkens the screen. The skin has its own background and its own button to close the window. */
  BARE: { ...DIALOG, bgType: -1, closeType: -1, showCloseArea: false },
} as const satisfies Record<string, Frame>;
