/** A plaque with the office's name. */
export const badgeOf = (offId: number): string => `countryPanel_json.country_officePos_${offId}_png`;

/** What its holder carries. */
export const insigniaOf = (offId: number): string => `skin_official_json.offical_title_${offId}_png`;
