/** How many of a request's messages the resident hasn't read. */
export const getNotificationCount = (notifications?: readonly { read: boolean }[] | null): number =>
  notifications?.filter(({ read }) => !read).length ?? 0;
