import QtQuick
import Casino.Clubs
import Casino.Ui

/// What the chat shows: messages of members, and news of the club.
Row {
    id: filters

    component Filter: CheckBox {
        readonly property real wanted: 66 + caption.implicitWidth

        implicitWidth: Math.min(200, wanted)
        height: Theme.measure.close
        look: "well"

        Caption { id: caption; visible: false; text: parent.text; size: Theme.size.text; family: Theme.font.text }
    }

    spacing: Theme.space.tile

    Filter { text: Tr.text("clubs.filter_members"); checked: ClubChat.showsPosts; onToggled: on => ClubChat.showsPosts = on }
    Filter { text: Tr.text("clubs.filter_news"); checked: ClubChat.showsNews; onToggled: on => ClubChat.showsNews = on }
}
