export const COPPER_TOKEN = 110451;
export const GOLD_TOKEN = 110452;
/** By the heroes' camp. */
export const campToken = (camp: number): number => 110452 + camp;
export const CAMP_NAMES = ['', '魏', '蜀', '吴', '群'];
