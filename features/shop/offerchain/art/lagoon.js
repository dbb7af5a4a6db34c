const P = require("paint");
const { NAMES, BIG, way, grounds, step, arrow, headline, poster } = require("./parts.js");

const at = file => `offerchain/remote/lagoon/${file}`;
const GOLD = ["#FFFFFF", "#FFF0A8", "#FFC43A", "#F07A14"];

/** A sandbank in the water. */
const sand = () => {
    P.oval(0, 28, 146, 44, P.alpha("#0E5A98", 0.5));
    P.oval(0, 18, 138, 38, P.down(-14, 56, ["#FFE9B0", "#D69A4A"]));
};
const sea = { rim: ["#FFFFFF", "#8AFFE8", "#14A8A0"], face: ["#3FE0D0", "#1494B8", "#0E3F8A"], ground: [], top: ["#FFE0A0", "#FFF6D8"], light: "#FFF3B8" };
const coral = { ...sea, rim: ["#FFFFFF", "#FFC8A8", "#F0605A"], face: ["#FF9A6A", "#E8487A", "#7A1A6A"] };

exports[at("header")] = P.backdrop(() => {
    P.rect(P.LEFT, 0, 1680, 420, P.down(0, 420, ["#1F6AD6", "#4FB8F0", "#C8F4FF", "#FFF3D0"]));
    P.glow(900, 330, 620, 260, "#FFF6D0", 0.8);
    for (const cloud of [[120, 170, 1], [560, 120, 0.8], [1060, 190, 1.1], [1380, 130, 0.8], [-110, 250, 0.8]]) P.cloud(...cloud, "#FFFFFF", "#BFE6F7");
    P.rect(P.LEFT, 330, 1680, 400, P.down(330, 720, ["#7AF0E0", "#2FC4D0", "#1788C0", "#124A98"]));
    P.kit("1f3dd-fe0f", 1080, 300, 210);
    P.kit("1f3dd-fe0f", 330, 316, 130);
    P.sow(4);
    for (const i of P.range(120)) {
        const depth = P.rnd() ** 1.5, cx = P.rnd(P.LEFT, P.RIGHT), y = 340 + depth * 380, half = 10 + depth * 46;
        P.svg(`M${cx - half} ${y} Q${cx} ${y + 2 + depth * 9} ${cx + half} ${y}`, P.alpha("white", P.rnd(0.15, 0.45)), 1.5 + depth * 3);
    }
    way(BIG, "#FFF3B8", "#FFFFFF");
    grounds(BIG, sand, sea, coral);
    P.kit("1f99c", 204, 168, 150, { shadow: 4 });
    P.kit("1f420", 1180, 646, 90, { shadow: 3 });
    P.kit("1f41a", 470, 660, 70, { shadow: 3 });
    P.sparkles([[350, 470, 11], [846, 420, 11], [420, 592, 9], [790, 620, 12]]);
}, { wide: true });

for (const size of ["small", "big"]) {
    exports[at(`card_${size}_c1`)] = step(sea);
    exports[at(`card_${size}_c2`)] = step(coral);
}
exports[at("arrow")] = arrow(["#FFF6C9", "#FFB726"], "#7A3A00");
exports[at("progress-currency")] = P.picture(120, 120, () => P.kit("1f41a", 60, 60, 112, { shadow: 3 }));
exports[at("footer_icon")] = P.picture(140, 140, () => P.kit("1f99c", 70, 70, 130, { shadow: 3 }));
exports[at("tile")] = P.picture(180, 180, () => {
    P.kit("1f3dd-fe0f", 98, 86, 150, { shadow: 3 });
    P.kit("1f99c", 62, 120, 96, { shadow: 4 });
});
for (const [language, words] of Object.entries(NAMES)) {
    exports[at(`headline_${language}`)] = headline(words, GOLD, "#0E4A8A");
    exports[at(`lobbyteaser_${language}`)] = poster(words, GOLD, "#0E4A8A", () => {
        P.rect(0, 0, 360, 200, P.down(0, 200, ["#4FB8F0", "#C8F4FF", "#2FC4D0", "#1788C0"]));
        P.kit("1f3dd-fe0f", 250, 70, 130);
        P.kit("1f99c", 96, 74, 100);
    });
}
