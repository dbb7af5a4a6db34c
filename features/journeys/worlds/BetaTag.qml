import Casino.JourneyWorlds
import Casino.Ui

/// The journey is still being tried out.
Badge {
    kind: Badge.Rank
    text: JourneyWorlds.beta ? "BETA" : ""
    size: Theme.size.least
}
