export const VIEWTYPE_SMALL = 1;
export const VIEWTYPE_FULL = 2;

/** What a minimap knows of the view that holds it. */
export interface MiniMapHost {
  readonly y: number;
  changView(type: number): void;
}
