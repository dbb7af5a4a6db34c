import Casino.Penthouse
import Casino.Ui

TeaserTile {
    title: Tr.text("penthouseparty.title")
    picture: "penthouseparty/hero"
    line: Tr.text("penthouseparty.intro")
    onClicked: {
        if (locked)
            return;
        if (PenthouseParty.hasNotification)
            PenthouseParty.openPanel(); // a won floor needs no explanation
        else
            PenthouseParty.openInfo();
    }
}
