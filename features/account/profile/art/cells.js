// The grounds of the racks' cells: 138 x 143, with 12 around them for light and shadow.

const P = require("paint");

const WORLDS = {
    room: { mine: ["#6A50DC", "#35238E"], sale: ["#9A48C8", "#431A7E"], chosen: ["#B884FF", "#5A34C8"], rim: "#D0B0FF", light: "#E8C8FF" },
    boutique: { mine: ["#1C9CA8", "#07485C"], sale: ["#14607C", "#072C48"], chosen: ["#58D8C8", "#08666C"], rim: "#FFDD8A", light: "#FFF0C0" },
};

function well(chosen) {
    P.box(12, 12, 138, 143, 16, chosen ? "#0B0630" : P.down(12, 155, ["#0B0630", "#6A50DC"]));
    P.box(12, 12, 138, 141.5, 16, P.down(12, 155, ["#0B0630", "#20145E"]));
    P.disc(81, 70, 28);
    P.stroke("#8E78F0", 7);
    P.line([62, 89, 100, 51], "#8E78F0", 7);
}

function card(world, face, chosen) {
    P.layer(chosen ? {} : { shadow: 3 }, () => P.box(12, 12, 138, 143, 16, P.down(12, 155, [chosen ? "#FFFFFF" : world.rim, face[1], face[1]])));
    P.box(13.5, 13.5, 135, 140, 14.5, P.down(12, 155, face));
    P.inside(() => P.glow(81, 66, 68, 58, chosen ? "#FFFFFF" : world.light, chosen ? 0.7 : 0.45));
}

for (const [name, world] of Object.entries(WORLDS)) {
    for (const kind of name === "room" ? ["none", "mine", "sale"] : ["mine", "sale"]) {
        for (const chosen of [false, true]) {
            exports[`profile/${name} cell ${kind}${chosen ? " chosen" : ""}`] = P.picture(162, 167, () => {
                if (chosen) {
                    P.layer({ blur: 4 }, () => P.box(8, 8, 146, 151, 20, "#903FE3A4"));
                    P.box(9, 9, 144, 149, 19, "#7DF5C6");
                }
                if (kind === "none")
                    well(chosen);
                else
                    card(world, chosen ? world.chosen : world[kind], chosen);
            });
        }
    }
}
