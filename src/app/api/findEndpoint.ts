import type { ShowMessage } from './http'
import { $API } from '.'

/** The path of an operation in `$API`: 'cart.addCart', 'project.client.payOrder'. */
type Names<Group> = {
  [Key in Exclude<keyof Group, 'name'> & string]: Group[Key] extends { http: unknown } ? Key : `${Key}.${Names<Group[Key]>}`
}[Exclude<keyof Group, 'name'> & string]

export type EndpointName = Names<typeof $API>

/** The parameters of an operation. */
export type ParamsOf<Name extends string, Group = typeof $API> = Name extends `${infer Key}.${infer Rest}`
  ? ParamsOf<Rest, Group[Key & keyof Group]>
  : Group[Name & keyof Group] extends { http: (params: infer Params) => unknown } ? Params : never

/**
 * Finds an operation by name, for example one that a checkout chooses and the payment sheet calls.
 * An unknown name gives undefined.
 */
export function findEndpoint(name: EndpointName) {
  return name.split('.').reduce<any>((group, key) => group?.[key], $API) as { http: (params: object, showMessage?: ShowMessage) => Promise<any> } | undefined
}
