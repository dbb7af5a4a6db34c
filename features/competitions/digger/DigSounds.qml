import Casino.Digger
import Casino.Ui

/// The sounds of the field. Some have several takes.
Jukebox {
    id: jukebox

    function playOneOf(name: string, takes: int) {
        playTrack(name + "0" + (1 + Math.floor(Math.random() * takes)));
    }

    associatedFeature: Digger.name

    Track { name: "intro"; address: "dinodigger/Sounds/intro" }
    Track { name: "detector01"; address: "dinodigger/Sounds/detector01" }
    Track { name: "empty_field01"; address: "dinodigger/Sounds/empty_field01" }
    Track { name: "empty_field02"; address: "dinodigger/Sounds/empty_field02" }
    Track { name: "item_razo_field01"; address: "dinodigger/Sounds/item_razo_field01" }
    Track { name: "item_razo_field02"; address: "dinodigger/Sounds/item_razo_field02" }
    Track { name: "move_to_field"; address: "dinodigger/Sounds/move_to_field" }
    Track { name: "open_collect_layer"; address: "dinodigger/Sounds/open_collect_layer" }
    Track { name: "shovel01"; address: "dinodigger/Sounds/shovel01" }
    Track { name: "shovel02"; address: "dinodigger/Sounds/shovel02" }
    Track { name: "shovel03"; address: "dinodigger/Sounds/shovel03" }
    Track { name: "shovel04"; address: "dinodigger/Sounds/shovel04" }
    Track { name: "shovel_opponent"; address: "dinodigger/Sounds/shovel_opponent"; loop: true }
}
