/** The platforms that publish the game, with their values of `ConfigManager.pf_id`. */
export const platform_Id = {
  QQ: 6,
  WEIXIN: 7,
  TW: 20,
  H5_PGOO: 21,
  ZJTD: 22,
  mrwt: 30,
  MRWT_OPPO_RPK: 31,
  MRWT_VIVO_RPK: 32,
  MRWT_MI_RPK: 33,
  KV_QUICK: 50,
  QUICK_QZT: 51,
  /** A portal for games in the browser, which has channels of its own. */
  KV_PORTAL: 70,
  OTHER_WEIXIN: 998,
} as const;
