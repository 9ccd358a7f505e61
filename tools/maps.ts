/** Each build's source maps, in a folder of its name. */
export const MAPS = '.build/maps';
