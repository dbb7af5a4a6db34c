import Casino.Cards
import Casino.Ui

/// A pack that was won carries the headline of its book.
RewardView {
    id: view
    replacesPicture: true

    PackView {
        anchors.centerIn: parent
        width: Math.min(view.width, view.height * 300 / 418)
        theme: view.reward?.kind ?? ""
    }
}
