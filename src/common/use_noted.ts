import { useState } from 'preact/hooks'
import { note, noted } from '../runtime/router'

/** A state that a person finds again on their way back to the screen. */
export function useNoted<T>(name: string, initial: T): [T, (value: T) => void] {
  const [value, set] = useState(() => noted(name, initial))
  return [
    value,
    next => {
      set(() => next)
      note(name, next)
    },
  ]
}
