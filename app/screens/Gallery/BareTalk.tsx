import { FlatList, Text } from 'react-native'
import { longTalk } from './longTalk.ts'

/** What a chat is compared with: its texts, and nothing else. */
export const BareTalk = () => <FlatList data={longTalk} renderItem={({ item }) => <Text>{item}</Text>} />
