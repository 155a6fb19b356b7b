import { signal } from '@preact/signals'
import type { ComponentType, VNode } from 'preact'
import { loadPart } from '../phone/lost_files'
import { log } from '../runtime/errors'

/** A component that is loaded when it is first drawn. */
export function lazily<P extends object>(
  load: () => Promise<ComponentType<P>>,
  meanwhile: (props: P) => VNode | string | null = () => null,
): ComponentType<P> {
  const loaded = signal<ComponentType<P> | undefined>(undefined)
  let isLoading = false
  return props => {
    const Component = loaded.value
    if (Component) return <Component {...props} />
    if (!isLoading) {
      isLoading = true
      loadPart(load).then(
        component => {
          loaded.value = component
        },
        error => {
          log('Widgets.lazily', error)
          // The next drawing tries again.
          isLoading = false
        },
      )
    }
    return meanwhile(props)
  }
}
