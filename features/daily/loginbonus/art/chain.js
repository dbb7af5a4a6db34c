const P = require("paint");
const { card, goldenCard, pile } = require("../../common/art/parts.js");

const sprites = "dailyloginbonus/sprites";
const HEIGHT = 330;

/** The reward grows from day to day, and ends in the chest. */
function reward(day, cx, cy, size) {
    P.at(cx, cy, size / 200, 0, () => {
        if (day === 7) {
            P.heap(0, 62, 92, 40, 13, 4);
            P.chest(0, 52, 136, { open: true, rank: 3 });
            return;
        }
        if (day === 6) P.heap(0, 74, 88, 44, 15, 3);
        pile(0, day === 6 ? -6 : 6, [160, 166, 166, 172, 180, 170][day - 1], Math.min(5, day));
    });
}

for (const [suffix, width] of [["", 156], ["_day7", 236]]) {
    exports[`${sprites}/tile_unlocked${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => goldenCard(w, h, 38, 146));
    exports[`${sprites}/tile_default${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => card(w, h, ["#46309F", "#281672"]));
    exports[`${sprites}/tile_missed${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => card(w, h, ["#7A2468", "#35103F"]));
}

for (let day = 1; day <= 7; day++) {
    exports[`${sprites}/reward_day${day}`] = P.picture(220, 220, () => reward(day, 110, 110, 220));
    // The pile stands higher from day to day.
    exports[`${sprites}/tile_locked_day${day}`] = P.picture(day < 7 ? 156 : 236, HEIGHT, (x, w, h) => {
        const top = day < 7 ? 262 - 11 * day : 232;
        card(w, h, ["#6E4CE4", "#32198C"]);
        P.box(1.5, 1.5, w - 3, h - 2, 21);
        P.inside(() => {
            for (const i of P.range(14)) P.at(w / 2, top - 60, 1, (i * 360) / 14, () => P.poly([0, 0, -22, -260, 22, -260], P.alpha("#FFFFFF", 0.06)));
            P.glow(w / 2, top - 50, w * 0.62, 110, "#FFB0C8", 0.6);
            P.plinth(w / 2, top, w / 2 - 14, day < 7 ? 14 : 18, h + 60, ["#A88CFF", "#5A38C8", "#2A1478"], P.GOLD_ROD);
        });
        P.box(8, 8, w - 16, 42, 15, "#4A2FAE");
        reward(day, w / 2, top - [38, 36, 38, 42, 46, 50, 58][day - 1], w - 8);
    });
}
