const P = require("paint");

const M = 530; // its middle

/** The cabinet, from 270, 150 on, without the reels. */
exports["spinbot/machine"] = P.picture(520, 470, () => {
    const hull = inset => [
        [M - 186 + inset, 520 - inset], [M - 186 + inset, 270], [M - 186 + inset, 190 + inset, M - 110, 176 + inset, M, 176 + inset],
        [M + 110, 176 + inset, M + 186 - inset, 190 + inset, M + 186 - inset, 270], [M + 186 - inset, 520 - inset],
    ];
    P.box(M + 176, 392, 40, 60, 12, P.down(392, 452, ["#F0F4FF", "#5C68A8"]));
    P.outline(hull(0), P.gold(150, 620));
    P.outline(hull(9), P.down(180, 520, ["#9A5CFF", "#5A28C8", "#34148C"]));
    P.glow(M, 226, 150, 50, "#FFB8F0", 0.6);
    for (const [dx, y, r] of [[0, 228, 32], [-62, 236, 22], [62, 236, 22]]) {
        P.star(M + dx, y + 4, r, 0.48, 5, "#5A2500");
        P.star(M + dx, y, r, 0.48, 5, P.gold(y - r, y + r * 1.5));
    }
    for (const [dx, y] of [[181, 480], [181, 436], [181, 392], [181, 348], [181, 304], [181, 260], [164, 220], [128, 195], [86, 185], [43, 181], [0, 180]])
        for (const side of dx ? [-1, 1] : [1]) P.lamp(M + side * dx, y, 5.5);
    P.box(M - 166, 270, 332, 180, 20, P.gold(260, 480));
    P.box(M - 159, 277, 318, 166, 14, "#1A0C50");
    for (const i of P.range(3)) P.box(M - 154 + i * 104, 282, 100, 156, 10, "#F4F0FF");
    P.box(M - 204, 506, 408, 76, 18, "#1C0C5C");
    P.box(M - 204, 500, 408, 74, 18, P.down(500, 574, ["#8A5CF5", [0.12, "#5A30C8"], "#34188C"]));
    P.rect(M - 204, 552, 408, 8, P.gold(550, 564));
    P.box(M - 120, 466, 240, 76, 20, P.gold(460, 570));
    P.box(M - 112, 473, 224, 62, 14, P.down(473, 535, ["#14062C", "#8A4A14"]));
    P.stacks([[462, 526, 4, 1], [508, 522, 6, 0], [554, 524, 5, 1], [598, 526, 3, 2]], 22);
    P.stacks([[340, 572, 6, 0], [386, 586, 3, 1], [304, 588, 2, 2], [720, 576, 5, 1], [680, 588, 2, 0]], 25);
}, { left: 270, top: 150 });

/** Six symbols, 78 apart. The first three follow again, for the window to look over the seam. */
const SYMBOLS = ["1f48e", "1f352", "1f514", "1f340", "1f451", "1f34b"];
exports["spinbot/reel"] = P.picture(100, 78 * 9, () => {
    for (const i of P.range(9)) P.kit(SYMBOLS[i % 6], 50, 39 + i * 78, i % 6 ? 62 : 72);
});
exports["spinbot/glass"] = P.picture(318, 166, () => {
    for (const i of P.range(3)) P.box(5 + i * 104, 5, 100, 156, 10, P.down(5, 161, ["#CC2A1C70", [0.22, "#002A1C70"], [0.78, "#002A1C70"], "#CC2A1C70"]));
    for (const side of [-1, 1]) P.poly([159 + side * 168, 69, 159 + side * 148, 83, 159 + side * 168, 97], "#F0441E");
});
exports["spinbot/shine"] = P.picture(318, 166, () => {
    for (const i of P.range(3)) P.glow(55 + i * 104, 83, 52, 60, "#FFD25A", 0.9);
});
