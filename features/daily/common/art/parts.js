const P = require("paint");

// Each stack is x and y in radii of a chip, its height and its colours.
const PILES = [
    [[0, 0.62, 4, 2]],
    [[-0.75, 0.45, 5, 0], [0.75, 0.85, 3, 1]],
    [[-1.05, 0.45, 5, 1], [1.05, 0.5, 7, 0], [0, 1.3, 4, 2]],
    [[0, 0.2, 8, 0], [-1.5, 0.7, 5, 1], [1.5, 0.85, 5, 2], [0, 1.6, 4, 1]],
    [[0, 0.1, 9, 0], [-1.75, 0.6, 6, 1], [1.75, 0.6, 7, 2], [-0.95, 1.65, 4, 2], [1, 1.75, 4, 1]],
];

/** One to five stacks of chips. */
exports.pile = (cx, cy, width, stacks) => {
    const r = width / [3.4, 3.8, 4.2, 5, 5.5][stacks - 1];
    P.stacks(PILES[stacks - 1].map(([x, y, count, set]) => [cx + x * r, cy + y * r, count, set]), r);
};

/** A card in the light of the morning. */
exports.card = (w, h, colors) => {
    P.box(0, 0, w, h, 22, P.down(0, h, ["#FFD0C0", P.alpha(colors[1], 0.9)]));
    P.box(1.5, 1.5, w - 3, h - 2, 21, P.down(0, h, colors));
    P.box(8, 8, w - 16, 42, 15, P.alpha("#120A3C", 0.4));
};

/** Today's card, with a golden rim and a golden head of that height. */
exports.goldenCard = (w, h, head, middle) => {
    P.box(0, 5, w, h - 5, 28, "#8A4304");
    P.box(0, 0, w, h - 6, 28, P.down(0, h, ["#FFF6C9", "#FFC43A", "#E08A12"]));
    P.box(6, 6, w - 12, h - 18, 22, P.down(0, h, [[0, "#B545D6"], [0.4, "#8A2FD0"], [0.7, "#4A1AA0"], [1, "#2F147F"]]));
    P.inside(() => {
        const light = () => P.down(-170, 0, [P.alpha("#FFE9A0", 0), P.alpha("#FFE9A0", 0.55)]);
        for (const i of P.range(14)) P.at(w / 2, middle, 1, (i * 360) / 14, () => P.poly([0, 0, -20, -180, 20, -180], light()));
        P.glow(w / 2, middle, w * 0.6, 130, "#FFDD62", 0.9);
    });
    P.box(14, 14, w - 28, head, 16, P.down(14, 14 + head, ["#FFF0A8", "#FFB726"]));
    P.box(26, 18, w - 52, 5, 2.5, P.alpha("#FFFFFF", 0.6));
};
