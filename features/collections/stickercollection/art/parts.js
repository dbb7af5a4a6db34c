const P = require("paint");

/** Of each set: the colours of its stickers from the top down, their pattern, and the picture of its badge. */
const SETS = {
    forest: [["#8ADC6A", "#0F7F58"], "leaves", "1f332"],
    bakery: [["#5AD8E4", "#1470B8"], "leaves", "1f950"],
    orchestra: [["#FFCB5A", "#E8662A"], "dots", "1f3bb"],
    harvest: [["#FFE27A", "#C8801A"], "scales", "1f33d"],
    farm: [["#9AE4F5", "#3A86D8"], "stripes", "1f69c"],
    circus: [["#FF8AB8", "#B01E68"], "rays", "1f3aa"],
    space: [["#8A7AFF", "#2A1490"], "stars", "1f680"],
    cabin: [["#C8F0FF", "#4A8AE0"], "dots", "26c4"],
    castle: [["#D8A0FF", "#6A2BD0"], "scales", "1f3f0"],
    toys: [["#FFB08A", "#D8405A"], "stars", "1f9f8"],
    beach: [["#FFE9A0", "#F0924A"], "rays", "1f3d6-fe0f"],
    reef: [["#5AF0E0", "#0A6AA8"], "scales", "1f420"],
    harbour: [["#A0D8FF", "#2A5AB8"], "stripes", "2693"],
    _fallback: [["#C0A8F0", "#5A3AB0"], "dots", "1f4d6"],
};

/** Fills w x h with one motif, faintly. */
const PATTERNS = {
    leaves(w, h, color) {
        for (let row = 0; row * 32 < h + 16; row++)
            for (let i = -1; i * 38 < w; i++)
                P.at(i * 38 + (row % 2) * 19 + 8, row * 32 + 8, 1, row % 2 ? 40 : -50, () =>
                    P.outline([[-10, 0], [0, -9, 10, 0], [0, 9, -10, 0]], color));
    },
    dots(w, h, color) {
        for (let row = 0; row * 22 < h + 22; row++)
            for (let i = 0; i * 26 < w + 26; i++) P.disc(i * 26 + (row % 2) * 13, row * 22 + 6, 4.5, color);
    },
    stars(w, h, color) {
        for (let row = 0; row * 34 < h + 34; row++)
            for (let i = 0; i * 40 < w + 40; i++) P.star(i * 40 + (row % 2) * 20, row * 34 + 10, row % 2 ? 7 : 10, 0.46, 5, color);
    },
    scales(w, h, color) {
        for (let row = 0; row * 14 < h + 14; row++)
            for (let i = -1; i * 28 < w + 28; i++) P.arc(i * 28 + (row % 2) * 14, row * 14, 14, 0, Math.PI, color, 2);
    },
    stripes(w, h, color) {
        for (let left = -h; left < w; left += 34) P.poly([left, h, left + 15, h, left + 15 + h, 0, left + h, 0], color);
    },
    rays(w, h, color) {
        for (let i = 0; i < 18; i++) {
            const t = (i * Math.PI) / 9, r = w + h;
            P.poly(
                [
                    w / 2, h * 0.44, w / 2 + Math.cos(t) * r, h * 0.44 + Math.sin(t) * r, w / 2 + Math.cos(t + 0.17) * r,
                    h * 0.44 + Math.sin(t + 0.17) * r
                ],
                color);
        }
    },
};

function pattern(name, w, h, color = P.alpha("#FFFFFF", 0.16)) {
    PATTERNS[name](w, h, color);
}

/** The kit's maple leaf is pink; autumn wants it amber. */
function maple(cx, cy, size, turn = 0) {
    P.kit("1f341", cx, cy, size, { turn, hue: 48, shadow: 4 });
}

module.exports = { SETS, pattern, maple };
