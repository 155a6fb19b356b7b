/**
 * The one vocabulary in which every record of the app is described: the rows of the local tables,
 * the structures that screens and logic hand each other, and the inputs and outputs of the server's
 * actions. From a description follow the TypeScript type, the blank record and the JSON form.
 *
 *   export const Player = shape({ Name: text(), JerseyNumber: integer(), Born: date() })
 *   export type Player = RecordOf<typeof Player>
 */
import { dayText, nullDate, parseDate } from './dates'
import { messageOf } from './errors'

export type Json = null | boolean | number | string | Json[] | { [key: string]: Json }

export type AttributeType =
  | 'text'
  | 'integer'
  | 'longInteger'
  | 'decimal'
  | 'currency'
  | 'boolean'
  | 'date'
  | 'dateTime'
  | 'binary'
  | 'record'
  | 'list'

export interface Attribute<T> {
  readonly type: AttributeType
  /** The attribute's name in JSON, where it is not the name in the record. */
  readonly jsonName?: string
  /** The declared length of a text; no value is cut to it. */
  readonly length?: number
  /** What a record, or each element of a list of records, is made of. */
  readonly of?: () => Shape
  blank(): T
  fromJson(json: Json): T
  toJson(value: T): Json
}

export type Attributes = Readonly<Record<string, Attribute<unknown>>>

export interface Shape<A extends Attributes = Attributes> {
  readonly attributes: A
}

export type ValueOf<A> = A extends Attribute<infer T> ? T : never
export type RecordOf<S extends Shape> = { readonly [Name in keyof S['attributes']]: ValueOf<S['attributes'][Name]> }

export const shape = <const A extends Attributes>(attributes: A): Shape<A> => ({ attributes })

/** A shape whose members begin with a small letter in JSON: `TicketId` is "ticketId". One that is `named` keeps its name. */
export function camelShape<const A extends Attributes>(attributes: A): Shape<A> {
  const members = Object.entries(attributes).map(([name, attribute]) => [
    name,
    named(attribute.jsonName ?? name.charAt(0).toLowerCase() + name.slice(1), attribute),
  ])
  return shape(Object.fromEntries(members) as A)
}

/** A record with every attribute at its default, except for those given. */
export function blank<S extends Shape>(of: S, given: Partial<RecordOf<S>> = {}): RecordOf<S> {
  const defaults = Object.entries(of.attributes).map(([name, attribute]) => [name, attribute.blank()])
  return { ...Object.fromEntries(defaults), ...given }
}

const isNothing = (json: Json | undefined): json is null | undefined => json === undefined || json === null

/**
 * Reads a record: a missing member takes its default, an unknown one is ignored. What is no record or no list can't be
 * read as one; the error names the member: "TicketList: 2: a record was expected".
 */
export function fromJson<S extends Shape>(of: S, json: Json | undefined): RecordOf<S> {
  const members = isNothing(json) ? {} : json
  // Taken for an empty one, it would take the place of what the device holds.
  if (typeof members !== 'object' || Array.isArray(members)) throw new TypeError('a record was expected')
  const values = Object.entries(of.attributes).map(([name, attribute]) => {
    const jsonName = attribute.jsonName ?? name
    const member = members[jsonName]
    return [name, isNothing(member) ? attribute.blank() : readAt(jsonName, attribute, member)]
  })
  return Object.fromEntries(values)
}

function readAt<T>(place: string | number, attribute: Attribute<T>, json: Json): T {
  try {
    return attribute.fromJson(json)
  } catch (cause) {
    throw new TypeError(`${place}: ${messageOf(cause)}`, { cause })
  }
}

export function toJson<S extends Shape>(of: S, value: RecordOf<S>): { [key: string]: Json } {
  const members = Object.entries(of.attributes).map(([name, attribute]) => [
    attribute.jsonName ?? name,
    attribute.toJson(value[name]),
  ])
  return Object.fromEntries(members)
}

export const text = (length = 255, initial = ''): Attribute<string> => ({
  type: 'text',
  length,
  blank: () => initial,
  fromJson: json => (typeof json === 'object' ? initial : String(json)),
  toJson: value => value,
})

const number = (type: AttributeType, initial: number, exact: (value: number) => number): Attribute<number> => ({
  type,
  blank: () => initial,
  fromJson: json => exact(Number(json) || 0),
  toJson: value => value,
})

export const integer = (initial = 0) => number('integer', initial, Math.trunc)
export const longInteger = (initial = 0) => number('longInteger', initial, Math.trunc)
export const decimal = (initial = 0) => number('decimal', initial, value => value)
export const currency = (initial = 0) => number('currency', initial, value => value)

export const boolean = (initial = false): Attribute<boolean> => ({
  type: 'boolean',
  blank: () => initial,
  fromJson: json => json === true || json === 1 || String(json).toLowerCase() === 'true',
  toJson: value => value,
})

/** A calendar day: midnight in the device's time zone. */
export const date = (): Attribute<Date> => ({
  type: 'date',
  blank: () => nullDate,
  fromJson: json => parseDate(String(json).slice(0, 10)),
  toJson: dayText,
})

export const dateTime = (): Attribute<Date> => ({
  type: 'dateTime',
  blank: () => nullDate,
  fromJson: json => parseDate(String(json)),
  toJson: value => value.toISOString(),
})

/** Bytes; base64 in JSON. */
export const binary = (): Attribute<Uint8Array> => ({
  type: 'binary',
  blank: () => new Uint8Array(),
  fromJson: json => Uint8Array.from(atob(String(json)), letter => letter.charCodeAt(0)),
  toJson: value => btoa(Array.from(value, byte => String.fromCharCode(byte)).join('')),
})

export const record = <S extends Shape>(of: S): Attribute<RecordOf<S>> => ({
  type: 'record',
  of: () => of,
  blank: () => blank(of),
  fromJson: json => fromJson(of, json),
  toJson: value => toJson(of, value),
})

/** A list of records, or of plain values: `list(Player)`, `list(text())`. */
export function list<S extends Shape>(of: S): Attribute<RecordOf<S>[]>
export function list<T>(of: Attribute<T>): Attribute<T[]>
export function list(of: Shape | Attribute<unknown>): Attribute<unknown[]> {
  const element: Attribute<unknown> = 'attributes' in of ? (record(of) as Attribute<unknown>) : of
  return {
    type: 'list',
    ...('attributes' in of && { of: () => of }),
    blank: () => [],
    fromJson(json) {
      if (!Array.isArray(json)) throw new TypeError('a list was expected')
      return json.map((member, index) => {
        if (element.type === 'record' && member === null) throw new TypeError(`${index}: a record was expected`)
        return readAt(index, element, member)
      })
    },
    toJson: values => values.map(value => element.toJson(value)),
  }
}

/** The same attribute under another name in JSON: `IsOwner: named('isOwner', boolean())`. */
export const named = <A extends Attribute<unknown>>(jsonName: string, attribute: A): A => ({ ...attribute, jsonName })
