pragma ComponentBehavior: Bound

import QtQuick
import Casino.OfferChain
import Casino.Ui

/// A page for each chain that can be played.
FeatureScene {
    id: scene

    property var chains: OfferChain.state.playable
    property bool emptying: false
    /// Done to the last step. One may begin anew at once, and then has another page.
    property var finished: []
    readonly property offerChainData chain: chains[pager.currentIndex] ?? OfferChain.state.chain(-1)

    function follow() {
        if (emptying)
            return;
        chains = OfferChain.state.playable;
        if (chains.length === 0)
            closeScene();
    }
    /// The pages stay until the step that was done has left the screen.
    function hold() {
        chains = Array.from(chains);
        emptying = true;
        leaving.restart();
    }

    inRoom: false // each page brings its own world
    until: chain.end
    Component.onCompleted: {
        const wanted = chains.findIndex(chain => chain.chainId === parameter.chainId);
        if (chains.length === 0)
            closeScene();
        else
            pager.positionViewAtIndex(Math.max(0, wanted), ListView.Beginning);
    }
    world: [
        ListView {
            id: pager

            x: (1280 - width) / 2
            width: Math.max(1280, scene.width)
            height: 720
            orientation: ListView.Horizontal
            snapMode: ListView.SnapOneItem
            highlightRangeMode: ListView.StrictlyEnforceRange
            highlightMoveDuration: Theme.motion.screen
            boundsBehavior: Flickable.StopAtBounds
            interactive: count > 1
            cacheBuffer: 4000
            model: RecordModel { records: scene.chains; key: "chainId" }
            delegate: ChainPage { width: pager.width; height: 720; sky: Math.max(0, 720 * 1280 / scene.width - 719) }
        },
        PageDots {
            visible: pager.count > 1
            anchors.horizontalCenter: parent.horizontalCenter
            y: 684
            count: pager.count
            current: pager.currentIndex
            onChosen: page => pager.currentIndex = page
        }
    ]

    Connections {
        target: OfferChain

        function onUpdated() {
            scene.follow();
        }
        // A chain may rest after a step.
        function onCollectUpdate(chainId: int) {
            if (scene.emptying || OfferChain.state.chain(chainId).cooling)
                scene.hold();
        }
        // The last step has also filled the bar: it leaves once the bar's prize has been seen.
        function onOnlyProgressBarUpdate(chainId: int) {
            if (OfferChain.state.chain(chainId).cooling) {
                scene.hold();
                leaving.stop();
            }
        }
        function onEventEmptyUpdate(chainId: int) {
            scene.finished = [...scene.finished, chainId];
            scene.hold();
        }
    }
    Timer {
        id: leaving

        interval: 2000
        onTriggered: {
            scene.emptying = false;
            scene.chains = scene.chains.filter(chain => !scene.finished.includes(chain.chainId));
            scene.finished = [];
            scene.follow();
        }
    }
}
