export const VIEWTYPE_SMALL = 1;
export const VIEWTYPE_FULL = 2;

/** The members of its parent view that a minimap uses. */
export interface MiniMapHost {
  readonly y: number;
  changView(type: number): void;
}
