pragma ComponentBehavior: Bound

import QtQuick
import Casino.OfferChain
import Casino.Ui

/// One chain in its world. It keeps showing the steps that it knows until a step that was done has left the screen.
Item {
    id: page

    required property offerChainData record
    /// What is free above the page.
    property real sky: 0
    /// On a tablet, there is room for the name and the bar.
    readonly property bool high: sky > 100
    readonly property offerChainData chain: record
    property var steps: record.shownTiles
    property bool moving: false
    /// Points of the bar before the step that is done now.
    property int pointsBefore: 0
    /// The last step is done, and what there is to say of the bar then.
    property bool finished: false
    property string farewell
    readonly property var barPrize: chain.progressBar.required > 0 ? RewardHelper.of(chain.progressBar.reward)[0] : undefined
    readonly property var places: OfferChain.places(chain.small)

    function take() {
        const first = tiles.itemAt(0) as ChainTile;
        // A message that comes twice completes nothing.
        if (!first || first.collected || OfferChain.state.chain(chain.chainId).shownTiles[0]?.order === first.record.order)
            return;
        moving = true;
        steps = Array.from(steps);
        if (first.record.points > 0 && chain.progressBar.required > 0)
            flight.send(first.pointsPicture, currency, first.record.points);
        if (first.record.tier > 0)
            ScenesManager.showPopupScene("offerchain/scenes/paymentrewardscene", {
                rewards: first.goods, finished: finished, line: wordOnBar(pointsBefore)
            });
        pointsBefore = OfferChain.state.chain(chain.chainId).progressBar.collected;
        first.collect();
        next.start();
    }
    /// Says that a purchase has filled the bar, or that its prize is lost with the last step.
    function wordOnBar(before: int): string {
        const bar = OfferChain.state.chain(chain.chainId).progressBar;
        if (bar.collected < pointsBefore) // the chain has begun anew
            return "";
        if (bar.collected < bar.required)
            return finished ? Tr.text("offer-chain.bar_missed", {collected: bar.collected, required: bar.required}) : "";
        return before < bar.required && barPrize
            ? Tr.text("offer-chain.bar_full") + " " + barPrize.phrase
            : "";
    }
    function follow() {
        if (!moving)
            steps = Qt.binding(() => record.shownTiles);
    }

    Component.onCompleted: pointsBefore = chain.progressBar.collected

    Connections {
        target: OfferChain

        function onCollectUpdate(chainId: int) {
            if (chainId === page.chain.chainId)
                page.take();
        }
        function onEventEmptyUpdate(chainId: int) {
            if (chainId !== page.chain.chainId)
                return;
            page.finished = true;
            page.farewell = page.wordOnBar(page.chain.progressBar.required);
            page.take();
        }
        // The steps wait until the prize has been seen.
        function onOnlyProgressBarUpdate(chainId: int) {
            if (chainId === page.chain.chainId)
                page.steps = Array.from(page.steps);
        }
    }
    Timer {
        id: next

        interval: 2000
        onTriggered: {
            if (page.finished)
                return; // the page goes
            page.moving = false;
            page.steps = page.steps.slice(1); // a chain that begins anew has a step of that number again
            page.follow();
        }
    }
    // The next chain's world begins where this one ends. On a tablet its first lines go on up to the screen's edge.
    Item {
        y: -page.sky
        width: page.width
        height: page.height + page.sky
        clip: true

        Scenery { anchors.fill: parent; visible: !land.whole }
        // A low one lies behind the head, and a high one is the whole world.
        RemoteImage {
            id: land

            readonly property bool whole: height > 480

            x: (page.width - width) / 2
            y: whole ? page.sky : 0
            width: 1680
            scale: Math.max(1, page.width / width, whole ? 720 / height : 0)
            transformOrigin: Item.Top
            url: page.chain.folder ? page.chain.folder + "header.png" : ""
        }
        Item {
            id: above

            visible: land.whole
            x: land.x
            width: land.width
            // Down to where the land has the colour of its own lower edge: no line is seen between them.
            height: page.sky > 1 ? page.sky + 14 : page.sky
            clip: true

            // So small that no star is left to become a stripe. Half of its first line has but one colour.
            // In whole pixels it can be a little lower than 36, so it begins above the edge.
            RemoteImage {
                y: -0.8 * above.height
                width: 84
                height: 36
                url: page.sky > 0 ? land.url : ""
                transform: Scale { xScale: land.width / 84; yScale: above.height * 2 }
            }
        }
    }
    Item {
        x: (parent.width - width) / 2
        width: 1280
        height: 720

        RemoteImage {
            x: Theme.space.edge + Stage.notch - parent.x
            y: page.high ? 14 - page.sky : 8
            width: page.high ? 480 : 360
            height: width / 5
            localized: true
            url: page.chain.folder ? page.chain.folder + "headline_{locale}.png" : ""
        }
        Panel {
            id: bar

            visible: page.chain.progressBar.required > 0
            x: page.high ? 390 : 450
            y: page.high ? 140 - page.sky : 14
            width: 500
            height: 52

            ProgressBar {
                x: 46
                y: 14
                width: 270
                height: 24
                kind: ProgressBar.Value
                progress: page.chain.progressBar.collected / Math.max(1, page.chain.progressBar.required)
            }
            Headline {
                x: 324
                width: 110
                anchors.verticalCenter: parent.verticalCenter
                text: page.chain.progressBar.collected + " / " + page.chain.progressBar.required
            }
            RemoteImage {
                id: currency
                x: -24
                y: -8
                width: 66
                height: 66
                url: page.chain.folder ? page.chain.folder + "progress-currency.png" : ""
            }
            Glow { x: 400; y: -48; width: 150; height: 140; color: Theme.color.glowValue; opacity: 0.8 }
            RewardPicture { x: 434; y: -16; width: 82; height: 82; reward: page.barPrize }
            Badge { x: 475 - width / 2; y: 56; kind: Badge.Best; size: Theme.size.text; text: page.barPrize?.amountPlain ?? "" }
        }
        Repeater {
            model: Math.max(0, Math.min(page.steps.length, page.places.length) - 1)

            RemoteImage {
                required property int index
                readonly property point from: page.places[index]
                readonly property point to: page.places[index + 1]

                x: (from.x + to.x + (index ? 0 : 36)) / 2 - width / 2
                y: 372
                width: index ? 40 : 50
                height: width
                rotation: index % 2 ? 28 : -28
                url: page.chain.folder ? page.chain.folder + "arrow.png" : ""
            }
        }
        Repeater {
            id: tiles

            model: RecordModel { records: page.steps; key: "order" }

            ChainTile {
                chain: page.chain
                places: page.places
                share: page.chain.small ? 0.684 : 0.86
            }
        }
        Column {
            visible: page.finished
            x: 360
            y: 300
            width: 860
            spacing: Theme.space.card

            Lettering {
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
                text: Theme.buttonText(Tr.text("offer-chain.finished"))
                size: Theme.size.hero * 0.7
            }
            Headline {
                width: parent.width
                text: page.farewell
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                font.pixelSize: Theme.size.section
            }
        }
        PointsFlight { id: flight; anchors.fill: parent; url: currency.url }
    }
}
