const P = require("paint");
const { card, goldenCard, pile } = require("../../common/art/parts.js");

const images = "dailyloginbonusv2/images";

exports[`${images}/bonus_card_active`] = P.picture(230, 410, (x, w, h) => goldenCard(w, h, 50, 146));
exports[`${images}/bonus_card_done`] = P.picture(150, 284, (x, w, h) => card(w, h, ["#46309F", "#281672"]));
exports[`${images}/bonus_card_normal`] = P.picture(150, 284, (x, w, h) => {
    card(w, h, ["#6444D6", "#32198C"]);
    P.glow(75, 130, 74, 80, "#FFB0C8", 0.55);
});

function window(inset, style) {
    const x = P.x;
    x.beginPath();
    x.arc(142, 142, 142 - inset, Math.PI, 0);
    x.arcTo(284 - inset, 470 - inset, 142, 470 - inset, 26 - inset);
    x.arcTo(inset, 470 - inset, inset, 142, 26 - inset);
    x.closePath();
    if (style) P.fill(style);
}

exports[`${images}/teaser/sky`] = P.picture(284, 470, () => {
    window(0, P.down(0, 470, ["#FFF0E0", "#F59AB4", "#6A3FC0"]));
    window(6, P.down(0, 320, ["#5A2AB4", "#E0589A", "#FFB05A"]));
    P.inside(() => P.glow(142, 180, 170, 170, "#FFF0B8", 0.8));
});
exports[`${images}/teaser/ray`] = P.picture(272, 272, () => {
    for (const i of P.range(16))
        P.at(136, 136, 1, i * 22.5, () => P.poly([0, 0, -14, -134, 14, -134], P.down(-134, 0, [P.alpha("#FFF0B8", 0), P.alpha("#FFF0B8", 0.9)])));
});
exports[`${images}/teaser/hill`] = P.picture(284, 470, () => {
    window(6);
    P.inside(() => {
        P.heap(142, 306, 170, 70, 21, 5);
        P.curve([0, 306, 90, 284, 194, 284, 284, 306, 284, 306, 284, 470, 284, 470, 284, 470, 0, 470, 0, 470], P.down(288, 470, ["#4A2CAE", "#22125F"]));
    });
    P.sparkles([[52, 120, 11], [236, 136, 13], [214, 62, 8]]);
});

const subjects = {
    multiplier: () => {
        P.kit("1f31e", 142, 88, 130, { shadow: 6 });
        P.kit("1f381", 74, 222, 84, { shadow: 5, turn: -8 });
        P.kit("1f381", 186, 190, 156, { shadow: 6, turn: 6 });
    },
    nextreward: () => {
        P.kit("1f31e", 142, 88, 130, { shadow: 6 });
        P.kit("1f381", 142, 190, 170, { shadow: 6, turn: -6 });
    },
    preview: () => {
        P.kit("1f0cf", 78, 110, 100, { shadow: 5, turn: -16 });
        P.kit("26a1", 210, 108, 100, { shadow: 5, turn: 12 });
        pile(142, 190, 180, 5);
    },
};
for (const [name, draw] of Object.entries(subjects)) exports[`${images}/teaser/${name}/teaser_en`] = P.picture(284, 290, draw);
