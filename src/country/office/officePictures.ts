/** The picture with the name of an office. */
export const badgeOf = (offId: number): string => `countryPanel_json.country_officePos_${offId}_png`;

/** The emblem of an office. */
export const insigniaOf = (offId: number): string => `skin_official_json.offical_title_${offId}_png`;
