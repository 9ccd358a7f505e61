/** The ground and the buttons. Without them the city would be labels on black, so that the curtain waits for them. */
export const CITY_NEEDS = ['mainUI_json', 'mainCityMiniMap_jpg'];
