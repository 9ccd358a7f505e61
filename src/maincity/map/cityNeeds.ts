/**
 * The pictures of the ground and the buttons. The loading screen stays closed until they are there, since the city
 * would be black without them.
 */
export const CITY_NEEDS = ['mainUI_json', 'mainCityMiniMap_jpg'];
