/** Plates and bubbles are shown this much larger than their pictures, since the city is mostly seen from afar. */
export const MARK_SCALE = 1.35;
