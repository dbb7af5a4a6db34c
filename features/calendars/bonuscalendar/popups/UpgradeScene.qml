pragma ComponentBehavior: Bound

import QtQuick
import Casino.BonusCalendar
import Casino.Ui

/// The upgrades of one machine.
PopupScene {
    id: scene

    readonly property int type: parameter.type ?? 0

    title: Tr.text(["dbc_default.production", "dbc_default.storage", "dbc_default.collection"][type] ?? "dbc_default.factory")
    panelWidth: 900
    spacing: Theme.space.tile

    Connections {
        target: DailyBonusCalendar
        function onJokerBailout() {
            scene.closeScene();
        }
    }
    Repeater {
        model: RecordModel {
            records: [BonusFactory.productionUpgrades, BonusFactory.storageUpgrades, BonusFactory.collectionUpgrades][scene.type]
            key: "name"
        }

        TalentUpgradeSlot {
            required property bonusUpgrade record
            width: scene.panelWidth - 2 * Theme.space.edge
            upgrade: record
        }
    }
}
