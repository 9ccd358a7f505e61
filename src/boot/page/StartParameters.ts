/** What the downloaded configuration says, by the names that the client reads. */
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

/** All that the page has found out for the client; what isn't known yet is absent. */
export interface StartParameters extends ServiceParameters {
  /** 1 on pages for testers and developers. */
  isDebug: number;
  isUpdatePackage: number;
  isLoadSubPackage: number;
  /** 2 on iOS, else 1. */
  devOS?: number;
  pf_id?: string | null;
  /** Unix time in seconds, which signs the reports. */
  time?: number;
  main_ver?: string;
  /** Every pair of the start query, as it stands there. */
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
  /** 1 general, 2 iOS, 3 mobile QQ. */
  pay_dev_id?: string | null;
  cdn_url?: string;
}
