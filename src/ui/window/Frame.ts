/** How a window is framed. */
export interface Frame {
  /** It hangs from the top bar and reaches down to the closing strip of a tall phone; others stand in the middle. */
  readonly hangs: boolean;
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
  hangs: true,
  bgType: 3,
  closeType: 1,
  showCloseArea: true,
  bgIsAtTheTop: false,
  showOpenAnimation: false,
};
const DIALOG: Frame = { ...MAIN, hangs: false, bgType: 4, closeType: 2 };

/** How a main window is drawn; a tall phone gives it more height. */
export const MAIN_SIZE = { width: 640, height: 1085 };

/** The frames that most windows have; another is one of these with a change: `{ ...Frame.MAIN, bgType: 11 }`. */
export const Frame = {
  /** Fills the screen, whatever its height: its skin says where it takes the room in. */
  MAIN,
  MAIN_RISING: { ...MAIN, showOpenAnimation: true },
  /** A box with a title band and a close button. */
  DIALOG,
  DIALOG_RISING: { ...DIALOG, showOpenAnimation: true },
  DIALOG_NO_STRIP: { ...DIALOG, showCloseArea: false },
  /** Only dims the screen: the skin brings its own ground, and its own way out. */
  BARE: { ...DIALOG, bgType: -1, closeType: -1, showCloseArea: false },
} as const satisfies Record<string, Frame>;
