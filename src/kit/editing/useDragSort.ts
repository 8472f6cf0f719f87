import type Sortable from 'sortablejs'
import type { SortableEvent } from 'sortablejs'
import { useTemplateRef, watch } from 'vue'

/** Positions in the list, from 0. */
export interface Move { oldIndex: number, newIndex: number }

/** The options of each list. Without a `handle`, the whole item can be dragged. */
const LISTS = {
  leftList: { draggable: '.item', handle: '.sortIcon' },
  rightList: { draggable: '.item', handle: '.sortIcon', animation: 200 },
  baseInfoImgVideoList: { draggable: '.baseInfoImgVideoItem' },
  // Dragged blocks swap places. Texts can't be dragged, because a long press selects words in them.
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

/** Lets the finger reach items below the bars at the screen's edges, until the returned function is called. */
function ignoreBars(list: HTMLElement) {
  const parts = [...list.closest('.screen-scroll')!.children as Iterable<HTMLElement>]
  parts.forEach(part => part.style.pointerEvents = 'none')
  list.style.pointerEvents = 'auto'
  return () => [...parts, list].forEach(part => part.style.pointerEvents = '')
}

/**
 * Lets the user drag the items of the list with this template ref after a short press. Add `<sort-buttons>` to each item
 * for users who can't drag.
 *
 *     useDragSort('goodsManageSortList', goodsSort)
 *     <ul ref="goodsManageSortList"> <li class="sort-class"> …
 */
export function useDragSort(name: keyof typeof LISTS, onMove: (move: Move) => void) {
  const list = useTemplateRef<HTMLElement>(name)

  watch(list, (element, _, onCleanup) => {
    if (!element)
      return
    /** The previous sibling of each item when the drag began. */
    let previousSiblings: Map<Element, ChildNode | null>
    let restoreBars = () => {}
    const sortable = loadSortable().then(Sortable => Sortable.create(element, {
      ...LISTS[name],
      delay: 200,
      touchStartThreshold: 5,
      ghostClass: 'opacity-40',
      // The browser's own dragging doesn't scroll the page.
      forceFallback: true,
      /** A list with its own scroll area stops scrolling when the finger leaves it. */
      scrollFn(_x, _y, _event, finger, scroller) {
        const { clientX, clientY } = 'touches' in finger ? finger.touches[0] : finger as MouseEvent
        return scroller !== element || element.contains(document.elementFromPoint(clientX, clientY)) ? 'continue' : undefined
      },
      onChoose: () => void (previousSiblings = new Map(Array.from(element.children, item => [item, item.previousSibling]))),
      onStart: () => void (restoreBars = ignoreBars(element)),
      onEnd({ item, swapItem, oldDraggableIndex, newDraggableIndex }: SortableEvent) {
        restoreBars()
        // Undo the change of the DOM: Vue renders the new order from the screen's data.
        for (const dragged of [swapItem, item].filter(dragged => !!dragged)) {
          const previous = previousSiblings.get(dragged)
          element.insertBefore(dragged, previous ? previous.nextSibling : element.firstChild)
        }
        onMove({ oldIndex: oldDraggableIndex!, newIndex: newDraggableIndex! })
      },
    }))
    // A long press on a picture would also open the browser's menu.
    const preventMenu = (event: Event) => element.querySelector('.sortable-chosen') && event.preventDefault()
    element.addEventListener('contextmenu', preventMenu)
    // iPhones don't send this event.
    element.style.setProperty('-webkit-touch-callout', 'none')
    onCleanup(() => {
      restoreBars()
      void sortable.then(sortable => sortable.destroy())
    })
  }, { immediate: true })
  return list
}
