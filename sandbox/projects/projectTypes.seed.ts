const NAMES = { beauty: '美业', catering: '餐饮', health: '康养', education: '教育', farming: '农业', technology: '科技', lodging: '民宿', retail: '零售', sports: '运动', pets: '宠物' }

/** The community card asks for travel and beauty by these ids, and turns the wheel to their places: 6, and 10, which is the first again. */
const KNOWN_TO_APP: Record<string, string | undefined> = { lodging: '1685228245321433090', beauty: '1685228386564620289' }

/** The kinds of projects, in the order in which they stand on the home tab's wheel. */
export const PROJECT_TYPES = Object.entries(NAMES).map(([file, name], index) => ({
  id: 8101 + index,
  /** Its id on the wheel. */
  wheelId: KNOWN_TO_APP[file] ?? `${8101 + index}`,
  name,
  icon: `/media/projectTypes/${file}.png`,
  darkIcon: `/media/projectTypes/${file}-dark.png`,
}))
