const P = require("paint");

/** The colours of the chapters, from the top down. */
const THEMES = {
    green: ["#5AD070", "#0F7F58", "#063A35"],
    orange: ["#FFB545", "#F0653A", "#7A1F2E"],
    violet: ["#B070FF", "#6A2BD0", "#2A0E6E"],
    gray: ["#3A2A78", "#241658", "#150B3C"],
};

/** Rows of old books behind everything, down to the floor. */
function library(floor, dim) {
    const chance = P.dice(21);
    const spines = ["#B8407A", "#7A48C8", "#D9822A", "#2A8C9A", "#C84848", "#4A58C8", "#8A3A9A"];
    P.rect(0, 0, 1280, 720, "#2A0C3C");
    for (let y = floor; y > -10; y -= 124) {
        for (let left = 0; left < 1280; ) {
            const wide = 14 + chance() * 16, high = 66 + chance() * 36, color = spines[Math.floor(chance() * 7)];
            if (chance() < 0.06) {
                left += 26;
                continue;
            }
            P.box(left, y - 14 - high, wide, high, 3, P.across(left, left + wide, [P.darker(color, 1.5), color, P.darker(color, 1.7)]));
            for (const line of [10, high - 16]) P.rect(left + 1, y - 14 - high + line, wide - 2, 3, P.alpha("#FFD678", 0.6));
            left += wide + 1;
        }
        P.rect(0, y - 14, 1280, 14, P.down(y - 14, y, ["#B8683C", "#6A3030"]));
        P.rect(0, y, 1280, 30, P.down(y, y + 30, [P.alpha("#140224", 0.7), P.alpha("#140224", 0)]));
    }
    P.rect(0, 0, 1280, 720, P.down(0, floor, [
        [0, P.alpha("#240A46", 0.97)], [0.16, P.alpha("#320E4C", 0.88)], [0.4, P.alpha("#451254", dim)], [1, P.alpha("#3D0F4C", dim)]
    ]));
}

/** Fish scales, for cards. */
function scales(w, h) {
    for (let row = 0; row * 13 < h; row++)
        for (let i = -1; i * 26 < w; i++) P.arc(i * 26 + (row % 2) * 13 + 13, row * 13, 13, 0, Math.PI, P.alpha("#FFFFFF", 0.15), 1.4);
}

module.exports = { THEMES, library, scales };
