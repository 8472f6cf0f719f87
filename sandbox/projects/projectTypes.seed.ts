const NAMES = { beauty: '美业', catering: '餐饮', health: '康养', education: '教育', farming: '农业', technology: '科技', lodging: '民宿', retail: '零售', sports: '运动', pets: '宠物' }

/** The app opens these two types by fixed ids and by their positions in `NAMES`, so keep the order of `NAMES`. */
const IDS_IN_APP: Record<string, string | undefined> = { lodging: '1685228245321433090', beauty: '1685228386564620289' }

/** The project types in the order of the wheel on the home tab. */
export const PROJECT_TYPES = Object.entries(NAMES).map(([file, name], index) => ({
  id: 8101 + index,
  /** The id that the app sends as `projectCategoryId`. */
  wheelId: IDS_IN_APP[file] ?? `${8101 + index}`,
  name,
  icon: `/media/projectTypes/${file}.png`,
  darkIcon: `/media/projectTypes/${file}-dark.png`,
}))
