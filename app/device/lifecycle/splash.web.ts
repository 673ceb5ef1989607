/** The page shows its splash by itself, long before this script runs. */
export function holdSplash() {}

export function hideSplash() {
  const splash = document.getElementById('splash')
  if (!splash) return
  splash.classList.add('leaving')
  setTimeout(() => splash.remove(), 300)
}
