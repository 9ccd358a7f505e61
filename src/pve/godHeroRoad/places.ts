/** The places of a chapter's stages. They have to match the picture of the map. */
export const NODE_PLACES = [
  { x: 92, y: 610 },
  { x: 238, y: 586 },
  { x: 388, y: 612 },
  { x: 534, y: 572 },
  { x: 440, y: 444 },
  { x: 272, y: 434 },
  { x: 104, y: 430 },
  { x: 156, y: 276 },
  { x: 326, y: 274 },
  { x: 510, y: 280 },
] as const;
