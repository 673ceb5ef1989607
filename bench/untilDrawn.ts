/** Runs in the page: milliseconds from the next tap until so many elements are there for people to see. */
export const untilDrawn = ({ selector, count }: { selector: string; count: number }) =>
  new Promise<number>(resolve => {
    const begin = () => {
      const begun = performance.now()
      const look = () => {
        const found = [...document.querySelectorAll(selector)]
        if (found.filter(one => one.checkVisibility({ opacityProperty: true })).length < count)
          requestAnimationFrame(look)
        else resolve(performance.now() - begun)
      }
      look()
    }
    addEventListener('click', begin, { capture: true, once: true })
  })
