const NAMES = { catering: '餐饮', lodging: '民宿', health: '康养', education: '教育', farming: '农业', technology: '科技', retail: '零售', sports: '运动', beauty: '美业', pets: '宠物' }

/** The kinds of projects, in the order in which they stand on the home tab's wheel. */
export const PROJECT_TYPES = Object.entries(NAMES).map(([file, name], index) => ({
  id: 8101 + index,
  name,
  icon: `/media/projectTypes/${file}.png`,
  darkIcon: `/media/projectTypes/${file}-dark.png`,
}))

/** Types that the app asks for by fixed ids: travel and beauty. */
export const FIXED_TYPES: Record<string, number | undefined> = {
  '1685228245321433090': PROJECT_TYPES.find(({ name }) => name === '民宿')!.id,
  '1685228386564620289': PROJECT_TYPES.find(({ name }) => name === '美业')!.id,
}
