/** The system parameters of the camera: sizes of the city in percent, and its first place in view coordinates. */
export const VIEW_PARAM = { firstScale: 956, scaleA: 957, scaleB: 958, firstPlace: 959 } as const;
