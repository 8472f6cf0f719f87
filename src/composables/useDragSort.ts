import type { SortableEvent } from 'sortablejs'
import { useTemplateRef, watch } from 'vue'

/** Positions among the list's items, from 0. */
export interface Move { oldIndex: number, newIndex: number }

/** What can be dragged in a list, and by which part of it; by all of it where none is named. */
const LISTS = {
  leftList: { draggable: '.item', handle: '.sortIcon' },
  rightList: { draggable: '.item', handle: '.sortIcon', animation: 200 },
  baseInfoImgVideoList: { draggable: '.baseInfoImgVideoItem' },
  imgTextSortList: { draggable: '.sort-row' },
  goodsManageSortList: { draggable: '.sort-class' },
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
    let next: ChildNode | null
    const sortable = import('sortablejs').then(({ default: Sortable }) => Sortable.create(element, {
      ...LISTS[name],
      delay: 200,
      touchStartThreshold: 5,
      ghostClass: 'opacity-40',
      // The browser's own dragging looks different everywhere and doesn't scroll the page.
      forceFallback: true,
      onChoose: ({ item }: SortableEvent) => void (next = item.nextSibling),
      onEnd({ item, oldDraggableIndex, newDraggableIndex }: SortableEvent) {
        // Vue finds the elements where it left them; the screen's own data then decides their order.
        element.insertBefore(item, next)
        moved({ oldIndex: oldDraggableIndex!, newIndex: newDraggableIndex! })
      },
    }))
    // Resting on a picture would otherwise also offer to save it.
    const noMenu = (event: Event) => element.querySelector('.sortable-chosen') && event.preventDefault()
    element.addEventListener('contextmenu', noMenu)
    onCleanup(() => void sortable.then(sortable => sortable.destroy()))
  }, { immediate: true })
}
