import { useRef, useState } from 'react'
import { ReportActionSheet } from '../../../components/listings/ReportActionSheet.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { PhotoViewer } from '../../../components/ui/photos/PhotoViewer.tsx'
import type { ActionSheetHandle } from '../../../components/ui/sheets/ActionSheet.tsx'
import { settings } from '../../../settings.ts'
import { Shown } from '../Shown.tsx'
import { leaf } from './Avatars.tsx'

const photos = [settings.defaultPhotoUrl, leaf]

export const Photos = () => {
  const [isOpen, setIsOpen] = useState(false)
  const sheet = useRef<ActionSheetHandle>(null)
  return (
    <>
      <Shown as="PhotoViewer: opened on the second of two">
        <Button secondary height={48} title="Photos" onPress={() => setIsOpen(true)} />
        <PhotoViewer photos={isOpen ? photos : undefined} startAt={1} close={() => setIsOpen(false)} />
      </Shown>
      <Shown as="ReportActionSheet: of a person">
        <Button secondary height={48} title="Report a person" onPress={() => sheet.current?.show()} />
        <ReportActionSheet ref={sheet} path="/shop/rowan" />
      </Shown>
    </>
  )
}
