import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { RouteParams } from '../../navigation/routes.ts'

type Params = NonNullable<RouteParams['EditListingOnlyStep']>

/** The editor once had a screen for each part: whoever is still led to one finds that part of the form. */
export const partOfForm = (part: Params['part']) =>
  function Part({ route }: { route: { params?: Params } }) {
    const navigation = useNavigation()
    useEffect(() => {
      navigation.dispatch(StackActions.replace('EditListingOnlyStep', { listingId: route.params?.listingId, part }))
    }, [navigation, route])
    return null
  }
