/**
 * Returns the message of the first condition that isn't met. A text of only spaces counts as empty.
 *
 *     const error = firstValidationError([[name, '请输入账户名称'], [media.length, '请选择商品图视']])
 */
export function firstValidationError(conditions: [isMet: unknown, message: string][]) {
  return conditions.find(([isMet]) => typeof isMet === 'string' ? !isMet.trim() : !isMet)?.[1]
}
