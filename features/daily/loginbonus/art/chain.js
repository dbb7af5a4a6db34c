const P = require("paint");
const { card, goldenCard, pile } = require("../../common/art/parts.js");

const sprites = "dailyloginbonus/sprites";
const HEIGHT = 330;

/** It grows from day to day, and ends in the chest. */
function reward(day, cx, cy, size) {
    P.at(cx, cy, size / 200, 0, () => {
        if (day === 7) {
            P.heap(0, 62, 92, 40, 13, 4);
            P.chest(0, 52, 136, { open: true, rank: 3 });
            return;
        }
        if (day === 6) P.heap(0, 74, 88, 44, 15, 3);
        pile(0, day === 6 ? -6 : 6, [112, 136, 152, 168, 180, 170][day - 1], Math.min(5, day));
    });
}

for (const [suffix, width] of [["", 156], ["_day7", 236]]) {
    exports[`${sprites}/tile_unlocked${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => goldenCard(w, h, 38, 146));
    exports[`${sprites}/tile_default${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => card(w, h, ["#46309F", "#281672"]));
    exports[`${sprites}/tile_missed${suffix}`] = P.picture(width, HEIGHT, (x, w, h) => card(w, h, ["#7A2468", "#35103F"]));
}

for (let day = 1; day <= 7; day++) {
    exports[`${sprites}/reward_day${day}`] = P.picture(220, 220, () => reward(day, 110, 110, 220));
    exports[`${sprites}/tile_locked_day${day}`] = P.picture(day < 7 ? 156 : 236, HEIGHT, (x, w, h) => {
        card(w, h, ["#6444D6", "#32198C"]);
        P.glow(w / 2, 168, w / 2, w / 2 + 10, "#FFB0C8", 0.55);
        reward(day, w / 2, 168, w - 12);
    });
}
