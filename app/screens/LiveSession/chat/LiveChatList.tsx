export const LiveChatList = () => null
