import { $API } from '.'

/** What leads to an operation within the catalog: 'cart.addCart', 'project.client.payOrder'. */
type Names<Group> = {
  [Key in Exclude<keyof Group, 'name'> & string]: Group[Key] extends { http: unknown } ? Key : `${Key}.${Names<Group[Key]>}`
}[Exclude<keyof Group, 'name'> & string]

export type EndpointName = Names<typeof $API>

/**
 * For an operation that one screen chooses and another calls, as a checkout does with the payment sheet.
 * Undefined when a name that was put together at run time leads nowhere.
 */
export function findEndpoint(name: EndpointName) {
  return name.split('.').reduce<any>((group, key) => group?.[key], $API) as { http: (params: object) => Promise<any> } | undefined
}
