import { exportTransactions } from '../../api/backendOperations.ts'
import { plainCall } from '../../api/query.ts'
import { renewSession } from '../../api/renewSession.ts'
import { showAlert } from '../../device/alert'
import { storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { bookingsExported, exportFailed, exportMyBookings } from '../../store/orders/orderExport.ts'
import { failureOf } from '../failureOf.ts'
import type { AppWatcher } from '../watcher.ts'

export const orderExportWatcher: AppWatcher = ({ latest }, { client, tokenStore }) => {
  latest(
    exportMyBookings,
    async (task, { payload }) => {
      await task.run(renewSession(client))
      const token = await task.wait(tokenStore.getToken())
      const answer = await task.run(plainCall(() => exportTransactions(payload, token)))
      // Whoever chose something else or closed the sheet meanwhile asks no more what became of it.
      const isAwaited = task.state().orderExport.isLoading
      if (answer.ok) return isAwaited && task.put(bookingsExported())
      const failure = failureOf(task, answer)
      if (isAwaited) return task.put(exportFailed(failure))
      showAlert({
        title: t('screen:booking:ExportOrdersTitle'),
        message: t('screen:form:Error'),
        buttons: [{ text: t('screen:form:Close') }],
      })
    },
    error => exportFailed(storableError(error)),
  )
}
