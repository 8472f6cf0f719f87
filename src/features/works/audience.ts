/** Labels of `privacyType`. */
export const PRIVACY = ['公开', '仅好友可见', '私密']
/** Labels of `status`. */
export const PUBLISH_STATUS = ['草稿', '发布']
