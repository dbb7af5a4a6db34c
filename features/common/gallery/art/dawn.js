// The world of the gallery's feature screen.
const P = require("paint");

exports["gallery/dawn"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 560, ["#3F2499", "#8A45BE", "#F583A4", "#FFB78A", "#FFE6B0"], [0, 0.18, 0.38, 0.56, 1]));
    P.stars(70, 3, 170);
    P.glow(640, 400, 760, 420, "#FFD9A0", 0.9);
    P.rays(640, 400, 700, 16, "#FFF0C8", 0.4);
    P.cloud(170, 232, 1.2, "#FFE6D0", "#E883AE");
    P.cloud(1040, 200, 0.9, "#F5B8D6", "#B45CB8");
    P.peaks(540, 170, 5, ["#F5A3B8", "#F0B0B0"], ["#C96FB4", "#E8A0B0"]);
    P.ridge(520, 22, 1, P.down(490, 600, ["#B85CB8", "#8A43B0"]), P.alpha("#FFD9B0", 0.6));
    P.layer({ blur: 2, opacity: 0.8 }, () => [250, 310, 990].forEach(cx => P.fir(cx, 560, 120, "#5A2A9E")));
    P.ridge(566, 12, 4, P.down(545, 720, ["#7A3FB4", "#4A2596"]), P.alpha("#FFC2B0", 0.7));
    P.mirrored(640, () => P.leaves(60, 730, 1.2, 8, ["#3FB0A0", "#1A3A78"]));
    P.kit("1f413", 260, 640, 120, { flip: true, shadow: 5 });
    P.kit("1f33b", 1020, 680, 84, { turn: 8, tint: "#304A2596" });
});

exports["gallery/chest"] = P.picture(440, 400, () => P.chest(220, 356, 300, { open: true, stone: P.RARITY[4] }));
