/** The values of the downloaded configuration, with the names that the client uses. */
export interface ServiceParameters {
  getPfSrvListUrl?: string;
  srv_list_sing_key?: string;
  getBulletinUrl?: string;
  bulletin_sing_key?: string;
  getLoginUrl?: string;
  login_sing_key?: string;
  getTokenUrl?: string;
  token_sing_key?: string;
  careateUrl?: string;
  reportUrl?: string;
  report_sing_key?: string;
  reportLoadingTimeUrl?: string;
  report_loading_time_sing_key?: string;
  reportBugLogUrl?: string;
  report_bug_key?: string;
  recharOrderUrl?: string;
  rechar_order_sing_key?: string;
  verPkgUrl?: string;
  subPkgUrl?: string;
  wholePkgUrl?: string;
}

/** Everything that the page has found out for the client. Values that aren't known yet are undefined. */
export interface StartParameters extends ServiceParameters {
  /** 1 on pages for testers and developers. */
  isDebug: number;
  isUpdatePackage: number;
  isLoadSubPackage: number;
  /** 2 for iOS, 1 for everything else. */
  devOS?: number;
  pf_id?: string | null;
  /** The Unix time in seconds, with which reports are signed. */
  time?: number;
  main_ver?: string;
  /** All pairs of the start query, with their values unchanged. */
  indexParameters?: Record<string, string>;
  user_name?: string;
  login_code?: string;
  sid?: string;
  identityToken?: string;
  authorizationCode?: string;
  /** The app's version and the system: "25.2" is version 25 on iOS. */
  versionCode?: string;
  fcm?: string | null;
  sign?: string | null;
  /** The way to pay: 1 general, 2 iOS, 3 mobile QQ. */
  pay_dev_id?: string | null;
  cdn_url?: string;
}
