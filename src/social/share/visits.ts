/*
 * Names the sharing views to visit and, for each of them, the steps that bring it up.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ShareGameView', gm: ['share'], steps: ['@OPEN_SHARE_PANEL'] },
  { name: 'WeChatAttentionView', steps: ['@OPEN_SHARE_PANEL', '关注'] },
  { name: 'OnlineSharePanel', steps: ['@RIGHT_TOP_ICON_CLICK=707'] },
  { name: 'OfficalGroupPanel', steps: ['icon:ACTIVITY_ICON > 官方玩家群'] },
] satisfies Visit[];
