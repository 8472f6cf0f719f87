/** The status codes of one kind of order, and the allowed transitions between them. */
interface Machine {
  unpaid: number
  transitions: Record<string, { from: number[], to: number }>
  texts: Record<number, string>
}

const MACHINES = {
  eCommerce: {
    unpaid: 10,
    transitions: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      shipPart: { from: [20, 21], to: 21 },
      ship: { from: [20, 21], to: 30 },
      receive: { from: [21, 30], to: 50 },
      close: { from: [20, 21, 30, 50], to: 41 },
    },
    texts: { 10: '待付款', 20: '待发货', 21: '发货中', 30: '待收货', 50: '已完成', 40: '已取消', 41: '已关闭' },
  },
  supermarket: {
    unpaid: 10,
    transitions: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      accept: { from: [20], to: 21 },
      offer: { from: [21], to: 31 },
      pack: { from: [21], to: 22 },
      send: { from: [22], to: 30 },
      arrive: { from: [30], to: 32 },
      receive: { from: [30, 31, 32], to: 50 },
      close: { from: [20, 21, 22, 30, 31, 32, 50], to: 41 },
    },
    texts: { 10: '待付款', 20: '待接单', 21: '备货中', 22: '待配送', 30: '配送中', 31: '待自提', 32: '已送达', 50: '已完成', 40: '已取消', 41: '已关闭' },
  },
  // Goods from a community store or a group purchase, picked up at the store.
  community: {
    unpaid: 10,
    transitions: {
      pay: { from: [10], to: 20 },
      cancel: { from: [10], to: 40 },
      decline: { from: [20], to: 21 },
      accept: { from: [20], to: 30 },
      offer: { from: [30], to: 31 },
      receive: { from: [31], to: 50 },
      close: { from: [20], to: 40 },
    },
    texts: { 10: '待付款', 20: '待接单', 21: '商家拒绝接单', 30: '备货中', 31: '待自提', 50: '已完成', 40: '订单取消' },
  },
  // Used at a venue or shipped to the buyer. After a deposit, the buyer pays the rest at the venue.
  project: {
    unpaid: 10,
    transitions: {
      pay: { from: [10], to: 30 },
      payToBeSent: { from: [10], to: 31 },
      payDeposit: { from: [10], to: 20 },
      payRest: { from: [20], to: 60 },
      missRest: { from: [20], to: 51 },
      missUse: { from: [30], to: 52 },
      cancel: { from: [10], to: 50 },
      ship: { from: [31], to: 40 },
      receive: { from: [30, 40], to: 60 },
      close: { from: [30, 31, 40], to: 50 },
    },
    texts: { 10: '待付款', 20: '待补款', 30: '待使用', 31: '待发货', 40: '待收货', 50: '已关闭', 51: '未补款，已失效', 52: '未使用，已失效', 60: '已完成' },
  },
} satisfies Record<string, Machine>

export type OrderKind = keyof typeof MACHINES

export const stateMachineOf = ({ kind }: { kind: OrderKind }): Machine => MACHINES[kind]
