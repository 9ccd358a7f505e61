/**
 * Builds the image source of a team's icon from its number.
 */
export const teamIconOf = (team: number): string => `warMap_json.warMap_teamIcon_${team}_png`;
