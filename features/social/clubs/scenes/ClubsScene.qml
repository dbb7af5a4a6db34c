pragma ComponentBehavior: Bound

import QtQuick
import Casino.Clubs
import Casino.Ui

/// The club house. Who has no club finds the ways into one.
FeatureScene {
    id: scene

    readonly property var rooms: [
        {name: "overview", picture: "icons/home", text: "clubs.overview"},
        {name: "messages", picture: "clubs/icons/chat", text: "clubs.chat"},
        {name: "challenges", picture: "clubs/icons/challenge", text: "clubs.challenge"},
        {name: "jackpot", picture: "clubs/icons/jackpot", text: "clubs.jackpot"},
        {name: "ranks", picture: "clubs/icons/ranks", text: "clubs.ranks"}
    ]
    readonly property string at: pages.activeView?.name ?? ""
    readonly property bool isInside: rooms.some(room => room.name === at) || at === "edit_club"

    function sectionNamed(name: string): string {
        return rail.rooms.some(room => room.name === name) ? name : "overview";
    }
    function enter(section: string) {
        pages.activateViewByName(Clubs.inClub ? sectionNamed(section.toLowerCase()) : "club_info", true);
        pages.clearViewHistory();
    }
    function goBack() {
        if (at === "edit_club")
            pages.activateViewByName("overview");
        else if (isInside)
            closeScene();
        else if (!pages.activatePreviousView())
            closeSceneWithoutHistory();
    }

    whereabouts: ({goto: at})
    title: Tr.text("clubs.header_text_" + (at || "club_info"))
    backdrop: at === "challenges" ? "clubs/vault room" : "clubs/house"
    header: ChatFilters {
        visible: scene.at === "messages"
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
    }
    Component.onCompleted: enter(String(parameter.goto ?? ""))

    // Who has just joined sees his club first, wherever he wanted to go.
    ClubVisit { id: visit; onMoved: scene.enter("overview") }
    Connections {
        target: ClubMembership

        function onSaved() {
            if (scene.at === "edit_club")
                pages.activateViewByName("overview");
        }
        function onLeaderWanted() {
            pages.activateViewByName("overview");
            overview.manage();
        }
    }
    SideRail {
        id: rail
        visible: Clubs.inClub
        y: lying ? -10 : 0
        lying: scene.width < 1280
        current: scene.at === "edit_club" ? "overview" : scene.at
        rooms: scene.rooms.filter(room => room.name !== "jackpot" || ClubJackpots.exists)
        marked: (
            Clubs.hasNewMessages && scene.at !== "messages" ? ["messages"] : []
        ).concat(ClubChallenges.view.collectable ? ["challenges"] : [])
        onChosen: name => pages.activateViewByName(name)
    }
    SwitchViews {
        id: pages
        x: rail.visible && !rail.lying ? rail.width + 8 : 0
        y: rail.visible && rail.lying ? rail.height + 4 : 0
        width: parent.width - x
        height: parent.height - y

        ClubPage {
            name: "club_info"
            file: "membership/ClubIntro.qml"
            context: ({visit: visit})
            onPageWanted: page => pages.activateViewByName(page)
        }
        ClubPage { name: "search"; file: "membership/ClubSearch.qml"; context: ({visit: visit}) }
        ClubPage { name: "create_club"; file: "membership/ClubFormPage.qml"; context: ({isNew: true}); stays: true }
        ClubPage {
            name: "edit_club"
            file: "membership/ClubFormPage.qml"
            context: ({isNew: false})
            onPageWanted: page => pages.activateViewByName(page)
        }
        ClubPage {
            id: overview

            function manage() {
                page.managing = true;
            }

            name: "overview"
            file: "overview/ClubOverview.qml"
            onPageWanted: page => pages.activateViewByName(page)
        }
        ClubPage { name: "messages"; file: "chat/ClubMessages.qml"; onPageWanted: page => pages.activateViewByName(page) }
        ClubPage { name: "challenges"; file: "challenge/ChallengePage.qml" }
        ClubPage { name: "jackpot"; file: "jackpot/JackpotPage.qml" }
        ClubPage { name: "ranks"; file: "ranks/RanksPage.qml" }
    }
}
