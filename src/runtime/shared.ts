/** Work that runs once at a time: whoever asks while it is under way shares its answer. */
export function shared<A extends unknown[], T>(work: (...asked: A) => Promise<T>): (...asked: A) => Promise<T> {
  let running: Promise<T> | undefined
  return (...asked) => {
    running ??= work(...asked).finally(() => {
      running = undefined
    })
    return running
  }
}
