import { platform_Id } from '../host/platform_Id';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { AgreementType } from './AgreementType';
import { ConfigManager } from './ConfigManager';

declare global {
  /** Set by a portal for browser games: the channel from which the player comes. */
  var channelType: number | undefined;
}

/** The platforms that have a single text for both agreements. */
const ONE_TEXT: readonly number[] = [
  platform_Id.mrwt,
  platform_Id.MRWT_OPPO_RPK,
  platform_Id.MRWT_VIVO_RPK,
  platform_Id.MRWT_MI_RPK,
];
/** This channel of the portal has its own agreements. Their numbers follow those of the others. */
const OWN_CHANNEL = 12;

export function hasOneAgreement(): boolean {
  return !WebInterfaceUtil.isLoadAgreement() && ONE_TEXT.includes(ConfigManager.pf_id);
}

/** The address of the agreement for the player's platform. */
export function agreementFile(type: AgreementType): string {
  const { pf_id, cdn_url, main_ver } = ConfigManager;
  let platform = pf_id;
  let file: number = type;
  if (WebInterfaceUtil.isLoadAgreement()) platform = WebInterfaceUtil.agreementPfId() ?? pf_id;
  else if (hasOneAgreement()) file = AgreementType.PRIVACY;
  else if (pf_id === platform_Id.KV_PORTAL && globalThis.channelType === OWN_CHANNEL) file += OWN_CHANNEL;
  return `${cdn_url}agreement/type${file}_${platform}.json?v=${main_ver}`;
}
