import type Sortable from 'sortablejs'
import type { SortableEvent } from 'sortablejs'
import { useTemplateRef, watch } from 'vue'

/** Positions among the list's items, from 0. */
export interface Move { oldIndex: number, newIndex: number }

/** What can be dragged in a list, and by which part of it; by all of it where none is named. */
const LISTS = {
  leftList: { draggable: '.item', handle: '.sortIcon' },
  rightList: { draggable: '.item', handle: '.sortIcon', animation: 200 },
  baseInfoImgVideoList: { draggable: '.baseInfoImgVideoItem' },
  // Its blocks trade places. Resting on a text selects words in it.
  imgTextSortList: { draggable: '.sort-row', swap: true, swapClass: 'opacity-40', filter: 'textarea', preventOnFilter: false, scrollSensitivity: 80 },
  goodsManageSortList: { draggable: '.sort-class', scrollSensitivity: 80 },
}

let library: Promise<typeof Sortable> | undefined
function loadSortable() {
  return library ??= import('sortablejs').then(({ default: Sortable, Swap }) => {
    Sortable.mount(new Swap())
    return Sortable
  })
}

/** Bars lie over the edges at which the page scrolls: until the result is called, a finger there means the item below them. */
function reachThrough(list: HTMLElement) {
  const parts = [...list.closest('.screen-scroll')!.children as Iterable<HTMLElement>]
  parts.forEach(part => part.style.pointerEvents = 'none')
  list.style.pointerEvents = 'auto'
  return () => [...parts, list].forEach(part => part.style.pointerEvents = '')
}

/**
 * Lets the items of the list with this template ref be dragged, after a finger has rested on one for a moment.
 * `<sort-buttons>` in each item does the same for those who don't drag.
 *
 *     useDragSort('goodsManageSortList', goodsSort)
 *     <ul ref="goodsManageSortList"> <li class="sort-class"> …
 */
export function useDragSort(name: keyof typeof LISTS, moved: (move: Move) => void) {
  const list = useTemplateRef<HTMLElement>(name)

  watch(list, (element, _, onCleanup) => {
    if (!element)
      return
    /** What each item followed when the drag began. */
    let before: Map<Element, ChildNode | null>
    let settle = () => {}
    const sortable = loadSortable().then(Sortable => Sortable.create(element, {
      ...LISTS[name],
      delay: 200,
      touchStartThreshold: 5,
      ghostClass: 'opacity-40',
      // The browser's own dragging looks different everywhere and doesn't scroll the page.
      forceFallback: true,
      /** A list that scrolls by itself does so as long as the finger is on it: past its edge, no item would follow. */
      scrollFn(_x, _y, _event, finger, scroller) {
        const { clientX, clientY } = 'touches' in finger ? finger.touches[0] : finger as MouseEvent
        return scroller !== element || element.contains(document.elementFromPoint(clientX, clientY)) ? 'continue' : undefined
      },
      onChoose: () => void (before = new Map(Array.from(element.children, item => [item, item.previousSibling]))),
      onStart: () => void (settle = reachThrough(element)),
      onEnd({ item, swapItem, oldDraggableIndex, newDraggableIndex }: SortableEvent) {
        settle()
        // Vue finds the elements where it left them; the screen's own data then decides their order.
        for (const moved of [swapItem, item].filter(moved => !!moved)) {
          const previous = before.get(moved)
          element.insertBefore(moved, previous ? previous.nextSibling : element.firstChild)
        }
        moved({ oldIndex: oldDraggableIndex!, newIndex: newDraggableIndex! })
      },
    }))
    // Resting on a picture would otherwise also offer to save it.
    const noMenu = (event: Event) => element.querySelector('.sortable-chosen') && event.preventDefault()
    element.addEventListener('contextmenu', noMenu)
    // An iPhone sends no such event.
    element.style.setProperty('-webkit-touch-callout', 'none')
    onCleanup(() => {
      settle()
      void sortable.then(sortable => sortable.destroy())
    })
  }, { immediate: true })
  return list
}
