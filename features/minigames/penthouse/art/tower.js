const P = require("paint");
const { skyline, chevrons } = require("./parts.js");

/** The shaft before the night, and the ground of the desk below it. The car stands at 58, 146. */
exports["penthouseparty/tower"] = P.picture(340, 638, () => {
    P.sow(6);
    P.rect(0, -15, 340, 638, P.down(0, 330, ["#10105C", [0.25, "#3A24A8"], [0.6, "#B848C0"], "#FF9A7A"]));
    P.starField(60, 0, -12, 340, 140);
    skyline(-6, 340, 460, [
        { top: 150, spread: 46, color: "#5A2CB0", lit: 0.3 },
        { top: 262, spread: 46, color: "#1C1060", lit: 0.55 },
    ]);
    P.softBox(44, 150, 252, 300, 4, 10, 0.6);
    P.disc(170, 150, 94, P.brass(50, 200));
    P.disc(170, 150, 90, P.down(60, 150, ["#1C8C90", "#0C3048"]));
    for (let turn = -84; turn <= 84; turn += 12)
        P.at(170, 150, 1, turn, () => P.poly([-0.6, -30, -3, turn % 24 ? -76 : -85, 3, turn % 24 ? -76 : -85, 0.6, -30], "#F0C470"));
    P.box(44, 132, 252, 330, 10, P.brass(110, 600));
    P.box(48, 136, 244, 330, 7, "#0E4858");
    for (let y = 150; y < 440; y += 24) for (const cx of [53, 287]) P.lamp(cx, y, 2.6);
    P.rect(0, 452, 340, 175, P.down(452, 623, ["#3A2794", "#1D1257"]));
    P.rect(0, 448, 340, 7, P.brass(447, 457));
    P.box(0.75, -14.25, 338.5, 636.5, 22, P.down(-15, 623, ["#A996FF", "#33A996FF"]), 1.5);
    P.at(0, -15, 1, 0, () => P.corners(22));
}, { top: -15 });

const LAMPS = [[-46, "#1C90FF"], [-23, "#FF9A28"], [0, "#1C90FF"], [23, "#FF9A28"], [46, "#1C90FF"]];
const TILES = ["#C04BD6", "#5A1CB8", "#3FB0F0", "#4A14A0"];
const WALLS = [["#123A7A", "#1C6CB8", "#4AC0D8"], ["#3A0E62", "#A02C8C", "#F0705C"], ["#240A68", "#6A1CC0", "#C03CC8"], ["#240A68", "#6A1CC0", "#C03CC8"]];

/** What waits behind the doors: with every floor there is more of it. */
for (const party of [1, 2, 3, 4])
    exports[`penthouseparty/party ${party}`] = P.picture(224, 306, () => {
        P.sow(party);
        P.rect(0, 0, 224, 306, P.down(0, 264, WALLS[party - 1]));
        P.additive(() => LAMPS.slice(party > 2 ? 0 : 1, party > 2 ? 5 : 4).forEach(([turn,
            color]) => P.at(112, 48, 1, turn, () => P.beam(0, 0, 3, 0, 250, 30, color, 0.7))));
        P.rect(0, 240, 224, 70, "#2A0C60");
        for (const row of P.range(4))
            for (let q = -5; q < 5; q++) {
                const near = 26 + row * 6, far = near + 6, Y = 241 + row * 16;
                P.poly([113 + q * near, Y, 111 + (q + 1) * near, Y, 111 + (q + 1) * far, Y + 15, 113 + q * far, Y + 15], TILES[(q + 8 + row) % 4]);
            }
        P.glow(112, 194, 110, 90, "#FFD25A", 0.8);
        if (party > 3) P.confetti(22, 20, 30, 180, 190);
        if (party > 2) {
            P.line([112, 0, 112, 26], "#E6E0FF", 2);
            P.kit("1faa9", 112, 46, 64);
            P.sparkle(136, 30, 11);
            P.sparkle(88, 66, 7);
        } else P.line([0, 18, 60, 34, 112, 38, 164, 34, 224, 18], P.alpha("#FFE9A0", 0.8), 2);
        if (party < 3) for (const [cx, cy] of [[30, 27], [62, 35], [112, 39], [162, 35], [194, 27]]) P.lamp(cx, cy, 4.5);
        if (party > 1) {
            P.kit("1f388", 50, 58, 64, { flip: true });
            P.kit("1f388", 174, 54, 62, { hue: 180 });
        }
        P.glow(112, 116, 110, 44, "#240A68", 0.8);
        if (party > 2) P.kit("1f942", 46, 204, 60, { turn: -8 });
        if (party > 3) P.kit("1f389", 178, 204, 56);
        P.stacks(party > 1 ? [[112, 240, 9, 1], [80, 268, 3, 0], [144, 268, 4, 2]] : [[112, 258, 4, 1], [84, 268, 2, 0]], 23);
    });

/** The left half of the doors; its inner edge stays in sight when they are open. */
exports["penthouseparty/door"] = P.picture(112, 306, () => {
    P.rect(0, 0, 112, 306, P.across(0, 112, ["#8A5420", [0.3, "#C98E44"], [0.7, "#E6B868"], "#C08238"]));
    for (const inset of [0, 9])
        P.box(10 + inset, 14 + inset, 72 - 2 * inset, 278 - 2 * inset, 4, P.alpha(inset ? "#FFF0C0" : "#5E3410", 0.55), inset ? 1.5 : 3);
    P.inside(() => {
        for (const turn of P.range(9)) P.at(90, 153, 1, turn * 22.5 - 180, () => P.poly([0, 0, -5, -150, 5, -150], P.alpha("#7C4519", 0.28)));
        P.disc(90, 153, 30, P.alpha("#7C4519", 0.35));
        P.disc(90, 153, 24, P.brass(128, 178));
    }, () => P.box(20, 24, 52, 258, 3));
    P.rect(91, 0, 21, 306, P.across(91, 112, ["#A8681E", [0.5, "#F0BC60"], "#FFF6D8"]));
    chevrons(101, 10, 294);
    P.rect(111, 0, 1, 306, "#5E3410");
});

/** Between one floor and the next. */
exports["penthouseparty/slab"] = P.picture(224, 41, () => {
    P.rect(0, 0, 224, 41, "#08283A");
    P.rect(0, 3, 224, 8, P.brass(3, 11));
    P.rect(0, 30, 224, 8, P.brass(30, 38));
    for (let left = 12; left < 220; left += 40) P.lamp(left + 10, 20, 4);
});

exports["penthouseparty/sign"] = P.picture(140, 76, () => {
    P.softBox(8, 10, 124, 56, 12, 6, 0.7);
    P.box(4, 4, 132, 62, 14, P.brass(-2, 90));
    for (const i of P.range(3)) {
        P.box(11 + i * 40, 10, 38, 50, 8, P.down(10, 60, ["#14061C", "#3A1424"]));
        P.glow(30 + i * 40, 35, 24, 28, "#FF8A1E", 0.55);
    }
});

for (const [address, size] of [["tile", 128], ["hero", 260]])
    exports[`penthouseparty/${address}`] = P.picture(size, size, () => P.at(0, 0, size / 128, 0, () => {
        P.glow(64, 70, 62, 60, "#FF9AE0", 0.7);
        P.softBox(30, 24, 68, 94, 8, 5, 0.6);
        P.disc(64, 34, 30, P.brass(4, 60));
        P.disc(64, 34, 26, P.down(8, 40, ["#1C8C90", "#0C3048"]));
        for (const turn of [-60, -30, 0, 30, 60]) P.at(64, 34, 1, turn, () => P.poly([0, -6, -2, -24, 2, -24], "#F0C470"));
        P.box(26, 28, 76, 92, 8, P.brass(20, 140));
        P.inside(() => {
            P.rect(32, 34, 64, 82, P.down(34, 116, ["#240A68", "#8A2CD0", "#F05CC0"]));
            P.additive(() => [-30, 0, 30].forEach(turn => P.at(64, 44, 1, turn, () => P.beam(0, 0, 2, 0, 80, 14, turn ? "#1C90FF" : "#FF9A28", 0.8))));
            P.kit("1faa9", 64, 52, 32);
            P.stacks([[64, 104, 5, 1], [50, 112, 2, 0], [78, 112, 2, 2]], 11);
        }, () => P.box(32, 34, 64, 82, 4));
        P.mirrored(64, () => {
            P.rect(32, 34, 12, 82, P.across(32, 44, ["#A8681E", "#F0BC60", "#FFF6D8"]));
            for (let y = 42; y < 112; y += 12) P.line([34, y + 5, 38, y, 42, y + 5], "#AA7C4519", 1.6);
        });
        P.sparkle(96, 30, 9);
    }));

for (const [address, turn, color] of [["up", 0, ["#C8FFD8", "#3FD080", "#0E7A4A"]], ["down", 180, ["#FFD0DC", "#FF5C8A", "#A8103E"]]])
    exports[`penthouseparty/${address}`] = P.picture(96, 96, () => {
        P.disc(48, 50, 42, P.brass(0, 110));
        P.disc(48, 50, 37, P.down(10, 90, ["#1C8C90", "#0C3048"]));
        P.at(48, 50, 1, turn, () => P.poly([0, -26, 26, 4, 11, 4, 11, 24, -11, 24, -11, 4, -26, 4], P.down(-26, 24, turn ? [...color].reverse() : color)));
    });
