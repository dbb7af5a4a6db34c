import QtQuick
import Casino.PlusCalendar2
import Casino.Ui

/// A full screen in the world of its season. Its head has a title, room for more, the buttons and the time left.
FeatureScene {
    id: scene

    readonly property SeasonCalendar calendar: PlusCalendar2.calendar(parameter.eventSlug ?? "")
    readonly property string theme: calendar.theme
    readonly property var colors: AssetManager.palette("pluscalendar2")
    property string heading: Tr.text(calendar.titleKey)
    /// What stands between the title and the buttons.
    property alias middle: middle.data
    property bool isMain: false
    property alias airs: air.visible
    property alias daysRoundedUp: season.roundedUp

    headed: true
    closable: false
    backdrop: `pluscalendar2/${theme}/backdrop`

    Keys.onEscapePressed: closeScene()
    Keys.onBackPressed: closeScene()

    SeasonTies { scene: scene; calendar: scene.calendar; closesWithAll: true; heard: !scene.isMain; keepsOffersAway: scene.isMain }
    ParticleFlight {
        id: air

        readonly property bool falls: scene.theme === "blossom"

        x: -parent.x
        y: -92
        width: scene.width
        height: scene.height
        points: falls ? [Qt.point(width / 2, -30), Qt.point(width / 2 + 160, height + 30)]
            : [Qt.point(width / 2, height + 30), Qt.point(width / 2, -30)]
        pictures: [`pluscalendar2/${scene.theme}/air`]
        spread: width / 2
        noise: 60
        size: 30
        spawnCount: 9
        interval: 1400
        shortest: 9000
        longest: 15000
        opacities: [0, 1, 1, 0]
        turns: falls ? [] : [0]
        loops: true
        Component.onCompleted: play()
    }
    Item {
        parent: scene // over the skin's bar
        z: 2
        width: scene.width
        height: 116

        Lettering {
            id: title
            x: Theme.space.edge + Stage.notch
            y: scene.barred ? (Theme.measure.topBar - height) / 2 : lines > 1 ? 12 : 30
            width: Math.min(implicitWidth, 252)
            text: scene.barred ? Theme.buttonText(scene.heading)
                : Theme.buttonText(scene.heading).replace("-", "- ").replace(/ (?=[^ ]*$)/, "\n")
            look: scene.titleLook
            size: lines > 1 ? 48 : 54

            readonly property int lines: text.includes("\n") ? 2 : 1
        }
        Item {
            id: middle
            x: title.x + 292
            y: scene.barred ? 4 : 14
            width: tools.x - x - Theme.space.group
            height: 92
        }
        SeasonTools {
            id: tools
            x: parent.width - width - Theme.space.edge - Stage.notch
            y: 14
            calendar: scene.calendar
            leadsBack: !scene.isMain
            onBack: scene.closeScene()
        }
        TimeLeft {
            visible: scene.isMain && season.running
            x: tools.x
            y: 76
            width: tools.width
            height: 34
            size: Theme.size.small
            text: season.words

            SeasonTime { id: season; until: scene.calendar.end }
        }
    }
}
