// What the backend's offer templates show. They are delivered with the offers, not with the client's own screens.
const P = require("paint");

const big = draw => P.picture(760, 420, draw, { left: 260, top: 112, density: 1.5 });
const thrown = list => P.chips(list.map(([x, y, r, tilt, turn, set]) => [x, y, r, tilt, turn, set]));

exports["nativeoffers/templates/big-win"] = big(() => {
    P.heap(640, 448, 290, 176, 31, 7);
    P.stacks([[474, 376, 9, 0], [806, 376, 9, 2], [410, 424, 6, 2], [870, 424, 6, 0]], 43);
    P.glow(640, 338, 160, 28, "#7A2E00", 0.9);
    P.crown(640, 338, 262, -4);
    thrown([[366, 226, 30, 0.7, -32, 1], [916, 220, 32, 0.62, 28, 0], [440, 178, 18, 0.5, 20, 0], [846, 172, 19, 0.8, -20, 1]]);
    P.sparkles([[534, 268, 17], [768, 186, 16], [392, 310, 13], [890, 312, 16], [690, 372, 14], [560, 384, 11], [626, 262, 12]]);
});
exports["nativeoffers/templates/jokers"] = big(() => {
    P.heap(640, 452, 270, 90, 29, 5);
    for (const [dx, turn, size] of [[-170, -26, 200], [170, 26, 200], [-88, -13, 240], [88, 13, 240]])
        P.kit("1f0cf", 640 + dx, 320 + Math.abs(dx) * 0.16, size, { turn, shadow: 6 });
    P.kit("1f0cf", 640, 296, 290, { shadow: 8 });
    for (const [x, y, r, k] of [[380, 420, 26, 5], [900, 420, 26, 4], [430, 440, 19, 3], [848, 442, 19, 5]]) P.gem(x, y, r, P.RARITY[k]);
    P.sparkles([[470, 200, 15], [812, 190, 17], [372, 300, 12], [908, 300, 13], [640, 140, 14]], "#FFC8F0");
});
exports["nativeoffers/templates/party"] = big(() => {
    P.heap(640, 448, 280, 130, 31, 9);
    for (const [x, y, size, turn] of [[470, 270, 190, -14], [812, 262, 200, 12], [640, 236, 280, 0]]) P.kit("1f388", x, y, size, { turn, shadow: 6 });
    P.kit("1f381", 430, 402, 120, { turn: -6, shadow: 6 });
    P.kit("1f389", 862, 398, 120, { turn: 8, shadow: 6 });
    P.sparkles([[540, 160, 14], [752, 150, 15], [372, 300, 12], [908, 300, 13]]);
});
exports["nativeoffers/templates/autumn"] = big(() => {
    P.heap(640, 448, 280, 150, 31, 9);
    P.kit("1f383", 452, 372, 150, { turn: -8, shadow: 6 });
    P.kit("1f330", 838, 396, 110, { turn: 12, shadow: 6 });
    P.kit("1f342", 640, 262, 260, { turn: -10, shadow: 8 });
    for (const [x, y, size, turn] of [[350, 220, 74, -40], [930, 210, 84, 30], [452, 168, 52, 60], [836, 160, 48, -70]])
        P.kit("1f341", x, y, size, { turn, shadow: 3 });
    P.sparkles([[540, 210, 14], [752, 200, 15], [400, 320, 11], [884, 318, 12]]);
});

// The cards of a row: the good above, room for its amount below.
const card = (colors, draw) => P.picture(320, 550, (x, w, h) => {
    P.rect(0, 0, w, h, P.down(0, h, colors));
    P.rays(160, 170, 330, 18, "#FFF3D0", 0.35);
    P.glow(160, 170, 170, 160, "#FFF6C9", 0.7);
    draw();
    P.rect(0, 200, w, 350, P.down(200, 300, [P.alpha(colors[2], 0), P.alpha(P.darker(colors[2], 1.9), 0.88)]));
    P.corners(22);
});
exports["nativeoffers/templates/card chips"]
    = card(["#FFB03A", "#D6408F", "#5A1A9A"], () => P.stacks([[110, 180, 7, 1], [210, 180, 8, 0], [160, 226, 5, 2]], 44));
exports["nativeoffers/templates/card treasure"]
    = card(["#FFE27A", "#F5862A", "#8A1A5A"], () => P.chest(160, 256, 220, { open: true, rank: 3, stone: P.RARITY[4] }));
exports["nativeoffers/templates/card jokers"] = card(["#FF8AD0", "#B42FC4", "#3A1494"], () => {
    P.kit("1f0cf", 112, 176, 150, { turn: -14, shadow: 5 });
    P.kit("1f0cf", 198, 164, 170, { turn: 10, shadow: 5 });
});
exports["nativeoffers/templates/card wheel"] = card(["#8AE8FF", "#3F6AF5", "#1B1478"], () => P.token(160, 150, 92, 3));
for (const rarity of P.range(7))
    exports[`nativeoffers/templates/card wheel-r${rarity + 1}`] = card(["#8AE8FF", "#3F6AF5", "#1B1478"], () => P.token(160, 150, 92, rarity));
