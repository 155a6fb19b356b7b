import { type Attributes, named, type Shape, shape } from '../runtime/record'

const withSmallLetter = (name: string) => name.charAt(0).toLowerCase() + name.slice(1)

/** A record of the store's service, which begins the names of its values with a small letter: `Title` is "title". */
export function serviceRecord<const A extends Attributes>(attributes: A): Shape<A> {
  const members = Object.entries(attributes).map(([name, attribute]) => [
    name,
    named(attribute.jsonName ?? withSmallLetter(name), attribute),
  ])
  return shape(Object.fromEntries(members) as A)
}
