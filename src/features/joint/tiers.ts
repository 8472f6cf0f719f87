interface Tier {
  bgImg: string
  vipIcon?: string
  /** Text colour, and background of the level's name on a poster. */
  fontColor: string
  shareVipSignColor: string
  vipBtnBoxShadow: string
  linearGradient: string
  boxShadow: string
}

/** `reach` is the percentage of the gradient at which the full colour starts to fade. */
function tier(code: number, fontColor: string, shareVipSignColor: string, full: string, faded: string, reach: number): Tier {
  const tint = (opacity: number) => `rgb(${faded} / ${opacity}%)`
  return {
    bgImg: `/static/operateCenter/project/bg-vip${code}.png`,
    vipIcon: code > 1 ? `/static/operateCenter/project/icon-vip${code}.png` : undefined,
    fontColor,
    shareVipSignColor,
    vipBtnBoxShadow: `0 0 8px ${tint(45)}`,
    linearGradient: `linear-gradient(144deg, ${full} ${reach}%, ${tint(0)} 100%)`,
    boxShadow: `0 4px 14px ${tint(40)}`,
  }
}

/** Colours and icons of each membership level. */
const styleConfigList: Record<string, Tier | undefined> = {
  vip1: tier(1, '#E22018', 'rgba(255, 0, 0, 0.13)', '#FF2525', '255 91 91', 49),
  vip2: tier(2, '#2695FF', 'rgba(57, 159, 255, 0.2)', '#399FFF', '101 180 255', 49),
  vip3: tier(3, '#FF4584', 'rgba(255, 0, 0, 0.13)', '#FF0B5D', '255 91 127', 45),
  vip4: tier(4, '#A033FF', 'rgba(219, 178, 255, 0.2)', '#9B28FF', '155 40 255', 53),
}

export const vipTier = (vipCode?: string) => styleConfigList[vipCode ?? ''] ?? styleConfigList.vip1!
