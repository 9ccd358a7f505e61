/** The theme, compiled into the program. */
declare module 'virtual:skins' {
  const skins: import('./SkinNode').SkinTable;
  export default skins;
}

/** The skins of one folder of the theme. */
declare module 'virtual:skins/*' {
  const skins: import('./SkinNode').SkinTable;
  export default skins;
}
