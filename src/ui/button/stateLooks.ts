/** What a state button shows. */
export interface Look {
  readonly source: string | null;
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  /** It keeps its own size on a button whose pictures are stretched. */
  readonly fixed?: boolean;
}

export const SEPARATOR = 'skin_line_json.skin_line_2_png';
/** Of the mark below a label. */
export const MARK_WIDTH = 66;

const NOTHING: Look = { source: null };

function separator(x: number): Look {
  return { source: SEPARATOR, x, y: 3, fixed: true };
}

function mark(x: number, y: number, scale = 1): Look {
  return { source: 'skin_bg_json.skin_bg_7_png', x, y, scale, fixed: true };
}

/** By style; the others have a picture of their own for it. */
const UNSELECTED: Readonly<Record<number, Look>> = {
  4: mark(42, 47),
  14: separator(151),
  34: mark(34, 48, 0.8),
  47: separator(149),
  52: NOTHING,
  86: mark(62, 47),
  140: separator(152),
  141: separator(116),
  142: separator(110),
  143: mark(15, 47),
  146: NOTHING,
  148: separator(128),
  149: separator(145),
};

export function unselectedLook(style: number): Look {
  return UNSELECTED[style] ?? { source: `skin_button_json.skin_button_${style}_png` };
}
