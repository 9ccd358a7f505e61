/** Names and icons are enlarged by this factor, since the city is usually zoomed out. */
export const MARK_SCALE = 1.35;
