const P = require("paint");

/** Wood, silver, jewels: one for each stage. */
const CHESTS = [
    { wood: ["#D88C48", "#A05424", "#643014"], rank: 1 },
    { wood: ["#6A8CE8", "#3A50B8", "#1C2468"], metal: ["#FFFFFF", "#C4CCE8", "#6A74A0"], rank: 2 },
    { wood: ["#E04A78", "#A01C50", "#5C0A34"], rank: 3, stone: P.RARITY[2] },
];

function leaf(cx, cy, degrees, size, light, dark) {
    P.at(cx, cy, size / 100, degrees, () => {
        P.outline([[0, 0], [-34, -18, -30, -70, 0, -100], [30, -70, 34, -18, 0, 0]], P.down(-100, 0, [light, dark]));
        P.outline([[0, 0], [0, -100], [30, -70, 34, -18, 0, 0]], "#26021E22");
        P.line([0, 0, 0, -90], P.alpha(P.lighter(light, 1.3), 0.55), 1.8);
        for (let y = -16; y > -72; y -= 15) P.line([-15, y - 14, 0, y, 15, y - 14], P.alpha(P.lighter(light, 1.3), 0.25), 1.2);
    });
}

function plant(cx, cy, size, light, dark, turn = 0) {
    for (const d of [-72, 72, -46, 46, -18, 16]) leaf(cx, cy, d + turn + P.rnd(-6, 6), size * (1 - Math.abs(d) / 300), light, dark);
}

const PIPS = [
    [], [[0, 0]], [[-16, -16], [16, 16]], [[-17, -17], [0, 0], [17, 17]], [[-16, -16], [16, -16], [-16, 16], [16, 16]],
    [[-17, -17], [17, -17], [0, 0], [-17, 17], [17, 17]], [[-16, -18], [16, -18], [-16, 0], [16, 0], [-16, 18], [16, 18]]
];

/** Its face is 72 wide; without a number it is a gift. */
function die(value) {
    const [top, side, front] = value ? ["#E6E0FF", "#9C8CD8", ["#FFFFFF", "#DCD4FA"]] : ["#FFD25A", "#B85E04", ["#FFF6C9", "#FFC43A"]];
    P.glow(4, 40, 56, 14, "#08031F", 0.7);
    P.box(-33, -41, 76, 74, 17, P.lin(-30, -40, 44, 30, [top, side]));
    P.box(-39, -33, 72, 72, 16, P.down(-33, 39, front));
    P.box(-29, -29, 52, 5, 2.5, "#AAFFFFFF");
    if (value) for (const [x, y] of PIPS[value] ?? []) P.disc(x - 3, y + 3, 7.4, "#3A1296");
    else P.kit("1f381", -3, 2, 54);
}

/** A leather cup, 80 wide and 100 high around 0, 0. */
function cup() {
    P.outline([[-40, -46], [40, -46], [31, 42], [0, 54, -31, 42]], P.across(-40, 40, ["#7C3A1C", [0.3, "#D98C4C"], "#5A2414"]));
    P.outline([[-37, -22], [0, -8, 37, -22]], "#F5CE7E", 5);
    P.outline([[-31, 33], [0, 45, 31, 33]], "#F5CE7E", 4);
    for (let y = -4; y < 30; y += 10) {
        P.line([-4, y, 4, y + 6], "#FFE9C0", 1.8);
        P.line([4, y, -4, y + 6], "#FFE9C0", 1.8);
    }
    P.oval(0, -46, 42, 13, "#E8A862");
    P.oval(0, -46, 35, 9, "#2E0E10");
}

module.exports = { CHESTS, leaf, plant, die, cup };
