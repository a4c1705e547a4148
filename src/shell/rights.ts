/** Features that can be turned off for a user. */
export type Right =
  | 'channel_authority'
  | 'query_nongzi_authority'
  | 'expert_authority'
  | 'voice_authority'
  | 'ask_authority'
  | 'plant_authority'
  | 'rich_authority'
  | 'wei_shop_authority'

/** Whether the user may use a feature. Every right is granted. */
export const $validateAuth: (right: Right) => boolean = () => true
export const $validateAuthNoJump = $validateAuth
