/** How a window is framed. */
export interface Frame {
  /** It lies over whatever is there, and doesn't fill the screen. */
  readonly isSubPanel: boolean;
  /** It hangs from the top bar, whatever the screen's height; others stand in the middle. */
  readonly hangs: boolean;
  /** It reaches down to the closing strip of a tall phone. */
  readonly isTall: boolean;
  /** One of `BACKGROUNDS`; −1 for none. */
  readonly bgType: number;
  /** Which close button it has; −1 for none. */
  readonly closeType: number;
  /** A tap below the window closes it. */
  readonly showCloseArea: boolean;
  /** It covers the top bar too. */
  readonly bgIsAtTheTop: boolean;
  /** It rises into its place. */
  readonly showOpenAnimation: boolean;
}

const MAIN: Frame = {
  isSubPanel: false,
  hangs: true,
  isTall: false,
  bgType: 3,
  closeType: 1,
  showCloseArea: true,
  bgIsAtTheTop: false,
  showOpenAnimation: false,
};
const DIALOG: Frame = { ...MAIN, isSubPanel: true, hangs: false, bgType: 4, closeType: 2 };

/** The frames that most windows have; another is one of these with a change: `{ ...Frame.MAIN, bgType: 11 }`. */
export const Frame = {
  /** Fills the screen. */
  MAIN,
  MAIN_RISING: { ...MAIN, showOpenAnimation: true },
  /** The same for a window that is laid out for every height; one that still says MAIN leaves a tall screen's end empty. */
  TALL: { ...MAIN, isTall: true },
  TALL_RISING: { ...MAIN, isTall: true, showOpenAnimation: true },
  /** A box with a title band and a close button. */
  DIALOG,
  DIALOG_RISING: { ...DIALOG, showOpenAnimation: true },
  DIALOG_NO_STRIP: { ...DIALOG, showCloseArea: false },
  /** Only dims the screen: the skin brings its own ground, and its own way out. */
  BARE: { ...DIALOG, bgType: -1, closeType: -1, showCloseArea: false },
} as const satisfies Record<string, Frame>;
