const P = require("paint");

/** A clover of four leaves of one colour. */
function clover(cx, cy, size, turn, style) {
    for (let i = 0; i < 4; i++)
        P.at(cx, cy, size / 100, turn + i * 90, () =>
            P.outline([[0, -3], [-30, -18, -30, -50, -11, -48], [-3, -47, 0, -39], [3, -47, 11, -48], [30, -50, 30, -18, 0, -3]], style),
        );
}

/** The signs of the tiles, 100 high around the origin. */
const SIGNS = {
    clover: () => P.kit("1f340", 0, 0, 100),
    joker: () => P.kit("1f0cf", 0, 0, 96),
    horseshoe: () =>
        P.at(0, 2, 1, -12, () => {
            const shoe = [[-20, -32], [-44, 4, -28, 31, 0, 31], [28, 31, 44, 4, 20, -32]];
            P.at(0, 5, 1, 0, () => P.outline(shoe, "#8A4304", 21));
            P.outline(shoe, P.gold(-44, 60), 21);
            for (const side of [-1, 1]) {
                P.box(side * 23 - 16, -44, 32, 13, 5, P.gold(-46, -20));
                for (const [cx, cy] of [[28, -13], [28, 7], [16, 25]]) P.disc(side * cx, cy, 3, "#7A3A00");
            }
        }),
    seven: () => {
        const seven = [-30, -37, 32, -37, 32, -22, 14, 4, 6, 36, -19, 36, -10, 6, 6, -16, -18, -16, -18, -9, -30, -9];
        P.at(0, 5, 1, 0, () => P.poly(seven, "#8A4304", 11));
        P.poly(seven, P.gold(-44, 60), 11);
        P.poly(seven, P.down(-37, 36, ["#FF7A5C", "#E0241E", "#A00E14"]));
        P.box(-25, -33, 50, 4, 2, "#88FFFFFF");
    },
};

module.exports = { clover, SIGNS };
