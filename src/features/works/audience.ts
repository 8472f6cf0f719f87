/** Who may see a work, by its `privacyType`. */
export const PRIVACY = ['公开', '仅好友可见', '私密']
/** Whether anybody may see it yet, by its `status`. */
export const PUBLISHED = ['草稿', '发布']
