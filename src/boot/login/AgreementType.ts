/**
 * Numbers for telling the user agreement from the privacy agreement.
 */
export enum AgreementType {
  USER = 1,
  PRIVACY = 2,
}
