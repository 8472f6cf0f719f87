/**
 * Returns the message of the first condition that isn't met. A text of only spaces counts as empty.
 *
 *     const error = firstValidationError([[form.name, '请输入姓名'], [isMobile(form.phone), '请输入正确的手机号']])
 */
export function firstValidationError(conditions: [isMet: unknown, message: string][]) {
  return conditions.find(([isMet]) => typeof isMet === 'string' ? !isMet.trim() : !isMet)?.[1]
}
