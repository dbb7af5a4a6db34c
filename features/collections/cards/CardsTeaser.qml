import Casino.Cards

/// On the Events screen.
CardsTile { }
